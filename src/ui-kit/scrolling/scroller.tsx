import type { ReactNode, Ref } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./scroller.module.css";

type ScrollerProps = {
  styleCSS?: LookOf<typeof classes>;
  /** The element that scrolls, for those who move it. */
  ref?: Ref<HTMLDivElement>;
  children?: ReactNode;
};

/** The content of a screen, as long as it may be. */
export const Scroller = ({ styleCSS = "scroller", ref, children }: ScrollerProps) => (
  <div ref={ref} className={classes[styleCSS]}>
    {children}
  </div>
);
