/** Leads what the game in the frame reports to the store. */
import { BonusClaims } from "#bonuses/bonus-claims-thunks.ts";
import type { Wire } from "#core/store/root-state.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { gameBridgeEvents } from "./bridge/game-bridge-middleware.ts";
import { GameWrapper } from "./bridge/game-wrapper.ts";
import {
  loadingProgressUpdate,
  trackSlotAction,
  wrapperAutoPlay,
  wrapperBaseBetsReceive,
  wrapperBetMultiplierReceive,
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperConfigReceive,
  wrapperError,
  wrapperErrorLoading,
  wrapperErrorResource,
  wrapperErrorUnknown,
  wrapperFreeGames,
  wrapperGambleActive,
  wrapperGambleLost,
  wrapperGameUiVisibilityUpdate,
  wrapperMaxGambleWon,
  wrapperPaytableStatusChanged,
  wrapperTotalFreeGamesWinUpdate,
  wrapperUiStateUpdate,
  wrapperVibrate,
  wrapperWaitingForServer,
  wrapperWinUpdate,
} from "./bridge/wrapper-actions.ts";
import { GameWrapperActions } from "./bridge/wrapper-thunks.ts";
import { UiGameSlice } from "./screens/ui-game-state.ts";
import { BetThunks } from "./session/bets/bet-thunks.ts";
import { GameSessionThunks } from "./session/game-session-thunks.ts";
import { InGameThunks } from "./session/in-game/in-game-thunks.ts";

/**
 * It registers one listener per event and turns each into a dispatch. Plain reports become actions
 * at once, while those that need the app's state go through GameWrapperActions. Each call adds the
 * listeners anew, so one call per store is enough.
 */
export const wireGame: Wire = (dispatch) => {
  const { on } = GameWrapper;
  on("LOADING_PROGRESS", (loadingProgress) => dispatch(loadingProgressUpdate({ loadingProgress })));
  on("GAME_INITIALIZED", () => dispatch(GameWrapperActions.notifyGameInitialized()));
  on("CONFIG", (config) => dispatch(wrapperConfigReceive({ config })));
  // The event's name has to be spelled exactly as the emitting side has it.
  on("CORE_ARE_CREATED", (coreArea) => dispatch(GameWrapperActions.notifyCoreAreaUpdated(coreArea)));

  // The round may be undefined. The gamble switch is then left as it is, but the action still
  // follows.
  on("GAME_BEFORE_SPIN", (round) => dispatch(GameWrapperActions.notifyBeforeSpin(round)));
  on("SPIN", (spin) => {
    // Only a spin that costs something can trigger the claim. A total bet of 0 goes straight on to
    // notifySpin.
    if (spin.totalBet > 0) dispatch(BonusClaims.claimNewcomerLotteryIfTriggered());
    dispatch(GameWrapperActions.notifySpin(spin));
  });
  // This win can become the highest so far and bring a notification. UI_WIN below only changes the
  // amount shown.
  on("WIN", (win) => dispatch(GameWrapperActions.notifyWin(win)));
  on("BIG_WIN", ({ bet, win }) => dispatch(InGameThunks.showBigWin(bet, win)));
  on("UI_WIN", (win) => dispatch(wrapperWinUpdate({ win })));
  on("CREDITS_UPDATE", (credits) => dispatch(currentUserCreditUpdate({ credits })));
  on("AUTO_PLAY", (isAutoPlay) => dispatch(wrapperAutoPlay({ isAutoPlay })));
  // From the game: the player gets the deal the first time and the shop once the deal has been
  // declined.
  on("NO_CREDITS", () => dispatch(GameWrapperActions.openCashier()));
  // From the app's own bridge events, a separate source with the same event name. It never opens
  // the shop, and does nothing while a level-up bonus waits.
  gameBridgeEvents.on("NO_CREDITS", () => dispatch(GameWrapperActions.notifyOutOfCredits()));

  on("BONUS_GAME_WON", (shouldPreserveControlsVisibility) =>
    dispatch(wrapperBonusGameWon({ shouldPreserveControlsVisibility })),
  );
  on("BONUS_GAME_END", () => dispatch(wrapperBonusGameEnd()));
  on("FREE_GAMES", (freeSpins) => dispatch(wrapperFreeGames(freeSpins)));
  on("UI_FREE_GAMES_TOTAL_WIN", (win) => dispatch(wrapperTotalFreeGamesWinUpdate({ win })));
  on("UI_STATE", (state) => dispatch(wrapperUiStateUpdate(state)));

  // The thunk adds the player's credits, so that the bet and the balance reach the reducers in one
  // action.
  on("BET", (bet) => dispatch(GameWrapperActions.notifyBet(bet)));
  on("BASE_BETS", (bets) => dispatch(wrapperBaseBetsReceive({ bets })));
  on("BET_MULTIPLIER", (betMultiplier) => dispatch(wrapperBetMultiplierReceive({ betMultiplier })));

  // The win may be undefined, as the action's payload allows.
  on("GAMBLE_ACTIVE", (win) => dispatch(wrapperGambleActive({ win })));
  on("MAX_GAMBLE_WON", () => dispatch(wrapperMaxGambleWon()));
  on("GAMBLE_LOST", () => dispatch(wrapperGambleLost()));

  // Two events without arguments become one action with a flag.
  on("PAYTABLE_SHOW", () => dispatch(wrapperPaytableStatusChanged({ isShown: true })));
  on("PAYTABLE_HIDE", () => dispatch(wrapperPaytableStatusChanged({ isShown: false })));
  on("GAME_UI_VISIBLE", (shouldShowGameUi) => dispatch(wrapperGameUiVisibilityUpdate({ shouldShowGameUi })));
  // A click in the frame is handed on twice: as a touch for the in-game logic and as a click for
  // the game's screen state.
  on("SLOT_CLICKED", () => {
    dispatch(InGameThunks.noticeTouch());
    dispatch(UiGameSlice.actions.wrapperSlotClicked());
  });
  on("VIBRATE", (duration) => dispatch(wrapperVibrate({ duration })));
  on("TRACK_SLOT_ACTION", (action) => dispatch(trackSlotAction({ action })));

  on("WAITING_FOR_SERVER", (isWaiting) => dispatch(wrapperWaitingForServer({ isWaiting })));
  // The thunk waits and checks again by itself, so a short loss dispatches nothing further.
  on("DISCONNECTED", () => dispatch(GameWrapperActions.notifyDisconnected()));
  on("INACTIVITY", () => dispatch(GameWrapperActions.notifyInactivity()));
  on("ERROR_RESOURCE", () => dispatch(wrapperErrorResource()));
  on("ERROR_LOADING", () => dispatch(wrapperErrorLoading()));
  on("ERROR_UNKNOWN", () => dispatch(wrapperErrorUnknown()));
  on("ERROR", (error) => dispatch(wrapperError({ error })));
  // The game has closed by itself. The session is left like any other, without holding back the
  // outro box.
  on("GAME_CLOSING", () => dispatch(GameSessionThunks.leave({ suppressGameOutroBox: false })));

  // The first game may have been given its bets before anybody listened.
  dispatch(BetThunks.applyBetStepsForCurrentGame());
};
