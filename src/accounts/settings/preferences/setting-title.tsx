import type { LookOf } from "#styles/looks.ts";
import classes from "./setting-title.module.css";

type SettingTitleProps = { icon: LookOf<typeof classes>; children: string };

/** Names a thing that can be switched. */
export const SettingTitle = ({ icon, children }: SettingTitleProps) => (
  <h3>
    <i className={classes[icon]} />
    {children}
  </h3>
);
