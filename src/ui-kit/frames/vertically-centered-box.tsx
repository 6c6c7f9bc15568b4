import type { ReactNode } from "react";
import type { Looks } from "#styles/looks.ts";
import classes from "./vertically-centered-box.module.css";

type VerticallyCenteredBoxProps = {
  /** Leaves room for a title bar, or not. */
  styleCSS?: Exclude<Looks<typeof classes>["styleCSS"], "content-box">;
  children?: ReactNode;
};

/** Puts its content into the middle of a page or an overlay. */
export const VerticallyCenteredBox = ({ styleCSS = "default", children }: VerticallyCenteredBoxProps) => (
  <div className={classes["content-box"]}>
    <div className={classes[styleCSS]}>{children}</div>
  </div>
);
