/*
 * Ties countdowns and the login page to the start of the app: one countdown that runs out offers
 * the reload button, another restarts the app.
 */
import { handOverStart } from "#accounts/connect/login-page-passed.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { BootupThunks } from "./bootup-thunks.ts";

export const wireBootup: Wire = (dispatch) => {
  CountdownRegistry.onComplete("BOOTUP_RELOAD_BUTTON", () =>
    dispatch(BootupSlice.actions.showReloadButton()),
  );
  CountdownRegistry.onComplete("USER_UNBLOCK", () => dispatch(appRestart()));
  // It continues rather than starts, so the start action and the deep link setup aren't repeated.
  handOverStart(() => dispatch(BootupThunks.continueBootup()));
};
