import type { ReactNode } from "react";
import classes from "./credits-font-style.module.css";

export const CreditsFontStyle = ({ children }: { children?: ReactNode }) => (
  <span className={classes["credits-font"]}>{children}</span>
);
