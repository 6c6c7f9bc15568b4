/*
 * Passes each show or hide event of the start screen on to the store, as one action per event.
 */
import type { Wire } from "#core/store/root-state.ts";
import { SplashScreen } from "./splash-screen.ts";
import { splashScreenHide, splashScreenShow } from "./splash-screen-actions.ts";

export const wireSplashScreen: Wire = (dispatch) => {
  SplashScreen.on("SPLASH_SCREEN_SHOW", () => dispatch(splashScreenShow()));
  SplashScreen.on("SPLASH_SCREEN_HIDE", () => dispatch(splashScreenHide()));
};
