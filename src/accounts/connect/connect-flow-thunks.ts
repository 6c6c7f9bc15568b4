/** Connects a login with the account. One that belongs to another account leads there, if the player wants it. */
import type { UnknownAction } from "@reduxjs/toolkit";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { BootupSlice, selectIsBootupComplete, selectIsPassingLoginPage } from "#core/start/bootup-state.ts";
import { isKeptForAnother } from "#core/storage/account-values.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { type ApiUser, type LoginProfileRecord, mapApiUser } from "#profile/player-records.ts";
import { UserProfilesSlice } from "#profile/user-profiles-state.ts";
import { AccountSwitch } from "./account-switch-thunks.ts";
import { DEACTIVATE_APPLE_PROFILE, HAS_SWITCHED_ACCOUNT } from "./connect-storage.ts";
import { connectWays } from "./connect-ways.ts";
import { describeDevice, passLoginPage } from "./device-account-thunks.ts";
import type { LoginAnswer } from "./login-api.ts";
import { loginPagePassed } from "./login-page-passed.ts";
import {
  profileConnectError,
  profileEmailConnectActivationLinkInvalidError,
  profileEmailConnectInvalidDeviceError,
  profileSwitchConfirmation,
  profileTooManyConnectsError,
} from "./profiles-actions.ts";
import type { ConnectType } from "./profiles-records.ts";
import { selectConnect } from "./profiles-state.ts";
import { fetchProfiles, hearOfProfile } from "./profiles-thunks.ts";
import { AppleSignIn } from "./sign-in/apple-sign-in.ts";
import { thankForLogin } from "./thank-for-login-thunks.ts";
import { WayBack } from "./way-back.ts";

export const overlayOf = (connectType: ConnectType) =>
  `${connectWays[connectType].provider}-connect` as const;

/** Whoever closes the overlay has called it off. */
export const isWaitedFor = (connectType: ConnectType) => (state: RootState) =>
  overlayTypesAsList(state).includes(overlayOf(connectType));

/** Nothing calls off any more what opens another account, or lets the player in. */
export const isBeyondRecall = (connectType: ConnectType) => (state: RootState) =>
  selectConnect(connectType)(state).status === "SWITCHING" || selectIsPassingLoginPage(state);

let newestAttempt = 0;

/** Gives whether the player still waits for this one. An overlay that was closed, and opened anew, is for another. */
export const beginAttempt = (connectType: ConnectType) => followAttempt(connectType, ++newestAttempt);

const followAttempt = (connectType: ConnectType, attempt: number) => (state: RootState) =>
  attempt === newestAttempt && isWaitedFor(connectType)(state);

/** The secret tells the account to connect with. To switch, none is given. */
const describeLogin = (state: RootState, isSwitch: boolean) => ({
  ...describeDevice(state),
  userDeviceSecret: isSwitch ? undefined : selectSystem(state).userDeviceSecret,
  deactivateAppleProfile: !isSwitch && LocalStore.getBoolean(DEACTIVATE_APPLE_PROFILE, false),
});

/** The player has signed in with the service, or has the token of an e-mail. On the login page this is the way in. */
export const connectProfile =
  (connectType: ConnectType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isWanted = beginAttempt(connectType);
    const isPlaying = selectIsBootupComplete(getState());
    try {
      await dispatch((isPlaying ? connectWithAccount : enterByLogin)(connectType, isWanted));
    } catch (error) {
      if (isWanted(getState())) dispatch(handleConnectError(error, connectType));
    }
  };

type Work = (connectType: ConnectType, isWanted: (state: RootState) => boolean) => AppThunk<Promise<void>>;

/** Who has closed the overlay may be in the middle of a game by now, and finds the bonus at the profile. */
const connectWithAccount: Work = (connectType, isWanted) => async (dispatch, getState) => {
  const way = connectWays[connectType];
  const login = describeLogin(getState(), false);
  const { answer, received } = await way.logIn(login, getState());
  if (connectType === "emailConnect") ApiClient.setAuthenticationToken(answer.authenticationToken);
  await dispatch(receiveProfile(connectType, login, answer.profile.id, received));
  if (isWanted(getState())) dispatch(handleConnectSuccess(connectType, answer, false));
  // An overlay that was opened anew shows another attempt.
  if (!isWaitedFor(connectType)(getState())) dispatch(way.success());
};

/** Who has closed the overlay by the time of the answer has called it off. */
const enterByLogin: Work = (connectType, isWanted) => async (dispatch, getState) => {
  const { profileLogin, profileLoginSuccess, profileLoginError } = BootupSlice.actions;
  const way = connectWays[connectType];
  const login = describeLogin(getState(), false);
  let isLetIn = false;
  dispatch(profileLogin());
  try {
    const { answer, received } = await way.logIn(login, getState());
    if (!isWanted(getState())) return;
    isLetIn = true;
    dispatch(profileLoginSuccess());
    ApiClient.setAuthenticationToken(answer.authenticationToken);
    await dispatch(receiveProfile(connectType, login, answer.profile.id, received));
    dispatch(handleConnectSuccess(connectType, answer, true));
    dispatch(way.success());
    greetAfterRestart(answer);
    await dispatch(passLoginPage(answer));
  } catch (error) {
    if (isLetIn || isWanted(getState())) dispatch(profileLoginError());
    throw error;
  }
  loginPagePassed();
};

