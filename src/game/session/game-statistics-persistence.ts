/*
 * Copies parts of the game statistics from the store to LocalStore on certain actions. Each
 * handler writes a whole value under its own key, so nothing has to be merged. The spin count is
 * written on a spin and again when leaving starts, and its key is removed once the newcomer
 * lottery is claimed.
 */
import { bonusClaimSuccess } from "#bonuses/bonus-actions.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { actionTable } from "#core/state/action-table.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wrapperGameInitialized, wrapperSpin } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "./game-play-actions.ts";

const selectStatistics = (state: RootState) => state.get("gameStatistics");

export const gameStatisticsPersistence = actionTable<RootState>((on) => {
  on(GamePlayActions.enter, (state) =>
    LocalStore.setObject("GAME_IDS_PER_DAY", selectStatistics(state).get("gameIdsPerDay").toJS()),
  );
  on(wrapperGameInitialized, (state) =>
    LocalStore.setList("LAST_PLAYED_GAMES", selectStatistics(state).get("lastPlayedGames").toArray()),
  );

  on([wrapperSpin, GamePlayActions.leaveStart], (state) => {
    // Without a lottery in the state the count is not stored, so the removed key doesn't come
    // back.
    if (!BonusSelectors.newcomerLottery(state)) return;
    const spins = selectStatistics(state).get("spinsBeforeNewcomerLotteryClaimed");
    LocalStore.setNumber("SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED", spins);
  });
  on(bonusClaimSuccess, (_, { bonusType }) => {
    if (bonusType === "newcomer_lottery") LocalStore.removeKey("SPINS_BEFORE_NEWCOMER_LOTTERY_CLAIMED");
  });
});
