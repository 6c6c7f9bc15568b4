/*
 * Sets a piece of text apart by a class from the shared label styles, or from the caller's
 * `styles`.
 */
import type { ReactNode } from "react";
import classes from "#styles/labels/bold-text.module.css";
import type { Looks } from "#styles/looks.ts";

type BoldTextProps = Pick<Looks<typeof classes>, "styles"> & { children?: ReactNode };

export const BoldText = ({ styles = classes, children }: BoldTextProps) => (
  <span className={styles.text}>{children}</span>
);
