import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { UserBlockedError } from "#core/errors/session-errors.ts";
import { BootupSlice, selectIsBootupComplete } from "#core/start/bootup-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { UserBlockActions } from "./user-block-actions.ts";

/** Tells the player of the block, and lets the app start anew when it ends. */
export const handleUserBlockedError =
  ({ data }: UserBlockedError): AppThunk =>
  (dispatch, getState) => {
    dispatch(UserBlockActions.userBlockedErrorReceive({ errorData: data }));
    dispatch(BootupSlice.actions.error({ errorType: "USER_BLOCKED", userBlockedData: data }));
    // A start that was refused asks again whenever the player returns; a running app is over.
    if (selectIsBootupComplete(getState())) dispatch(UserBlockActions.userBlocked());

    const seconds = data.blockedUntil ? calculateSecondsUntil(data.blockedUntil) : 0;
    if (seconds > 0) CountdownRegistry.register("USER_UNBLOCK", seconds);
  };
