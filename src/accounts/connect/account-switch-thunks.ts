/** The ways from one account to another. The app begins anew with each, so that nothing of the first one stays. */
import { ApiClient } from "#core/api/api-client.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import { forgetAccount } from "#core/storage/account-values.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { LocalNotifications } from "#device/notifications/local-notifications.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { HAS_SWITCHED_ACCOUNT } from "./connect-storage.ts";
import { describeDevice, makeWayFor } from "./device-account-thunks.ts";

/** Goes over to the account of that secret. Rejects when there is no way to it: then everything is as before. */
const finishProfileSwitch =
  (userDeviceSecret: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    NamedTimers.endBursts();
    const answer = await ApiClient.loginWithDeviceIdentifier({
      ...describeDevice(getState()),
      userDeviceSecret,
    });
    LocalStore.setBoolean(HAS_SWITCHED_ACCOUNT, answer.user.reactivated ?? false);
    await dispatch(makeWayFor(answer));
    // From the login page there is nobody to make way.
    await dispatch(appRestart());
  };

/** Whoever has logged out gets back by logging in only. */
const switchToGuestAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  NamedTimers.endBursts();
  const { supportId } = selectCurrentUser(getState());
  const answer = await ApiClient.loginAsGuest(describeDevice(getState()));
  if (supportId) LocalStore.forgetLoginDataForSupportId(supportId);
  await dispatch(makeWayFor(answer));
};

/** The next start opens a guest's account. */
const deleteUserAndSwitchToGuestAccount = (): AppThunk<Promise<void>> => async (dispatch) => {
  await ApiClient.deleteUser();
  await clearApiResponseCache();
  forgetAccount();
  LocalNotifications.cancelAllLocalNotifications();
  await dispatch(appRestart());
};

export const AccountSwitch = { finishProfileSwitch, switchToGuestAccount, deleteUserAndSwitchToGuestAccount };
