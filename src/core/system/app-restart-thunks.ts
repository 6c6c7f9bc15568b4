import { BootupSlice, selectBootupErrorType } from "#core/start/bootup-state.ts";
import { beginAgain, beginAgainNow } from "#core/start/index-page/begin-again.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { SplashScreen } from "#device/splash-screen.ts";
import { forcedPageSet } from "#overlays/ui-actions.ts";

/** Everything begins again, as if the player had just opened the app. Whoever waits for it goes with the page. */
export const appRestart = (): AppThunk<Promise<never>> => async (dispatch, getState) => {
  SoundPlayer.stopAllGameSounds();
  SplashScreen.showSplash();
  if (!(await beginAgainNow())) {
    // What was on the screen is over. The start page says what the app waits for.
    dispatch(forcedPageSet({}));
    dispatch(BootupSlice.actions.restartDelay());
    beginAgain(() => selectBootupErrorType(getState()) === "PAGE_MISSING");
  }
  return new Promise(() => {});
};
