import type { AppThunk } from "#core/store/root-state.ts";
import { SoundPlayer } from "#device/sound/sound-player.ts";
import { SplashScreen } from "#device/splash-screen.ts";

/** Everything begins again, as if the player had just opened the app. Whoever waits for it goes with the page. */
export const appRestart = (): AppThunk<Promise<never>> => () => {
  SoundPlayer.stopAllGameSounds();
  SplashScreen.showSplash();
  location.reload();
  return new Promise(() => {});
};
