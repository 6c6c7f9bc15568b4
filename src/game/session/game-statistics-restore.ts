/*
 * Reads three stored values before the first screen and dispatches them as one action, with 0, an
 * empty list and an empty object as fallbacks.
 */
import type { Restore } from "#core/start/restore.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { gameStatisticsRestore } from "./game-statistics-state.ts";

export const statisticsRestore: Restore = {
  beforeFirstScreen(dispatch) {
    dispatch(
      gameStatisticsRestore({
        spinsBeforeNewcomerLotteryClaimed: LocalStore.getNumber("SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED", 0),
        lastPlayedGames: LocalStore.getList("LAST_PLAYED_GAMES", []),
        gameIdsPerDay: LocalStore.getObject("GAME_IDS_PER_DAY", {}),
      }),
    );
  },
};
