/** Brings the player into the game. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { setLanguageOfAnswers } from "#core/api/response-cache.ts";
import { LoginRequiredError, UserBlockedError } from "#core/errors/session-errors.ts";
import {
  connectRealtime,
  forgetEnforcedClose,
  setRealtimeToken,
} from "#core/realtime/realtime-connection.ts";
import { BootupSlice, selectIsBootupComplete } from "#core/start/bootup-state.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { userDeviceSecretReceive } from "#core/system/system-actions.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { selectPushSubscriptions } from "#device/notifications/notifications-state.ts";
import { RateMeThunks } from "#game/outro/rate-me-thunks.ts";
import { currentUserProfileUpdateSuccess, currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { type CurrentUserRecord, mapApiCurrentUser } from "#profile/player-records.ts";
import { describeDevice, makeWayFor, passLoginPage } from "./device-account-thunks.ts";
import type { LoginAnswer } from "./login-api.ts";

/** Asks for the account that was last used on this device, and lets nobody in yet. A start keeps to the player's choice. */
const tryLogin = (): AppThunk<Promise<LoginAnswer>> => async (_, getState) => {
  const state = getState();
  // The secret goes along only while the app is still starting. It stands after the spread, so in
  // a running app undefined also overrides a secret that describeDevice might give.
  const userDeviceSecret = selectIsBootupComplete(state) ? undefined : selectSystem(state).userDeviceSecret;
  try {
    // The await has to stay inside the try: if the promise were returned as it is, a rejected
    // login would pass by the catch below.
    return await ApiClient.loginWithDeviceIdentifier({ ...describeDevice(state), userDeviceSecret });
  } catch (error) {
    // An error that didn't come from the API yields an empty object here, so type is undefined,
    // neither check matches and the error is thrown on unchanged.
    const { type, ...data } = isApiError(error) ? error.serverInfo : {};
    if (type === "user_blocked") throw new UserBlockedError(data);
    if (type === "unauthorized") throw new LoginRequiredError();
    throw error;
  }
};

/**
 * Turns a login answer into the running session: tokens first, then the realtime connection, then
 * the player's data in the store and on the device.
 */
const enter =
  (answer: LoginAnswer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Awaited before anything else, so if it fails, the tokens, the connection and the player in
    // the store are left as they were at this point.
    await dispatch(makeWayFor(answer));
    const { authenticationToken, realtimeToken, userDevice } = answer;
    ApiClient.setAuthenticationToken(authenticationToken);
    // A running app must not take the game back from another device by itself.
    if (!selectIsBootupComplete(getState())) {
      forgetEnforcedClose();
      dispatch(BootupSlice.actions.sessionStart());
    }
    // The token must be set before the connection is asked for.
    setRealtimeToken(realtimeToken);
    connectRealtime();

    // Merged before currentUserReceive is dispatched, while the store still holds the player's own
    // latest choices to copy from.
    const login = dispatch(
      keepChangesUnderWay(mapApiCurrentUser(answer, selectSystem(getState()).display?.imageFactor)),
    );
    setLanguageOfAnswers(login.user.language);
    dispatch(userDeviceSecretReceive({ userDeviceSecret: userDevice.secret }));
    dispatch(currentUserReceive(login));
    const { supportId, name, avatarUrl } = login.user;
    // Kept under the support id, so the logins of several accounts can stand side by side on one
    // device.
    LocalStore.setLoginDataForSupportId(supportId, { userDeviceSecret: userDevice.secret, name, avatarUrl });
    dispatch(RateMeThunks.updateLoggedInDaysCount());
  };

/** The server may not have heard yet what the player has switched a moment ago. */
const keepChangesUnderWay =
  (login: CurrentUserRecord): AppThunk<CurrentUserRecord> =>
  (_, getState) => {
    // Writes into the record it is given and returns that same record, not a copy.
    const { user, userDevice } = login;
    // While the named timer runs, the value in the store wins over the server's. With no timer
    // under way, the answer stays as it came.
    if (NamedTimers.isUnderWay("PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER"))
      user.publicVipLevel = selectCurrentUser(getState()).publicVipLevel;
    if (NamedTimers.isUnderWay("NOTIFICATIONS_PUSH_UPDATE_ON_SERVER"))
      userDevice.notificationChannels = selectPushSubscriptions(getState()).toArray();
    return login;
  };

/** Opens a new account, which from now on is this device's. */
const openGuestAccount = (): AppThunk<Promise<void>> =>
  asOneWish("open guest account", async (dispatch, getState) => {
    const answer = await ApiClient.loginAsGuest(describeDevice(getState()));
    // Set before passLoginPage, so that requests made from there on already go out under the new
    // account.
    ApiClient.setAuthenticationToken(answer.authenticationToken);
    await dispatch(passLoginPage(answer));
  });

/** The server may refuse the name. */
const updateName =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A refusal rejects here, so the store keeps the old name and the caller gets the error.
    await ApiClient.updateName(name);
    dispatch(currentUserProfileUpdateSuccess({ name }));
  };

export const LoginFlow = { tryLogin, enter, openGuestAccount, updateName };
