/*
 * Puts tabs into the shared title bar and passes the line colour on as its background. Currency
 * and close button are fixed here.
 */
import { NavigationTabs, type NavigationTabsLook } from "./navigation-tabs.tsx";
import type { TitleBarProps } from "./title-bar.tsx";
import { TitleBarBase } from "./title-bar-base.tsx";

/**
 * Leaves out currencyType and closeStyleCSS, as both are set after the spread and would override a
 * caller's value.
 */
type NavigationTitleBarProps = Pick<TitleBarProps, "styleCSS" | "lineColor" | "onClose" | "children"> & {
  activeTabCSS?: NavigationTabsLook;
};

/** A title bar with tabs in place of a title. */
export const NavigationTitleBar = ({
  activeTabCSS,
  lineColor,
  children,
  ...bar
}: NavigationTitleBarProps) => (
  <TitleBarBase {...bar} backgroundColor={lineColor} currencyType="credits" closeStyleCSS="close-navigation">
    <NavigationTabs styleCSS={activeTabCSS}>{children}</NavigationTabs>
  </TitleBarBase>
);
