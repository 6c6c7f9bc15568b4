import type { ReactNode } from "react";
import classes from "./footer-wrapper.module.css";

/** Gives a footer the width of what it stands under. */
export const FooterWrapper = ({ children }: { children: ReactNode }) => (
  <div className={classes["footer-container"]}>
    <div className={classes["footer-grow"]}>{children}</div>
  </div>
);
