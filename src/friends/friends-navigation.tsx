/*
 * Draws the bar of tabs from a fixed table. It keeps no state: the parent says which tab is active
 * and hears of each tap, also one on the tab that is already open.
 */
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./friends-navigation.module.css";

type Tab = NavigationTabs["friends"];

/**
 * The order here is the order on the screen. Each name also serves as the React key and as the
 * class of the icon, so a new tab needs a class of its own name in the stylesheet.
 */
const tabs: readonly (readonly [Tab, PlainTextKey])[] = [
  ["active", "overlays.friends.navigationTab.active"],
  ["inactive", "overlays.friends.navigationTab.inactive"],
  ["find", "overlays.friends.navigationTab.find"],
];

type FriendsNavigationProps = { activeTab: Tab; onTabClick: (tab: Tab) => void };

/**
 * The class "active-tab" marks the chosen tab, whichever it is; "active" is the icon of the tab
 * with that name.
 */
export const FriendsNavigation = ({ activeTab, onTabClick }: FriendsNavigationProps) => (
  <div className={classes.bar}>
    {tabs.map(([tab, textKey]) => (
      <div key={tab} className={classes[tab === activeTab ? "active-tab" : "tab"]}>
        <TouchClick nodeName="div" sound="button_toggle" onAction={() => onTabClick(tab)}>
          <span className={classes[tab]} />
          {t(textKey)}
        </TouchClick>
      </div>
    ))}
  </div>
);
