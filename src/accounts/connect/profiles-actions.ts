/** What happens to the player's login profiles. */
import { createAction } from "@reduxjs/toolkit";
import type {
  AppleProfileRecord,
  EmailProfileRecord,
  FacebookProfileRecord,
  GoogleProfileRecord,
  LoginProfileRecord,
} from "#profile/player-records.ts";
import type {
  ConnectType,
  EmailProfileConnectStatus,
  SwitchUserPropsRecord,
  TooManyConnectsRecord,
} from "./profiles-records.ts";

type SignInStart = { autoConfirmSwitch: boolean };
type Failure = { error: unknown };

/** One of each kind at most; a missing one is not connected. */
export type ProfilesByType = { [Profile in LoginProfileRecord as Profile["type"]]?: Profile };
export const profilesReceive = createAction<{ profiles: ProfilesByType }>("PROFILES_RECEIVE");

// any way to connect
export const profileSwitchConfirmation = createAction<{
  connectType: ConnectType;
  switchUserProps: SwitchUserPropsRecord;
}>("PROFILE_SWITCH_CONFIRMATION");
export const profileTooManyConnectsError = createAction<{
  connectType: ConnectType;
  tooManyConnectsProps: TooManyConnectsRecord;
}>("PROFILE_CONNECT_TOO_MANY_CONNECTS_ERROR");
export const profileConnectError = createAction<{ connectType: ConnectType } & Failure>(
  "PROFILE_CONNECT_ERROR",
);

// Facebook
export const facebookSdkLoginStart = createAction<SignInStart>("FACEBOOK_SDK_LOGIN_START");
export const facebookSdkLoginError = createAction<Failure>("FACEBOOK_SDK_LOGIN_ERROR");
export const profileFacebookReceive = createAction<{ facebookProfile: FacebookProfileRecord }>(
  "PROFILE_FACEBOOK_RECEIVE",
);
export const profileFacebookConnectSuccess = createAction("PROFILE_FACEBOOK_CONNECT_SUCCESS");
export const profileFacebookSwitchStart = createAction("PROFILE_FACEBOOK_SWITCH_START");
export const profileFacebookSwitchSuccess = createAction("PROFILE_FACEBOOK_SWITCH_SUCCESS");
export const profileFacebookSwitchError = createAction<Failure>("PROFILE_FACEBOOK_SWITCH_ERROR");
export const profileFacebookSwitchConfirmationAbort = createAction(
  "PROFILE_FACEBOOK_SWITCH_CONFIRMATION_ABORT",
);

// Apple
export const appleSdkLoginStart = createAction<SignInStart>("APPLE_SDK_LOGIN_START");
export const appleSdkLoginError = createAction<Failure>("APPLE_SDK_LOGIN_ERROR");
export const profileAppleReceive = createAction<{ appleProfile: AppleProfileRecord }>(
  "PROFILE_APPLE_RECEIVE",
);
/** The first name, which Apple tells only once. */
export const profileAppleNameReceive = createAction<{ userFirstName?: string }>("PROFILE_APPLE_NAME_RECEIVE");
export const profileAppleConnectSuccess = createAction("PROFILE_APPLE_CONNECT_SUCCESS");
export const profileAppleSwitchStart = createAction("PROFILE_APPLE_SWITCH_START");
export const profileAppleSwitchSuccess = createAction("PROFILE_APPLE_SWITCH_SUCCESS");
export const profileAppleSwitchError = createAction<Failure>("PROFILE_APPLE_SWITCH_ERROR");
export const profileAppleSwitchConfirmationAbort = createAction("PROFILE_APPLE_SWITCH_CONFIRMATION_ABORT");

