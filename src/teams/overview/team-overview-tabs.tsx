/*
 * Draws the title bar and turns presses into dispatches. The active tab comes in as a prop, and a
 * press writes the new one to the store through TeamUiThunks, so TeamOverviewOverlay passes it
 * back down and swaps the content as well. Mission and league carry a badge while their bonus is
 * there, and the level tab opens a popup without changing the active tab.
 */
import { BonusGroupSelectors } from "#bonuses/bonus-group-selectors.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { BonusNotification } from "#ui-kit/amounts/bonus-notification.tsx";
import type { NavigationTabsLook } from "#ui-kit/title-bars/navigation-tabs.tsx";
import { NavigationTitleBar } from "#ui-kit/title-bars/navigation-title-bar.tsx";
import { ToggleTabButton } from "#ui-kit/title-bars/toggle-tab-button.tsx";
import { LeagueMedal } from "../identity/league-medal.tsx";
import { TeamAvatarAndLevel } from "../identity/team-avatar-and-level.tsx";
import { selectCurrentLeague, selectOwnRank } from "../league/team-league-state.ts";
import type { TeamTabs } from "../team-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { TeamUiThunks } from "../team-ui-thunks.ts";
import classes from "./team-overview-tabs.module.css";
import { TeamProgressTab } from "./team-progress-tab.tsx";

/**
 * Ties this bar to the tab names in the store: a name added there fails to compile until the table
 * of looks below has an entry for it.
 */
type Tab = TeamTabs["member"];

/** The second place is the team's level, which opens a popup. */
const looks: Record<Tab, NavigationTabsLook> = {
  team: "first-tab",
  mission: "third-tab",
  league: "fourth-tab",
  "league-ladder-overview": "fourth-tab",
};

/** The title bar of the own team's screen, with its tabs. */
export function TeamOverviewTabs({ activeTab }: { activeTab: Tab }) {
  const dispatch = useAppDispatch();
  const team = useAppSelector(TeamSelectors.current);
  // Compared with undefined and not tested for truth, so an id of 0 would still count as a bonus.
  const isMissionBonusReady = useAppSelector(BonusGroupSelectors.missionIdOfMissionBonus) !== undefined;
  const isLeagueBonusReady = useAppSelector(BonusSelectors.teamLeague) !== undefined;
  const { tierKey } = useAppSelector(selectCurrentLeague);
  const rank = useAppSelector(selectOwnRank);
  // Called while rendering, it only returns the handler. The dispatch happens on the press, so
  // choose("league") can be passed directly as onAction.
  const choose = (tab: Tab) => () => dispatch(TeamUiThunks.changeNavigationTab({ target: "member", tab }));
  return (
    <NavigationTitleBar
      activeTabCSS={looks[activeTab]}
      onClose={() => dispatch(UiActions.hideOverlay("team-overview-tabs"))}
    >
      <ToggleTabButton textKey="team" onAction={choose("team")}>
        <span className={classes["team-icon"]}>
          <TeamAvatarAndLevel avatarUrl={team?.avatarUrl} />
        </span>
      </ToggleTabButton>
      <TeamProgressTab
        team={team}
        onAction={() => team?.levelId && dispatch(UiActions.showPopup("team-level"))}
      />
      <ToggleTabButton textKey="mission" onAction={choose("mission")}>
        <span className={classes["mission-icon"]} />
        {isMissionBonusReady && <Notification />}
      </ToggleTabButton>
      <ToggleTabButton textKey="teamLeague.liga" onAction={choose("league")}>
        <span className={classes["league-icon"]}>
          <LeagueMedal tierKey={tierKey} rank={rank} styleCSS="small" />
        </span>
        {isLeagueBonusReady && <Notification />}
      </ToggleTabButton>
    </NavigationTitleBar>
  );
}

/**
 * Hides the browser's global Notification within this module. Being a const below its user is
 * fine, as it is read only when the bar renders.
 */
const Notification = () => (
  <span className={classes["bonus-notification-positioner"]}>
    <BonusNotification />
  </span>
);
