/** What the sign-in services know of the player when the app starts. */
import { ApiClient } from "#core/api/api-client.ts";
import { AppleProfileInvalidError } from "#core/errors/session-errors.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { mapApiFacebookProfile } from "#profile/player-records.ts";
import { DEACTIVATE_APPLE_PROFILE } from "./connect-storage.ts";
import { profileFacebookReceive } from "./profiles-actions.ts";
import { selectAppleProfileAppleUserId, selectFacebookProfileFacebookId } from "./profiles-state.ts";
import { fetchProfiles, hearOfProfile } from "./profiles-thunks.ts";
import { AppleSignIn } from "./sign-in/apple-sign-in.ts";
import { FacebookSdk } from "./sign-in/facebook-sdk.ts";

/** Rejects when Apple no longer vouches for the player. Where Apple is silent, nothing has changed. */
export const verifyCredentials = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await dispatch(fetchProfiles()).catch(() => {});
  const appleUserId = selectAppleProfileAppleUserId(getState());
  if (!appleUserId || (await AppleSignIn.isAppleUserAuthorized(appleUserId).catch(() => true))) return;
  LocalStore.setBoolean(DEACTIVATE_APPLE_PROFILE, true);
  throw new AppleProfileInvalidError();
};

/** Keeps the account's Facebook profile fresh. Somebody else who is signed in on this device is signed out first. */
export const initializeFacebook = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    await FacebookSdk.initializeFacebookSdk();
    const facebookId = selectFacebookProfileFacebookId(getState());
    await FacebookSdk.logoutFacebookIfDifferentUser(facebookId);
    const token = FacebookSdk.getFacebookAccessToken();
    if (!token || !facebookId) return;
    const { profile } = await ApiClient.updateFacebookToken(token);
    hearOfProfile();
    dispatch(profileFacebookReceive({ facebookProfile: mapApiFacebookProfile(profile) }));
  } catch {
    // The next start tries again.
  }
};
