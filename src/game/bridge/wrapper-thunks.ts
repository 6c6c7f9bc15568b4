/** Adds to what the game in the frame reports what only the app knows, and keeps back what doesn't fit the moment. */
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { MIN_LEVEL_FOR_HIGHEST_WIN_NOTIFICATION } from "#core/constants.ts";
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { wait } from "#core/time/wait.ts";
import {
  selectGamePlayGameId,
  selectGameSessionData,
  selectGameSessionHighrollerLevel,
} from "#game/session/game-play-state.ts";
import { GameSessionStore } from "#game/session/game-session-store.ts";
import { selectBiggestWinOverall } from "#game/session/game-statistics-state.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { selectPreference } from "#game/session/preferences-state.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { LobbyThunks } from "#lobby/state/lobby-thunks.ts";
import { isInGame } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser, selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { GameWrapper } from "./game-wrapper.ts";
import type { CoreArea, GameWrapperEvents } from "./game-wrapper-records.ts";
import { selectGameWrapper } from "./game-wrapper-state.ts";
import {
  wrapperBet,
  wrapperCoreAreaUpdated,
  wrapperDisconnected,
  wrapperErrorLoading,
  wrapperGameBeforeSpin,
  wrapperGameInitialized,
  wrapperInactivity,
  wrapperOutOfCredits,
  wrapperSpin,
  wrapperWin,
} from "./wrapper-actions.ts";

/** Most games find their server again by themselves. */
const DISCONNECTED_DELAY_MS = 6000;

const selectCredits = (state: Parameters<typeof selectCurrentUser>[0]) => selectCurrentUser(state).credits;

const notifyGameInitialized = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const gameId = selectGamePlayGameId(state);
  dispatch(
    wrapperGameInitialized({
      gameId,
      gameMode: selectGameSessionData(state)?.gameMode ?? "default",
      highrollerLevel: isHighrollerBundlesFeatureEnabled(state) ? selectGameSessionHighrollerLevel(state) : 0,
    }),
  );
  dispatch(UiActions.hideOverlay("game-intro", { gameId }));
  if (LobbySelectors.isLobbyModeHighroller(state)) dispatch(LobbyThunks.showHighrollerOnboardingIfNotSeen());
  dispatch(UiActions.hidePopup("game-loading-error-submitted"));
};

/** A game that can't be seen measures itself wrongly. */
const notifyCoreAreaUpdated =
  (coreArea: CoreArea): AppThunk =>
  (dispatch, getState) => {
    if (selectSystem(getState()).pausedAt === undefined) dispatch(wrapperCoreAreaUpdated({ coreArea }));
  };

/** The game's own gamble switch follows the player's preference. */
const notifyBeforeSpin =
  (round: GameWrapperEvents["GAME_BEFORE_SPIN"][0]): AppThunk =>
  (dispatch, getState) => {
    const gamble = selectPreference("gamble")(getState());
    if (round && round.gamble !== gamble) GameWrapper.changeGambleSetting(gamble);
    dispatch(wrapperGameBeforeSpin({ balance: selectCredits(getState()) }));
  };

const notifySpin =
  (spin: { totalBet: number }): AppThunk =>
  (dispatch) => {
    dispatch(wrapperSpin(spin));
    GameSessionStore.storeTimeOfLastAction();
  };

const notifyWin =
  (win: number): AppThunk =>
  (dispatch, getState) => {
    const isHighest = win > (selectBiggestWinOverall(getState()) ?? 0);
    if (isHighest && selectCurrentUserLevel(getState()) >= MIN_LEVEL_FOR_HIGHEST_WIN_NOTIFICATION) {
      const notification = { type: "HIGHEST_WIN", id: String(win), data: { highestWinValue: win } } as const;
      dispatch(InGameThunks.addIngameNotification(notification));
    }
    dispatch(wrapperWin({ win }));
  };

const notifyBet =
  (bet: number): AppThunk =>
  (dispatch, getState) =>
    void dispatch(wrapperBet({ bet, balance: selectCredits(getState()) }));

/** The bonus of a level-up that waits to be claimed brings credits. */
const notifyOutOfCredits = (): AppThunk => (dispatch, getState) => {
  if (!BonusSelectors.levelUp(getState())) dispatch(wrapperOutOfCredits());
};

/** The player wants to spin without credits, or asks for some. The deal is offered only once; the shop is always there. */
const openCashier = (): AppThunk => (dispatch, getState) => {
  const isDealDue = selectUi(getState()).get("shouldShowNoCreditsPopup");
  dispatch(isDealDue ? notifyOutOfCredits() : ShopOverlayActions.showCoinpacks());
};

/** Meanwhile the game may play on, or the player another one. Without a network the app itself tells so. */
const notifyDisconnected = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const loss = GameWrapper.getConnectionLoss();
  const isCutOff = () => GameWrapper.getConnectionLoss() === loss && isInGame(getState());
  const isOnline = () => selectSystem(getState()).isOnline;
  await wait(DISCONNECTED_DELAY_MS);
  if (selectGameWrapper(getState()).isGameInitialized) {
    if (isCutOff() && isOnline()) dispatch(wrapperDisconnected());
    return;
  }
  // A game that hasn't begun can't go on when the network is back.
  while (isCutOff() && !isOnline()) await wait(DISCONNECTED_DELAY_MS);
  if (isCutOff()) dispatch(wrapperErrorLoading());
};

const notifyInactivity = (): AppThunk => (dispatch, getState) => {
  if (isInGame(getState())) dispatch(wrapperInactivity());
};

export const GameWrapperActions = {
  notifyGameInitialized,
  notifyCoreAreaUpdated,
  notifyBeforeSpin,
  notifySpin,
  notifyWin,
  notifyBet,
  notifyOutOfCredits,
  openCashier,
  notifyDisconnected,
  notifyInactivity,
};
