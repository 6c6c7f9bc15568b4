import type { ReactNode } from "react";
import { ShrinkAnimation } from "./shrink-animation.tsx";
import { TouchClick } from "./touch-click.tsx";

type TouchClickSelectableIconProps = {
  onAction?: () => void;
  /** "idle" when the answer to a press shows elsewhere. */
  styleCSS?: "idle" | "shrink-transparent-active";
  children?: ReactNode;
};

/** Makes any picture a button. */
export const TouchClickSelectableIcon = ({
  onAction,
  styleCSS = "shrink-transparent-active",
  children,
}: TouchClickSelectableIconProps) => (
  <TouchClick nodeName="div" onAction={onAction}>
    <ShrinkAnimation styleCSS={styleCSS}>{children}</ShrinkAnimation>
  </TouchClick>
);
