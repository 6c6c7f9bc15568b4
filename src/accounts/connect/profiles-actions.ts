import { createAction } from "@reduxjs/toolkit";
import type { LoginProfileRecord } from "#core/data/player-records.ts";
import type { ConnectType, EmailProfileConnectStatus, TooManyConnectsRecord } from "./profiles-records.ts";

/** One of each kind at most; a missing one is not connected. */
export type ProfilesByType = { [Profile in LoginProfileRecord as Profile["type"]]?: Profile };
export const profilesReceive = createAction<{ profiles: ProfilesByType }>("PROFILES_RECEIVE");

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
export const profileFacebookSwitchConfirmationAbort = createAction(
  "PROFILE_FACEBOOK_SWITCH_CONFIRMATION_ABORT",
);
export const profileAppleSwitchConfirmationAbort = createAction("PROFILE_APPLE_SWITCH_CONFIRMATION_ABORT");
export const profileGoogleSwitchConfirmationAbort = createAction("PROFILE_GOOGLE_SWITCH_ABORT");

/** A sign-in service takes over. */
export const appleSdkLoginStart = createAction<{ autoConfirmSwitch: boolean }>("APPLE_SDK_LOGIN_START");
export const profileGoogleSdkLoginStart = createAction<{ autoConfirmSwitch: boolean }>(
  "PROFILE_GOOGLE_SDK_LOGIN_START",
);

export const profileEmailVerificationSendStart = createAction("PROFILE_EMAIL_VERIFICATION_SEND_START");
export const profileEmailVerificationSendSuccess = createAction<{
  verificationEmail: string;
  autoConfirmSwitch: boolean;
}>("PROFILE_EMAIL_VERIFICATION_SEND_SUCCESS");
export const profileEmailVerificationSendError = createAction<{
  errorType: EmailProfileConnectStatus;
  verificationEmail: string;
  secondsRemaining?: number;
}>("PROFILE_EMAIL_VERIFICATION_SEND_ERROR");
/** The player may ask for another mail again. */
export const profileEmailVerificationErrorReset = createAction("PROFILE_EMAIL_VERIFICATION_ERROR_RESET");
/** The player asks for a mail that is already on its way. */
export const profileEmailVerificationInProgress = createAction("PROFILE_EMAIL_VERIFICATION_IN_PROGRESS");
/** The link of the mail has led back into the app. */
export const profileEmailReceiveVerificationToken = createAction<{ verificationToken: string }>(
  "PROFILE_EMAIL_RECEIVE_VERIFICATION_TOKEN",
);
