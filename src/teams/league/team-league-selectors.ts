import type { RootState } from "#core/store/root-state.ts";
import { selectLevel } from "#profile/level-state.ts";

/** Credits to win for one point of the league, if that has changed with the player's level while a season runs. */
export const selectNewLeaguePointsDivisor = (state: RootState) => {
  const { leaguePointsDivisor } = selectLevel(state);
  const isActive = state.get("teamLeague").get("current").season.state === "active";
  const isNew = leaguePointsDivisor !== state.get("uiTeams").get("lastSeenLeaguePointsDivisor");
  return isActive && isNew ? leaguePointsDivisor : undefined;
};
