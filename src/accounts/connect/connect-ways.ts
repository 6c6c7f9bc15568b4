/** What the ways to connect an account with a login don't have in common. */
import type { UnknownAction } from "@reduxjs/toolkit";
import type { ConnectBonusType } from "#bonuses/bonus-records.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  mapApiAppleProfile,
  mapApiEmailProfile,
  mapApiFacebookProfile,
  mapApiGoogleProfile,
} from "#profile/player-records.ts";
import type { ProfileLogin, ProfileLoginAnswer } from "./login-api.ts";
import * as Profile from "./profiles-actions.ts";
import type { ConnectType } from "./profiles-records.ts";
import { selectEmailConnect } from "./profiles-state.ts";
import { AppleSignIn } from "./sign-in/apple-sign-in.ts";
import { FacebookSdk } from "./sign-in/facebook-sdk.ts";
import { GoogleSignIn } from "./sign-in/google-sign-in.ts";

/**
 * `logIn` hands its action back instead of dispatching it, so the caller decides when the profile
 * enters the store. The other actions are creators, called when their moment comes.
 */
interface ConnectWay {
  /** The start of its overlays' names. */
  provider: "facebook" | "apple" | "google" | "email";
  /** Asks the server, and gives the action that brings the profile of its answer. */
  logIn(
    login: ProfileLogin & { deactivateAppleProfile: boolean },
    state: RootState,
  ): Promise<{ answer: ProfileLoginAnswer; received: UnknownAction }>;
  /**
   * Facebook has no bonus here, and `select` may find none, so a caller has to cope with both.
   */
  bonus?: { type: ConnectBonusType; select: (state: RootState) => { id: number } | undefined };
  success: () => UnknownAction;
  switchStart: () => UnknownAction;
  switchSuccess: () => UnknownAction;
  switchError: (failure: { error: unknown }) => UnknownAction;
}

/**
 * The `Record` makes the compiler ask for an entry for every `ConnectType`: a new type without its
 * way doesn't build.
 */
export const connectWays: Record<ConnectType, ConnectWay> = {
  facebookConnect: {
    provider: "facebook",
    // `deactivateAppleProfile` stays in `login` and goes to the server with the rest.
    async logIn(login) {
      const id = FacebookSdk.getFacebookUserId();
      // The spread comes first, so the `id` and `token` of the SDK win over fields of the same
      // name.
      const answer = await ApiClient.loginWithFacebook({
        ...login,
        id,
        token: FacebookSdk.getFacebookAccessToken(),
      });
      const facebookProfile = mapApiFacebookProfile(answer.profile);
      return { answer, received: Profile.profileFacebookReceive({ facebookProfile }) };
    },
    success: Profile.profileFacebookConnectSuccess,
    switchStart: Profile.profileFacebookSwitchStart,
    switchSuccess: Profile.profileFacebookSwitchSuccess,
    switchError: Profile.profileFacebookSwitchError,
  },
  appleConnect: {
    provider: "apple",
    // `loginWithApple` doesn't take `deactivateAppleProfile`, so it is dropped here. The compiler
    // wouldn't notice it in a spread object, and it would be sent along.
    async logIn({ deactivateAppleProfile: _, ...login }) {
      const appleJwtToken = AppleSignIn.getAppleJwtToken();
      const answer = await ApiClient.loginWithApple({ ...login, appleJwtToken });
      const appleProfile = mapApiAppleProfile(answer.profile);
      return { answer, received: Profile.profileAppleReceive({ appleProfile }) };
    },
    bonus: { type: "apple_profile_connect", select: BonusSelectors.appleConnect },
    success: Profile.profileAppleConnectSuccess,
    switchStart: Profile.profileAppleSwitchStart,
    switchSuccess: Profile.profileAppleSwitchSuccess,
    switchError: Profile.profileAppleSwitchError,
  },
  googleConnect: {
    provider: "google",
    // Unlike Apple's way, this one leaves `deactivateAppleProfile` in the body, as
    // `loginWithGoogle` requires it.
    async logIn(login) {
      const googleJwtToken = GoogleSignIn.getJwtToken();
      const answer = await ApiClient.loginWithGoogle({ ...login, googleJwtToken });
      const googleProfile = mapApiGoogleProfile(answer.profile);
      return { answer, received: Profile.profileGoogleReceive({ googleProfile }) };
    },
    bonus: { type: "google_profile_connect", select: BonusSelectors.googleConnect },
    success: Profile.profileGoogleConnectSuccess,
    switchStart: Profile.profileGoogleSwitchStart,
    switchSuccess: Profile.profileGoogleSwitchSuccess,
    switchError: Profile.profileGoogleSwitchError,
  },
  emailConnect: {
    provider: "email",
    // The one way whose proof lies in the store, not with a sign-in SDK. `state` must be read
    // after `profileEmailReceiveVerificationToken` was dispatched, or the token of the mail is
    // missing; `receiveVerificationTokenAndConnect` keeps that order.
    async logIn(login, state) {
      const { verificationToken: token, mailedEmail } = selectEmailConnect(state);
      // The token belongs to the address that was mailed. `verificationEmail` may already name a
      // newer one that the player has typed, so `mailedEmail` goes along, and `loginApi` puts it
      // into the body as `email`.
      const answer = await ApiClient.loginWithEmail({ ...login, token }, mailedEmail);
      const emailProfile = mapApiEmailProfile(answer.profile);
      return { answer, received: Profile.profileEmailReceive({ emailProfile }) };
    },
    bonus: { type: "email_profile_connect", select: BonusSelectors.emailConnect },
    success: Profile.profileEmailConnectSuccess,
    switchStart: Profile.profileEmailSwitchStart,
    switchSuccess: Profile.profileEmailSwitchSuccess,
    switchError: Profile.profileEmailSwitchError,
  },
};
