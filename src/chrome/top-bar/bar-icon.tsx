/*
 * Frames its children in one look of the style sheet and hands a tap on them to the caller,
 * keeping no state of its own.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./bar-icon.module.css";

type BarIconProps = { onAction: () => void; styleCSS: LookOf<typeof classes>; children?: ReactNode };

export const BarIcon = ({ onAction, styleCSS, children }: BarIconProps) => (
  <TouchClickSelectableIcon onAction={onAction}>
    <div className={classes[styleCSS]}>{children}</div>
  </TouchClickSelectableIcon>
);
