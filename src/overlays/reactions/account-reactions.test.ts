/*
 * Checks which overlays and popups the account and consent actions leave open. Each case in the
 * table gives what is open beforehand, the action type, its payload and what must be open
 * afterwards, so an empty last list means that everything has closed.
 */
import { overlay, popup, testReactions } from "./reactions-fixture.ts";

// PROFILE_EMAIL_VERIFICATION_IN_PROGRESS starts with nothing open, so hiding the registration
// overlay must do no harm when it isn't there. The marketing case opens one popup type twice:
// consent for origin "a" must leave the popup for "b".
testReactions({
  "accounts and consents": [
    [[overlay("facebook-connect")], "PROFILE_FACEBOOK_SWITCH_CONFIRMATION_ABORT", undefined, []],
    [[overlay("apple-connect")], "PROFILE_APPLE_SWITCH_CONFIRMATION_ABORT", undefined, []],
    [[overlay("google-connect")], "PROFILE_GOOGLE_SWITCH_ABORT", undefined, []],
    [[overlay("email-connect")], "PROFILE_EMAIL_SWITCH_CONFIRMATION_ABORT", undefined, []],
    [
      [overlay("register-required-info")],
      "PROFILE_EMAIL_VERIFICATION_SEND_START",
      undefined,
      [popup("profile-send-email-verification")],
    ],
    [[], "PROFILE_EMAIL_VERIFICATION_IN_PROGRESS", undefined, [popup("profile-send-email-verification")]],
    [
      [popup("profile-send-email-verification")],
      "PROFILE_EMAIL_RECEIVE_VERIFICATION_TOKEN",
      { verificationToken: "T" },
      [overlay("email-connect")],
    ],
    [
      [overlay("terms-and-conditions"), popup("terms-and-conditions")],
      "CONSENTS_ACCEPT_SUCCESS",
      { type: "terms_and_conditions" },
      [],
    ],
    [
      [popup("consent-marketing", { origin: "a" }), popup("consent-marketing", { origin: "b" })],
      "CONSENTS_ACCEPT_SUCCESS",
      { type: "marketing", origin: "a" },
      [popup("consent-marketing", { origin: "b" })],
    ],
    [[popup("consent-marketing-revoke")], "CONSENTS_REVOKE_SUCCESS", { type: "marketing" }, []],
  ],
});
