/** How far each step of a connect leads. The steps that bring more than that have a line of their own in the state. */
import * as Profile from "./profiles-actions.ts";
import type { ConnectType, EmailProfileConnectStatus, ProfileConnectStatus } from "./profiles-records.ts";

/**
 * Only the type of an action is read, so the action creators themselves can stand in the table
 * without being called.
 */
type Steps<Type extends ConnectType, Status> = readonly [
  connectType: Type,
  status: Status,
  actions: readonly { type: string }[],
];

/**
 * The union ties each connect type to its own statuses, so that a row can't give Google a status
 * that only e-mail has. Signing in and starting a switch both lead to LOADING.
 */
const steps: readonly (
  | Steps<"facebookConnect" | "appleConnect" | "googleConnect", ProfileConnectStatus>
  | Steps<"emailConnect", EmailProfileConnectStatus>
)[] = [
  ["facebookConnect", "LOADING", [Profile.facebookSdkLoginStart, Profile.profileFacebookSwitchStart]],
  ["facebookConnect", "CONNECTED", [Profile.profileFacebookConnectSuccess]],
  ["facebookConnect", "SWITCHING", [Profile.profileFacebookSwitchSuccess]],
  ["facebookConnect", "ERROR", [Profile.facebookSdkLoginError, Profile.profileFacebookSwitchError]],

  ["appleConnect", "LOADING", [Profile.appleSdkLoginStart, Profile.profileAppleSwitchStart]],
  ["appleConnect", "CONNECTED", [Profile.profileAppleConnectSuccess]],
  ["appleConnect", "SWITCHING", [Profile.profileAppleSwitchSuccess]],
  ["appleConnect", "ERROR", [Profile.appleSdkLoginError, Profile.profileAppleSwitchError]],

  ["googleConnect", "LOADING", [Profile.profileGoogleSdkLoginStart, Profile.profileGoogleSwitchStart]],
  ["googleConnect", "CONNECTED", [Profile.profileGoogleConnectSuccess]],
  ["googleConnect", "SWITCHING", [Profile.profileGoogleSwitchSuccess]],
  ["googleConnect", "ERROR", [Profile.profileGoogleSdkLoginError, Profile.profileGoogleSwitchError]],

  ["emailConnect", "CONNECTED", [Profile.profileEmailConnectSuccess]],
  ["emailConnect", "SWITCHING", [Profile.profileEmailSwitchSuccess]],
  ["emailConnect", "ERROR", [Profile.profileEmailSwitchError]],
  ["emailConnect", "INVALID_DEVICE", [Profile.profileEmailConnectInvalidDeviceError]],
  ["emailConnect", "ACTIVATION_LINK_INVALID", [Profile.profileEmailConnectActivationLinkInvalidError]],
];

/**
 * Turns the rows around: profileGoogleSwitchSuccess, for example, finds googleConnect with
 * SWITCHING, the status that isBeyondRecall looks for. An action may stand in one row only, as a
 * later row would silently replace the earlier one.
 */
const byAction = new Map(
  steps.flatMap(([connectType, status, actions]) =>
    actions.map(({ type }) => [type, { connectType, status }] as const),
  ),
);

/**
 * Gives undefined for an action outside the table, such as profileSwitchConfirmation, which brings
 * the other account along with it.
 */
export const stepOf = ({ type }: { type: string }) => byAction.get(type);
