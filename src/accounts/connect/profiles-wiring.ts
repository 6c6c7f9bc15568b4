/*
 * Connects the countdown of the e-mail limit with the store: when it completes, the reset action
 * lets the record leave TIME_LIMIT_REACHED.
 */
import { watchOtherWindows } from "#core/storage/account-values.ts";
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { profileEmailVerificationErrorReset } from "./profiles-actions.ts";

export const wireProfiles: Wire = (dispatch) => {
  watchOtherWindows();
  CountdownRegistry.onComplete("EMAIL_TIME_LIMIT_REACHED", () =>
    dispatch(profileEmailVerificationErrorReset()),
  );
};
