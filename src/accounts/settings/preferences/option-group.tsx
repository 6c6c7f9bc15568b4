/*
 * Lays out a titled icon beside one or more switches, which the caller passes as children and
 * wires up itself.
 */
import type { ComponentProps, ReactNode } from "react";
import classes from "./option-group.module.css";
import { SettingTitle } from "./setting-title.tsx";

/**
 * The icon type is taken from SettingTitle, so an icon added there is accepted here as well.
 */
type OptionGroupProps = {
  title: string;
  icon: ComponentProps<typeof SettingTitle>["icon"];
  /** The switches. */
  children: ReactNode;
};

export const OptionGroup = ({ title, icon, children }: OptionGroupProps) => (
  <div className={classes.group}>
    <SettingTitle icon={icon}>{title}</SettingTitle>
    <div className={classes.switches}>{children}</div>
  </div>
);
