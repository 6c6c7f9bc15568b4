import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./shrink-animation.module.css";

type ShrinkAnimationProps = { styleCSS: LookOf<typeof classes>; children?: ReactNode };

/** Lets its content answer to a press, as buttons do by sinking. */
export const ShrinkAnimation = ({ styleCSS, children }: ShrinkAnimationProps) => (
  <div className={classes[styleCSS]}>{children}</div>
);
