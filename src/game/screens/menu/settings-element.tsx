/*
 * Lays out one row of a menu: an icon, a name and the control passed as children, with the row's
 * look chosen by `isInActive`.
 */
import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./settings-element.module.css";

/**
 * The two looks of the row itself are taken out, which leaves the icons.
 */
export type SettingsIcon = Exclude<LookOf<typeof classes>, "row" | "row-inactive">;

type SettingsElementProps = {
  styleCSS: SettingsIcon;
  isInActive?: boolean;
  name: string;
  /** What the player touches. */
  children: ReactNode;
};

/** A row of the game's menu. */
export const SettingsElement = ({ styleCSS, isInActive, name, children }: SettingsElementProps) => (
  <div className={classes[isInActive ? "row-inactive" : "row"]}>
    <span className={classes[styleCSS]} />
    <span>{name}</span>
    {children}
  </div>
);
