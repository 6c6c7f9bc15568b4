/*
 * Restores and persists the game statistics, with each storage key declared together with the
 * shape of its value. Before the first screen the three values are read and dispatched as one
 * action, which the statistics reducer takes over. From then on the action table writes them back
 * after the actions that matter to them. Reading and writing share the same key constants, so a
 * changed shape has to suit both.
 */
import { BONUS_ENDS } from "#bonuses/bonus-actions.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { FeatureStorage } from "#core/storage/feature-storage.ts";
import { LocalStore, storedKey } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isListOf, isNumber, isOneOf, isRecordWith, isTableOf } from "#core/utils/shapes.ts";
import { wrapperGameInitialized, wrapperSpin } from "#game/bridge/wrapper-actions.ts";
import { GAME_MODES_BY_PRIORITY } from "#lobby/state/lobby-records.ts";
import { GamePlayActions } from "./game-play-actions.ts";
import type { PlayedGame } from "./game-session-records.ts";
import { gameStatisticsRestore } from "./game-statistics-state.ts";

/** By day, as "yyyyMMdd". */
const GAME_IDS_PER_DAY = storedKey("GAME_IDS_PER_DAY", isTableOf(isListOf(isNumber)));
/**
 * The shape follows PlayedGame field by field; a field added there needs its check here. The mode
 * "default" is listed apart from the modes by priority.
 */
const LAST_PLAYED_GAMES = storedKey(
  "LAST_PLAYED_GAMES",
  isListOf(
    isRecordWith<PlayedGame>({
      gameId: isNumber,
      gameMode: isOneOf("default", ...GAME_MODES_BY_PRIORITY),
      highrollerLevel: isNumber,
    }),
  ),
);
const SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED = storedKey("SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED", isNumber);

const selectStatistics = (state: RootState) => state.get("gameStatistics");

export const gameStatisticsStorage: FeatureStorage = {
  beforeFirstScreen(dispatch) {
    dispatch(
      gameStatisticsRestore({
        spinsBeforeNewcomerLotteryClaimed: LocalStore.getNumber(SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED, 0),
        lastPlayedGames: LocalStore.getList(LAST_PLAYED_GAMES, []),
        gameIdsPerDay: LocalStore.getObject(GAME_IDS_PER_DAY, {}),
      }),
    );
  },

  persist: actionTable((on) => {
    // toJS unwraps the Map and the Lists inside it, as the key's shape wants plain arrays by day.
    on(GamePlayActions.enter, (state) =>
      LocalStore.setObject(GAME_IDS_PER_DAY, selectStatistics(state).get("gameIdsPerDay").toJS()),
    );
    // toArray is enough here, because the List holds plain records.
    on(wrapperGameInitialized, (state) =>
      LocalStore.setList(LAST_PLAYED_GAMES, selectStatistics(state).get("lastPlayedGames").toArray()),
    );

    // The count is stored just while the state has a newcomer lottery; spins without one leave the
    // stored value alone.
    on([wrapperSpin, GamePlayActions.leaveStart], (state) => {
      if (!BonusSelectors.newcomerLottery(state)) return;
      const spins = selectStatistics(state).get("spinsBeforeNewcomerLotteryClaimed");
      LocalStore.setNumber(SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED, spins);
    });
    // The actions in BONUS_ENDS concern other bonuses too, so the type decides whether the count
    // is dropped.
    on(BONUS_ENDS, (_, { bonusType }) => {
      if (bonusType === "newcomer_lottery") LocalStore.removeKey(SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED);
    });
  }),
};
