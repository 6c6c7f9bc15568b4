import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./right-side.module.css";

type RightSideProps = { styleCSS?: LookOf<typeof classes>; children?: ReactNode };

/** The marks of a card, one under the other. */
export const RightSide = ({ styleCSS = "default", children }: RightSideProps) => (
  <div className={classes[styleCSS]}>{children}</div>
);
