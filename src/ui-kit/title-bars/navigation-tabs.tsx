import type { ReactNode } from "react";
import type { LookOf } from "#styles/looks.ts";
import classes from "./navigation-tabs.module.css";

export type NavigationTabsLook = LookOf<typeof classes>;

export const NavigationTabs = ({
  styleCSS,
  children,
}: {
  /** Tells which of the tabs is the active one. */
  styleCSS?: NavigationTabsLook;
  children?: ReactNode;
}) => <div className={styleCSS && classes[styleCSS]}>{children}</div>;
