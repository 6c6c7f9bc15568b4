/*
 * Ties countdowns and the login page to the store: when their time has come, one countdown shows
 * the reload button and the other restarts the app, while a passed login page lets the start go
 * on.
 */
import { connectEvents } from "#accounts/connect/connect-events.ts";
import { SystemThunks } from "#core/system/system-thunks.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { BootupSlice } from "./bootup-state.ts";
import { BootupThunks } from "./bootup-thunks.ts";
import type { Wire } from "./wiring.ts";

export const wireBootup: Wire = (dispatch) => {
  CountdownRegistry.onComplete("BOOTUP_RELOAD_BUTTON", () =>
    dispatch(BootupSlice.actions.showReloadButton()),
  );
  CountdownRegistry.onComplete("USER_UNBLOCK", () => dispatch(SystemThunks.appRestart()));
  connectEvents.on("LOGIN_PAGE_PASSED", () => dispatch(BootupThunks.continueBootup()));
};
