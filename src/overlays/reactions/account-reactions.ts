/** Logins and consents. */
import {
  profileAppleSwitchConfirmationAbort,
  profileEmailReceiveVerificationToken,
  profileEmailSwitchConfirmationAbort,
  profileEmailVerificationInProgress,
  profileEmailVerificationSendStart,
  profileFacebookSwitchConfirmationAbort,
  profileGoogleSwitchConfirmationAbort,
} from "#accounts/connect/profiles-actions.ts";
import { consentsAcceptSuccess, consentsRevokeSuccess } from "#accounts/consents/consents-actions.ts";
import { dropPopups, hideOverlay, hidePopup, showOverlay, showPopup } from "../ui-stacks.ts";
import { type Reactions, setField } from "./reactions.ts";

/**
 * Each call of on ties one action, or a list of them, to a function that returns the changes to
 * make. An empty list leaves the screens as they are.
 */
export const reactToAccounts: Reactions = (on) => {
  on(profileFacebookSwitchConfirmationAbort, () => [hideOverlay("facebook-connect")]);
  on(profileAppleSwitchConfirmationAbort, () => [hideOverlay("apple-connect")]);
  on(profileGoogleSwitchConfirmationAbort, () => [hideOverlay("google-connect")]);
  on(profileEmailSwitchConfirmationAbort, () => [hideOverlay("email-connect")]);
  on([profileEmailVerificationSendStart, profileEmailVerificationInProgress], () => [
    hideOverlay("register-required-info"),
    showPopup("profile-send-email-verification"),
  ]);
  // The popup that asked for the verification gives way to the email overlay, whatever data either
  // action carried.
  on(profileEmailReceiveVerificationToken, () => [
    dropPopups(["profile-send-email-verification"]),
    showOverlay("email-connect"),
  ]);
  // Terms may be open as a popup or as an overlay, so both are hidden. Marketing popups are told
  // apart by their origin. For the age gate there is no screen to hide, only forcedPage to clear,
  // and other consent types change nothing.
  on(consentsAcceptSuccess, (_, { type, origin }) => {
    if (type === "terms_and_conditions") {
      return [hidePopup("terms-and-conditions"), hideOverlay("terms-and-conditions")];
    }
    if (type === "marketing") return [hidePopup("consent-marketing", { origin })];
    return type === "age_gate" ? [setField("forcedPage", undefined)] : [];
  });
  on(consentsRevokeSuccess, () => [hidePopup("consent-marketing-revoke")]);
};
