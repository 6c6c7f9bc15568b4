import { List, Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { PlayedGame } from "./game-session-records.ts";

/** What happened in the running session, and what was played before it. */
const initialState = Map<{
  biggestWinOverall: number | undefined;
  biggestSessionWin: number | undefined;
  winSum: number;
  lastWin: number | undefined;
  hadBigWin: boolean;
  /** Counted from the start of the session or from the game's last trouble with its server. */
  spinsUntilWaitingForServer: number;
  hasGainedLeaguePoints: boolean;
  spinsBeforeNewcomerLotteryClaimed: number;
  /** The count of spins before the lottery when the last win came. */
  lastWinAtSpin: number | undefined;
  creditsAtGameSessionStart: number | undefined;
  /** The games entered on each day; days as "yyyyMMdd". */
  gameIdsPerDay: Map<string, List<number>>;
  /** Oldest first. */
  lastPlayedGames: List<PlayedGame>;
}>({
  biggestWinOverall: undefined,
  biggestSessionWin: undefined,
  winSum: 0,
  lastWin: undefined,
  hadBigWin: false,
  spinsUntilWaitingForServer: 0,
  hasGainedLeaguePoints: false,
  spinsBeforeNewcomerLotteryClaimed: 0,
  lastWinAtSpin: undefined,
  creditsAtGameSessionStart: undefined,
  gameIdsPerDay: Map(),
  lastPlayedGames: List(),
});

export const selectLastPlayedGames = (state: RootState) => state.get("gameStatistics").get("lastPlayedGames");

export const gameStatisticsReducer = immutableReducer(initialState);
