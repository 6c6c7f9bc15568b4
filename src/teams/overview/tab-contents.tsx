/*
 * Maps each tab of the own team to the component that fills it. The `Record` type demands an entry
 * for each tab, so a new one doesn't compile without its content.
 */
import type { ComponentType } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { LadderOverview } from "../league/ladder/ladder-overview.tsx";
import { LeagueTab } from "../league/league-tab.tsx";
import { MissionOverview } from "../missions/overview/mission-overview.tsx";
import type { TeamTabs } from "../team-records.ts";
import { TeamOverviewWrapper } from "./team-overview-wrapper.tsx";

/**
 * Takes the id from the store, with 0 when there is no team.
 */
const OwnTeam = () => <TeamOverviewWrapper teamId={useAppSelector(selectCurrentUserTeamId) ?? 0} />;

/** What each tab of the own team shows, below the title bar. */
export const tabContents: Record<TeamTabs["member"], ComponentType> = {
  team: OwnTeam,
  mission: MissionOverview,
  league: LeagueTab,
  "league-ladder-overview": LadderOverview,
};
