import type { Wire } from "#core/start/wiring.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { profileEmailVerificationErrorReset } from "./profiles-actions.ts";

export const wireProfiles: Wire = (dispatch) => {
  CountdownRegistry.onComplete("EMAIL_TIME_LIMIT_REACHED", () =>
    dispatch(profileEmailVerificationErrorReset()),
  );
};
