/** Shows that the app is busy, and keeps the screen on while a game plays by itself. */
import { isAction } from "@reduxjs/toolkit";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { actionTable } from "#core/state/action-table.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import { systemAppDestroy } from "#core/system/system-actions.ts";
import { Device } from "#device/device.ts";
import { Spinner } from "#device/spinner.ts";
import { SplashScreen } from "#device/splash-screen.ts";
import {
  wrapperAutoPlay,
  wrapperBonusGameEnd,
  wrapperBonusGameWon,
  wrapperErrorLoading,
  wrapperErrorResource,
  wrapperGameInitialized,
} from "#game/bridge/wrapper-actions.ts";
import { gameOutroShow } from "#game/outro/game-outro-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import { ageGatePageShow, termsAndConditionsPageShow } from "#overlays/ui-actions.ts";

/** The first screen draws itself behind the start screen. */
const FIRST_SCREEN_DRAWING_MS = 2500;
/** A game that is there sooner needs no spinner. */
const GAME_SPINNER_DELAY_MS = 800;

/**
 * At most one delayed show is pending, since entering a game clears the old timer before it sets a
 * new one.
 */
let gameSpinnerTimer: ReturnType<typeof setTimeout> | undefined;

/**
 * Cancelling counts as much as hiding: a game that is ready after 500 ms would otherwise still get
 * its spinner at 800 ms, with nothing left to take it away. With no timer set, or one that has
 * already fired, clearTimeout does nothing.
 */
function hideSpinner() {
  clearTimeout(gameSpinnerTimer);
  Spinner.hide();
}

function uncoverApp() {
  SplashScreen.hideSplash();
  hideSpinner();
}

/** Acts before the reducers do. */
export const spinnerMiddleware: AppMiddleware = () => (next) => (action) => {
  // The undefined fills the state argument, which the handlers don't use. Whatever isn't a plain
  // action with a string type goes straight on to the next stage.
  if (isAction(action)) react(undefined, action);
  return next(action);
};

const react = actionTable<undefined>((on) => {
  const { start, complete, error, profileLogin, guestLogin, profileLoginError } = BootupSlice.actions;
  on(start, () => Spinner.show());
  on([complete, error], () => void setTimeout(uncoverApp, FIRST_SCREEN_DRAWING_MS));
  on([termsAndConditionsPageShow, ageGatePageShow, profileLoginError], uncoverApp);
  on([profileLogin, guestLogin], () => {
    SplashScreen.showSplash();
    Spinner.show();
  });

  on(GamePlayActions.enter, () => {
    // Entering again within the 800 ms starts the delay anew instead of leaving two timers, of
    // which only the later could be cancelled.
    clearTimeout(gameSpinnerTimer);
    gameSpinnerTimer = setTimeout(() => Spinner.show(), GAME_SPINNER_DELAY_MS);
  });
  on(
    [
      wrapperGameInitialized,
      GamePlayActions.enterError,
      wrapperErrorResource,
      wrapperErrorLoading,
      systemAppDestroy,
      gameOutroShow,
    ],
    hideSpinner,
  );

  on(wrapperAutoPlay, (_, { isAutoPlay }) => (isAutoPlay ? Device.preventSleep() : Device.allowSleep()));
  on(wrapperBonusGameWon, () => Device.preventSleep());
  // Leaving counts too: a game left in the middle of automatic play would otherwise keep the
  // screen on.
  on([wrapperBonusGameEnd, GamePlayActions.leaveSuccess], () => Device.allowSleep());
});
