import { beginAgain, beginAgainNow } from "#core/start/begin-again.ts";
import { BootupSlice, selectBootupErrorType } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { SplashScreen } from "#device/splash-screen.ts";

/** Everything begins again, as if the player had just opened the app. Whoever waits for it goes with the page. */
export const appRestart = (): AppThunk<Promise<never>> => async (dispatch, getState) => {
  SoundPlayer.stopAllGameSounds();
  SplashScreen.showSplash();
  if (!(await beginAgainNow())) {
    dispatch(BootupSlice.actions.restartDelay());
    beginAgain(() => selectBootupErrorType(getState()) === "PAGE_MISSING");
  }
  return new Promise(() => {});
};
