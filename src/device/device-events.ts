/** What the device reports. Other device services report their failures here too. */
import { Emitter } from "#core/utils/emitter.ts";

export interface DeviceEvents {
  /** The app goes to the background, and comes back. */
  APP_PAUSE: [];
  APP_RESUME: [];
  /** The app is about to lose the player's attention; it may still be in sight. */
  APP_RESIGN: [];
  APP_UNLOAD: [];
  BACK_BUTTON_PRESS: [];
  RESIZE: [];
  SCREEN_ORIENTATION_CHANGE: [orientation: string];
  ERROR: [error: unknown];
}

export const deviceEvents = new Emitter<DeviceEvents>();