// Google
export const profileGoogleSdkLoginStart = createAction<SignInStart>("PROFILE_GOOGLE_SDK_LOGIN_START");
export const profileGoogleSdkLoginError = createAction<Failure>("PROFILE_GOOGLE_SDK_LOGIN_ERROR");
export const profileGoogleReceive = createAction<{ googleProfile: GoogleProfileRecord }>(
  "PROFILE_GOOGLE_RECEIVE",
);
export const profileGoogleConnectSuccess = createAction("PROFILE_GOOGLE_CONNECT_SUCCESS");
export const profileGoogleSwitchStart = createAction("PROFILE_GOOGLE_SWITCH_START");
export const profileGoogleSwitchSuccess = createAction("PROFILE_GOOGLE_SWITCH_SUCCESS");
export const profileGoogleSwitchError = createAction<Failure>("PROFILE_GOOGLE_SWITCH_ERROR");
export const profileGoogleSwitchConfirmationAbort = createAction("PROFILE_GOOGLE_SWITCH_ABORT");

// the e-mail with the link
/** Where a link is wanted, and whether the player logs in with it. */
export type Mail = { verificationEmail: string; autoConfirmSwitch: boolean };
export const profileEmailVerificationSendStart = createAction<Mail>("PROFILE_EMAIL_VERIFICATION_SEND_START");
export const profileEmailVerificationSendSuccess = createAction<Mail>(
  "PROFILE_EMAIL_VERIFICATION_SEND_SUCCESS",
);
/** A link may have gone there, which then leads in. But nobody knows, or the player wants it elsewhere by now. */
export const profileEmailVerificationMaybeSent = createAction<Mail>("PROFILE_EMAIL_VERIFICATION_MAYBE_SENT");
export const profileEmailVerificationSendError = createAction<{
  errorType: EmailProfileConnectStatus;
  verificationEmail: string;
  secondsRemaining?: number;
}>("PROFILE_EMAIL_VERIFICATION_SEND_ERROR");
/** The player may ask for another mail again. */
export const profileEmailVerificationErrorReset = createAction("PROFILE_EMAIL_VERIFICATION_ERROR_RESET");
/** The player asks for a mail that is already on its way. */
export const profileEmailVerificationInProgress = createAction("PROFILE_EMAIL_VERIFICATION_IN_PROGRESS");
/** A mail was on its way when the app was last closed. */
export const profileEmailRestore = createAction<{ verificationEmail?: string; autoConfirmSwitch: boolean }>(
  "PROFILE_EMAIL_RESTORE",
);

// the login with that link
/** The link of the mail has led back into the app, or the player has typed its code. */
export const profileEmailReceiveVerificationToken = createAction<{ verificationToken: string }>(
  "PROFILE_EMAIL_RECEIVE_VERIFICATION_TOKEN",
);
export const profileEmailManualConnectStart = createAction("PROFILE_EMAIL_MANUAL_CONNECT_START");
export const profileEmailConnectStart = createAction("PROFILE_EMAIL_CONNECT_START");
export const profileEmailReceive = createAction<{ emailProfile: EmailProfileRecord }>(
  "PROFILE_EMAIL_RECEIVE",
);
export const profileEmailConnectSuccess = createAction("PROFILE_EMAIL_CONNECT_SUCCESS");
export const profileEmailConnectActivationLinkInvalidError = createAction(
  "PROFILE_EMAIL_CONNECT_ACTIVATION_LINK_INVALID_ERROR",
);
/** The link was opened on another device than the one that has asked for it. */
export const profileEmailConnectInvalidDeviceError = createAction(
  "PROFILE_EMAIL_CONNECT_INVALID_DEVICE_ERROR",
);
export const profileEmailSwitchStart = createAction("PROFILE_EMAIL_SWITCH_START");
export const profileEmailSwitchSuccess = createAction("PROFILE_EMAIL_SWITCH_SUCCESS");
export const profileEmailSwitchError = createAction<Failure>("PROFILE_EMAIL_SWITCH_ERROR");
export const profileEmailSwitchConfirmationAbort = createAction("PROFILE_EMAIL_SWITCH_CONFIRMATION_ABORT");

// what the player gets by e-mail
type Channel = { channel: string };
export const notificationsEmailSubscribe = createAction<Channel>("NOTIFICATIONS_EMAIL_SUBSCRIBE");
export const notificationsEmailUnsubscribe = createAction<Channel>("NOTIFICATIONS_EMAIL_UNSUBSCRIBE");
/** The server hasn't taken the change: the channels are those from before. */
export const notificationsEmailUpdateOnServerError = createAction<{ channels: string[] }>(
  "NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER_ERROR",
);
