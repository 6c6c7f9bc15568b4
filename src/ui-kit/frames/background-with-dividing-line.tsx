import type { ReactNode } from "react";
import type { Looks } from "#styles/looks.ts";
import classes from "./background-with-dividing-line.module.css";

type BandProps = Looks<typeof classes> & { children?: ReactNode };

/** A band of a `BackgroundSplitter`, set off from the one before it. */
export const BackgroundWithDividingLine = ({ styleCSS, styles = classes, children }: BandProps) => (
  <div className={styleCSS && styles[styleCSS]}>{children}</div>
);
