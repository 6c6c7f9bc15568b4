/*
 * Wraps its children in a band whose colour comes from the class of a look or, if given, from an
 * inline style.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./header-background.module.css";

export type HeaderBackgroundProps = {
  styleCSS?: LookOf<typeof classes>;
  /** In place of the look's colour. */
  backgroundColor?: string;
  children?: ReactNode;
};

/**
 * An empty string counts as no colour: no inline style is set and the class decides.
 */
export const HeaderBackground = ({
  styleCSS = "default",
  backgroundColor,
  children,
}: HeaderBackgroundProps) => (
  <div className={classes[styleCSS]} style={backgroundColor ? { backgroundColor } : undefined}>
    {children}
  </div>
);
