import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./button-bar-display.module.css";

export type ButtonBarDisplayLook = LookOf<typeof classes>;

type ButtonBarDisplayProps = { styleCSS?: ButtonBarDisplayLook; children?: ReactNode };

/** The room beside the button of a bar, for what the button brings. */
export const ButtonBarDisplay = ({ styleCSS = "center", children }: ButtonBarDisplayProps) => (
  <div className={classes[styleCSS]}>{children}</div>
);
