/** The ways from one account to another. The app begins anew with each, so that nothing of the first one stays. */
import { ApiClient } from "#core/api/api-client.ts";
import { isServerOut } from "#core/api/request.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import { forgetAccount } from "#core/storage/account-values.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { wait } from "#core/time/wait.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { LocalNotifications } from "#device/notifications/local-notifications.ts";
import { selectCurrentUser, selectCurrentUserId } from "#profile/current-user-state.ts";
import { HAS_SWITCHED_ACCOUNT } from "./connect-storage.ts";
import { describeDevice, makeWayFor } from "./device-account-thunks.ts";
import type { LoginAnswer } from "./login-api.ts";
import { LoginFlow } from "./login-flow.ts";
import { WayBack } from "./way-back.ts";

/** A phone that changes from one network to another is without one for some seconds. */
const ATTEMPTS = 5;
const RETRY_MS = 2000;

/**
 * Gives the answer to a request that opens another account on this device. Without one the server may have done it all the
 * same: then this one's player would play on with an account that is theirs no more. So the device's account is asked for.
 * Rejects only when everything is as before.
 */
const openAccount =
  (request: Promise<LoginAnswer>): AppThunk<Promise<LoginAnswer>> =>
  async (dispatch, getState) => {
    try {
      return await request;
    } catch (error) {
      if (!isServerOut(error)) throw error;
      const answer = await dispatch(askWhoIsHere());
      if (answer.user.id === selectCurrentUserId(getState())) throw error;
      return answer;
    }
  };

/** Whoever can't be told begins anew: the next start goes where the server says. */
const askWhoIsHere = (): AppThunk<Promise<LoginAnswer>> => async (dispatch) => {
  for (let attempt = 1; attempt < ATTEMPTS; attempt++) {
    try {
      return await dispatch(LoginFlow.tryLogin());
    } catch (error) {
      if (!isServerOut(error)) break;
      await wait(RETRY_MS);
    }
  }
  return dispatch(appRestart());
};

/** Goes over to the account of that secret. Rejects when there is no way to it: then everything is as before. */
const finishProfileSwitch =
  (userDeviceSecret: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    NamedTimers.endBursts();
    const login = { ...describeDevice(getState()), userDeviceSecret };
    const answer = await dispatch(openAccount(ApiClient.loginWithDeviceIdentifier(login)));
    LocalStore.setBoolean(HAS_SWITCHED_ACCOUNT, answer.user.reactivated ?? false);
    WayBack.open();
    await dispatch(makeWayFor(answer));
    // From the login page there is nobody to make way.
    await dispatch(appRestart());
  };

/** Whoever has logged out gets back by logging in only. */
const switchToGuestAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  NamedTimers.endBursts();
  const { supportId } = selectCurrentUser(getState());
  const answer = await dispatch(openAccount(ApiClient.loginAsGuest(describeDevice(getState()))));
  if (supportId) LocalStore.forgetLoginDataForSupportId(supportId);
  await dispatch(makeWayFor(answer));
};

/** The next start opens a guest's account. */
const deleteUserAndSwitchToGuestAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    await ApiClient.deleteUser();
  } catch (error) {
    if (!isServerOut(error)) throw error;
    const { user } = await dispatch(askWhoIsHere());
    if (user.id === selectCurrentUserId(getState())) throw error;
  }
  await clearApiResponseCache();
  forgetAccount();
  LocalNotifications.cancelAllLocalNotifications();
  await dispatch(appRestart());
};

export const AccountSwitch = { finishProfileSwitch, switchToGuestAccount, deleteUserAndSwitchToGuestAccount };
