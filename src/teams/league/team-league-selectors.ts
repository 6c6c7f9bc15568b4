import { createSelector } from "@reduxjs/toolkit";
import { getServerDate } from "#core/api/server-clock.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { getTierName, type LeagueTierRecord } from "../team-contest-records.ts";
import { selectCurrentLeague, selectLeagueTiers } from "./team-league-state.ts";

/** Credits to win for one point of the league, if that has changed with the player's level while a season runs. */
export const selectNewLeaguePointsDivisor = (state: RootState) => {
  const { leaguePointsDivisor } = selectLevel(state);
  const isActive = selectCurrentLeague(state).season.state === "active";
  const isNew = leaguePointsDivisor !== state.get("uiTeams").get("lastSeenLeaguePointsDivisor");
  return isActive && isNew ? leaguePointsDivisor : undefined;
};

/** In the league's first seasons its tiers open one after the other. */
export const isTierLaunched = ({ teamCount, startsAt }: LeagueTierRecord) => Boolean(teamCount) || !startsAt;

const namesOf = (tiers: readonly LeagueTierRecord[]) => [
  ...new Set(tiers.flatMap(({ tierKey }) => getTierName(tierKey) ?? [])),
];

export const TeamLeagueSelectors = {
  /** From the lowest to the highest. */
  tierNames: createSelector([selectLeagueTiers], (tiers) => namesOf(tiers).reverse()),
  launchedTierNames: createSelector([selectLeagueTiers], (tiers) => namesOf(tiers.filter(isTierLaunched))),
  teamCount: (state: RootState) =>
    selectLeagueTiers(state).reduce((sum, { teamCount }) => sum + (teamCount ?? 0), 0),
  hasLaunchPhaseStarted: (state: RootState) => selectLeagueTiers(state).some(isTierLaunched),
  /** The league has yet to be asked for it. */
  hasNextSeasonStarted: (state: RootState) => state.get("uiTeams").get("hasNextSeasonStarted"),
  /** There are prizes to win in the first seasons. */
  isDuringLaunchPhase: (state: RootState) =>
    getServerDate() < (selectSettings(state).application.teamLeagueLaunchEndAt ?? 0),
};