/** Rejects when nobody knows whether there is a bonus for it. */
const receiveProfile =
  (
    connectType: ConnectType,
    { deactivateAppleProfile }: ReturnType<typeof describeLogin>,
    profileId: number,
    received: UnknownAction,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The account has a valid login again.
    if (deactivateAppleProfile || connectType === "appleConnect") {
      LocalStore.removeKey(DEACTIVATE_APPLE_PROFILE);
    }
    hearOfProfile();
    dispatch(received);
    const { bonus } = connectWays[connectType];
    await Promise.all([
      bonus && dispatch(thankForLogin(bonus.type, profileId)),
      // The other profiles may be outdated, but this one is connected.
      dispatch(fetchProfiles()).catch(() => {}),
    ]);
  };

/** Where another account was open before, the app begins anew, and what shows now goes with it. */
function greetAfterRestart({ user }: LoginAnswer) {
  if (isKeptForAnother(user.supportId))
    LocalStore.setBoolean(HAS_SWITCHED_ACCOUNT, user.reactivated ?? false);
}

/** Thanks with a bonus for the first time. Who has come by the login page is greeted in any case. */
const handleConnectSuccess =
  (connectType: ConnectType, { user }: LoginAnswer, isBootupLogin: boolean): AppThunk =>
  (dispatch, getState) => {
    const { provider, bonus } = connectWays[connectType];
    const bonusId = bonus?.select(getState())?.id;
    WayBack.open();
    dispatch(UiActions.hideOverlay(overlayOf(connectType)));
    if (provider === "facebook") dispatch(UiActions.showOverlay("facebook-connect-confirmation"));
    else if (bonusId !== undefined) dispatch(UiActions.showOverlay(`${provider}-connect-bonus`, { bonusId }));
    else if (isBootupLogin) {
      dispatch(UiActions.showPopup("user-switch-success", user.reactivated ? { reactivated: true } : {}));
    }
  };

/** Each failure has its own words in the overlay, and a way on. */
const handleConnectError =
  (error: unknown, connectType: ConnectType): AppThunk =>
  (dispatch, getState) => {
    const { type, user, profile, ...info } = isApiError(error) ? error.serverInfo : {};

    if (type === "different_users" && user && profile) {
      if (LocalStore.getBoolean(DEACTIVATE_APPLE_PROFILE, false)) {
        dispatch(UiActions.hideOverlay(overlayOf(connectType)));
        dispatch(UiActions.showPopup("profile-connect", { type: "APPLE_PROFILE_INVALID" }));
      } else if (selectConnect(connectType)(getState()).autoConfirmSwitch) {
        dispatch(confirmSwitch(connectType));
      } else {
        dispatch(askWhetherToSwitch(connectType, user, profile));
      }
    } else if (type === "too_many_connects") {
      const { timeFrameOfLimitInHours = 0, userConnectsLimit = 0 } = info;
      const tooManyConnectsProps = { timeFrameOfLimitInHours, userConnectsLimit };
      dispatch(profileTooManyConnectsError({ connectType, tooManyConnectsProps }));
    } else if (type === "invalid_device" && connectType === "emailConnect") {
      dispatch(profileEmailConnectInvalidDeviceError());
    } else if (type === "invalid_email_token" && connectType === "emailConnect") {
      dispatch(profileEmailConnectActivationLinkInvalidError());
    } else {
      dispatch(profileConnectError({ connectType, error }));
    }
  };

/** Shows the other account by its name and face, so that the player recognises it. */
const askWhetherToSwitch =
  (connectType: ConnectType, apiUser: ApiUser, profile: LoginProfileRecord): AppThunk =>
  (dispatch, getState) => {
    const user = mapApiUser(apiUser, selectSystem(getState()).display?.imageFactor);
    const { id: userId, name, levelId, vipLevelKey, avatarUrl } = user;
    const userProfile = { userId, name, levelId, vipLevelKey, avatar: { imageUrl: avatarUrl } };
    dispatch(UserProfilesSlice.actions.userProfilesReceive({ userProfiles: [userProfile] }));
    const email = profile.type === "apple" ? { email: AppleSignIn.getAppleEmail() } : {};
    dispatch(profileSwitchConfirmation({ connectType, switchUserProps: { user, profile, ...email } }));
  };

/** Goes over to the account that the login belongs to. */
export const confirmSwitch = (connectType: ConnectType): AppThunk<Promise<void>> =>
  asOneWish(`switch account by attempt ${newestAttempt}`, async (dispatch, getState) => {
    const way = connectWays[connectType];
    const isWanted = followAttempt(connectType, newestAttempt);
    dispatch(way.switchStart());
    try {
      const { answer } = await way.logIn(describeLogin(getState(), true), getState());
      if (!isWanted(getState())) return;
      dispatch(way.switchSuccess());
      await dispatch(AccountSwitch.finishProfileSwitch(answer.userDevice.secret));
    } catch (error) {
      if (isWanted(getState())) dispatch(way.switchError({ error }));
    }
  });
