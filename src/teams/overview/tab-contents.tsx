import type { ComponentType } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { Scroller } from "#ui-kit/status/scroller.tsx";
import { MissionOverview } from "../missions/overview/mission-overview.tsx";
import type { TeamTabs } from "../team-records.ts";
import classes from "./tab-contents.module.css";
import { TeamOverviewWrapper } from "./team-overview-wrapper.tsx";

const Upcoming = () => (
  <Scroller>
    <h1 className={classes.upcoming}>{t("popups.comingSoon.title")}</h1>
  </Scroller>
);

const OwnTeam = () => <TeamOverviewWrapper teamId={useAppSelector(selectCurrentUserTeamId) ?? 0} />;

/** What each tab of the own team shows, below the title bar. */
export const tabContents: Record<TeamTabs["member"], ComponentType> = {
  team: OwnTeam,
  mission: MissionOverview,
  league: Upcoming,
  "league-ladder-overview": Upcoming,
};
