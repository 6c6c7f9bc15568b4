/*
 * Draws a titled section around whatever it is given, in one of the looks of its style sheet.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./settings-box.module.css";

/**
 * `styleCSS` takes only names from the style sheet, and "border" applies when it is left out.
 */
type SettingsBoxProps = { title: string; styleCSS?: LookOf<typeof classes>; children: ReactNode };

/** What belongs together, under its title. */
export const SettingsBox = ({ title, styleCSS = "border", children }: SettingsBoxProps) => (
  <section className={classes[styleCSS]}>
    <h2>{title}</h2>
    {children}
  </section>
);
