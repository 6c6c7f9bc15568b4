import { Map, OrderedMap } from "immutable";
import type {
  LeagueDivisionRecord,
  LeagueSeasonRecord,
  LeagueSeasonResultRecord,
  LeagueTierRecord,
} from "#core/data/team-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";

const initialState = Map<{
  /** Where the player's team stands. */
  current: {
    divisionId?: number;
    /** Absent when the team plays no league. */
    tierKey?: string;
    rank?: number;
    teamAvatarUrl?: string;
    season: Partial<LeagueSeasonRecord>;
    seasonResult: Partial<LeagueSeasonResultRecord>;
  };
  divisionEntities: Map<number, LeagueDivisionRecord>;
  /** By the tier's name and its key, in the server's order. */
  tiers: OrderedMap<string, OrderedMap<string, LeagueTierRecord>>;
}>({
  current: { season: {}, seasonResult: {} },
  divisionEntities: Map(),
  tiers: OrderedMap(),
});

export const teamLeagueReducer = immutableReducer(initialState);
