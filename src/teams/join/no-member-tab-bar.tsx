/*
 * Draws three tabs in a fixed order and passes each tap to the caller. It keeps no state: the
 * active tab comes in as a prop and decides the colours.
 */
import { t } from "#core/i18n/i18n.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import type { TeamTabs } from "../team-records.ts";
import classes from "./no-member-tab-bar.module.css";

type Tab = TeamTabs["noMember"];

/**
 * Keyed by tab but named by place in the row. Whoever reorders the list in the markup must change
 * this too, or the wrong place is marked.
 */
const looks = { join: "first-tab", create: "second-tab", tutorial: "third-tab" } as const;

type NoMemberTabBarProps = { activeTab: Tab; onTabClick: (tab: Tab) => void };

export function NoMemberTabBar({ activeTab, onTabClick }: NoMemberTabBarProps) {
  const labels = {
    join: t("overlays.teamMissionsNoMember.tab.join.title"),
    create: t("overlays.teamMissionsNoMember.tab.create.title"),
    tutorial: "?",
  };
  return (
    <div className={classes[activeTab === "tutorial" ? "purple" : "green"]}>
      <div className={classes[looks[activeTab]]}>
        <span />
        {(["join", "create", "tutorial"] as const).map((tab) => (
          <TouchClick key={tab} sound="button_toggle" onAction={() => onTabClick(tab)}>
            {labels[tab]}
          </TouchClick>
        ))}
        <span />
      </div>
    </div>
  );
}
