import { createAction } from "@reduxjs/toolkit";
import type { ConnectType, TooManyConnectsRecord } from "./profiles-records.ts";

export const profileTooManyConnectsError = createAction<{
  connectType: ConnectType;
  tooManyConnectsProps: TooManyConnectsRecord;
}>("PROFILE_CONNECT_TOO_MANY_CONNECTS_ERROR");
export const profileConnectError = createAction<{ connectType: ConnectType; error: unknown }>(
  "PROFILE_CONNECT_ERROR",
);
export const profileEmailManualConnectStart = createAction("PROFILE_EMAIL_MANUAL_CONNECT_START");
export const profileEmailConnectSuccess = createAction("PROFILE_EMAIL_CONNECT_SUCCESS");
export const profileEmailConnectActivationLinkInvalidError = createAction(
  "PROFILE_EMAIL_CONNECT_ACTIVATION_LINK_INVALID_ERROR",
);
export const profileEmailSwitchStart = createAction("PROFILE_EMAIL_SWITCH_START");
export const profileEmailSwitchConfirmationAbort = createAction("PROFILE_EMAIL_SWITCH_CONFIRMATION_ABORT");
