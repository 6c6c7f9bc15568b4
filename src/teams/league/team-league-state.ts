/*
 * Keeps the team's league, the divisions seen so far and the ladder's tiers. Actions from the
 * league's own requests fill it in, while actions about the player and the team reset or correct
 * it. The selectors read it for the tab and the overlays, combining the current league with the
 * stored divisions where needed. A season has to be received before its result, because the
 * arrival of a different season clears the result.
 */
import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import type {
  LeagueDivisionRecord,
  LeagueSeasonRecord,
  LeagueSeasonResultRecord,
  LeagueTierRecord,
} from "../team-contest-records.ts";
import {
  teamChangeSuccess,
  teamCreateSuccess,
  teamLeaveSuccess,
  teamUpdateSuccess,
  teamUserKicked,
} from "../teams-actions.ts";
import {
  currentLeagueReceive,
  currentSeasonReceive,
  leagueDivisionReceive,
  leagueTiersReceive,
  notifySeasonEnded,
  seasonResultReceive,
} from "./team-league-actions.ts";

/** Where the player's team stands. */
interface CurrentLeague {
  /** The server has said it. */
  isKnown: boolean;
  divisionId?: number;
  /** Absent when the team plays no league. */
  tierKey?: string;
  /**
   * As the server last gave it with the current league; selectOwnRank prefers the table's rank.
   */
  rank?: number;
  teamAvatarUrl?: string;
  season: Partial<LeagueSeasonRecord>;
  /** Only once the season is finished. */
  seasonResult: Partial<LeagueSeasonResultRecord>;
}

/**
 * Used whole for every reset. The reducer copies it and never changes it in place, so sharing one
 * object does no harm.
 */
const nothingKnown: CurrentLeague = { isKnown: false, season: {}, seasonResult: {} };

const initialState = Map<{
  current: CurrentLeague;
  /** Those of earlier seasons as well. */
  divisionEntities: Map<number, LeagueDivisionRecord>;
  /** From the top down. */
  tiers: readonly LeagueTierRecord[];
}>({
  current: nothingKnown,
  divisionEntities: Map(),
  tiers: [],
});

export const selectCurrentLeague = (state: RootState) => state.get("teamLeague").get("current");
export const selectLeagueTiers = (state: RootState) => state.get("teamLeague").get("tiers");
/**
 * Takes the id first and returns a selector, so an unknown id can be passed in and gives
 * undefined.
 */
export const selectLeagueDivision = (divisionId: number | null | undefined) => (state: RootState) =>
  divisionId ? state.get("teamLeague").get("divisionEntities").get(divisionId) : undefined;

/** The place of the player's team. Teams pass each other all the time: what the table says holds beside the table. */
export const selectOwnRank = (state: RootState) => {
  const { divisionId, rank } = selectCurrentLeague(state);
  const teamId = selectCurrentUserTeamId(state);
  const division = selectLeagueDivision(divisionId)(state);
  // The stored rank is the fallback while the division is not loaded or does not list the team.
  return division?.rankings.find(({ teamProfile }) => teamProfile.teamId === teamId)?.rank ?? rank;
};

export const teamLeagueReducer = immutableReducer(initialState, (on) => {
  // Merges one level deep: a key left out keeps its value, while a key given as undefined
  // overwrites it. Callers rely on this to clear a field.
  const change = (state: typeof initialState, changes: Partial<CurrentLeague>) =>
    state.update("current", (current) => ({ ...current, ...changes }));

  // Nulls become undefined but stay in the changes, so a team that has dropped out of the league
  // loses its old tier. The season and its result are left alone.
  on(currentLeagueReceive, (state, { divisionId, tierKey, rank, teamAvatarUrl }) =>
    change(state, {
      isKnown: true,
      divisionId: divisionId ?? undefined,
      tierKey: tierKey ?? undefined,
      rank: rank ?? undefined,
      teamAvatarUrl: teamAvatarUrl ?? undefined,
    }),
  );
  on(currentSeasonReceive, (state, { currentSeason }) => {
    // The endTime identifies the season. If the same one arrives again, now "finished", its result
    // stays; one with another endTime empties it, or the old outcome would appear under the new
    // season.
    const isSame = currentSeason.endTime === state.get("current").season.endTime;
    return change(state, { season: currentSeason, ...(!isSame && { seasonResult: {} }) });
  });
  on(seasonResultReceive, (state, { seasonResult }) => change(state, { seasonResult }));
  // Changes the state alone. The endTime remains, so the same season still counts as the same when
  // it is next received.
  on(notifySeasonEnded, (state) =>
    change(state, { season: { ...state.get("current").season, state: "processing" } }),
  );
  on(leagueDivisionReceive, (state, { division }) =>
    state.update("divisionEntities", (divisions) => divisions.set(division.id, division)),
  );
  on(leagueTiersReceive, (state, { tiers }) => state.set("tiers", tiers));

  // Divisions and tiers stay, since they do not depend on the player's team.
  on([teamLeaveSuccess, teamUserKicked], (state) => state.set("current", nothingKnown));
  // The team was left on another device.
  on(currentUserReceive, (state, { user }) => (user.teamId ? state : state.set("current", nothingKnown)));
  // For a new team isKnown is false again, which makes the tab ask the server; the avatar is
  // already at hand.
  on([teamChangeSuccess, teamCreateSuccess], (state, { team }) =>
    state.set("current", { ...nothingKnown, teamAvatarUrl: team.avatarUrl ?? undefined }),
  );
  // Rankings hold their own copies of the team's profile, so the new name and avatar are written
  // into each stored division too.
  on(teamUpdateSuccess, (state, { team: { id, name, avatarUrl } }) =>
    change(state, { teamAvatarUrl: avatarUrl ?? undefined }).update("divisionEntities", (divisions) =>
      divisions.map((division) => ({
        ...division,
        rankings: division.rankings.map((ranking) =>
          ranking.teamProfile.teamId === id
            ? { ...ranking, teamProfile: { ...ranking.teamProfile, name, avatarUrl } }
            : ranking,
        ),
      })),
    ),
  );
});
