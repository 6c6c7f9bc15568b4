import type { ReactNode } from "react";
import classes from "./blink.module.css";

type BlinkProps = {
  /** "hidden" blinks twice and is done, "opacity" goes on. */
  styleCSS?: "hidden" | "opacity";
  shouldBlink?: boolean;
  children?: ReactNode;
};

export const Blink = ({ styleCSS = "hidden", shouldBlink = false, children }: BlinkProps) => (
  <span className={classes[`${styleCSS}-${shouldBlink ? "running" : "paused"}`]}>{children}</span>
);
