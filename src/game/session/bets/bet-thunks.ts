/** The bets that one supplier's games offer: the game server keeps them by level, and the app hands them to the game. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { loadPatiently } from "#device/load-patiently.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { selectGameWrapper } from "#game/bridge/game-wrapper-state.ts";
import { betStepsReceive, wrapperNewMaxBetSet } from "#game/bridge/wrapper-actions.ts";
import type { Supplier } from "#lobby/state/game-records.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { CurrentGameSelectors } from "../current-game-selectors.ts";
import { selectEmbedUrl, selectGameSessionData } from "../game-play-state.ts";

/** Those that this session allows. */
export const selectBetStepsForCurrentGame = (supplier: Supplier) => (state: RootState) => {
  const stepsPerLevel = lookUp(selectGameWrapper(state).betStepsPerSupplier, supplier);
  const steps = stepsPerLevel?.get(selectCurrentUserLevel(state)) ?? [];
  const [minBet, maxBet] = [CurrentGameSelectors.minBet(state), CurrentGameSelectors.maxBet(state)];
  return steps.filter((step) => step >= minBet && step <= maxBet);
};

/** Without an answer the old ones do. Those that come after the session has been granted are handed over late. */
const fetchBetSteps =
  (supplier: Supplier): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { betStepList } = await loadPatiently(() => ApiClient.fetchBetStepsList(supplier));
      const { entries, levelId } = betStepList;
      dispatch(betStepsReceive({ supplier, entries, levelId }));
    } catch {
      return;
    }
    const playedSupplier = CurrentGameSelectors.currentlyPlayingGameVersion(getState())?.supplier;
    if (playedSupplier === "ostrevo" && selectEmbedUrl(getState())) dispatch(applyBetStepsForCurrentGame());
  };

const applyBetStepsForCurrentGame = (): AppThunk => (_, getState) =>
  GameWrapper.setBetSteps(selectBetStepsForCurrentGame("ostrevo")(getState()));

/** Settles when the running game knows the bets of the player's level. */
let betsOfLevel = Promise.resolve();

/** The player has reached a new level in mid-game. */
const applyBetsOfLevel = (): AppThunk => (dispatch, getState) => {
  dispatch(applyLimits());
  const isOstrevo = CurrentGameSelectors.currentlyPlayingGameVersion(getState())?.supplier === "ostrevo";
  // The game learns its new bets together with the highest one.
  if (isOstrevo) betsOfLevel = dispatch(fetchBetSteps("ostrevo")).then(() => dispatch(applyLimits()));
};

const applyLimits = (): AppThunk => (_, getState) => {
  GameWrapper.setMaxBet(CurrentGameSelectors.maxBet(getState()));
  GameWrapper.setMinBet(CurrentGameSelectors.minBet(getState()));
};

/** The player wants to go on with the highest bet of the new level, but not in another game. */
const setMaxBetInGame = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const session = selectGameSessionData(getState());
  await betsOfLevel;
  if (selectGameSessionData(getState()) !== session) return;
  const maxBet = CurrentGameSelectors.maxBet(getState());
  GameWrapper.setBet(maxBet, true);
  dispatch(wrapperNewMaxBetSet({ maxBet }));
};

export const BetThunks = {
  fetchBetSteps,
  applyBetStepsForCurrentGame,
  applyBetsOfLevel,
  setMaxBetInGame,
};
