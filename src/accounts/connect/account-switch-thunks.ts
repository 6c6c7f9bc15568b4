/** The ways from one account to another. The app begins anew with each, so that nothing of the first one stays. */
import { ApiClient } from "#core/api/api-client.ts";
import { isServerOut } from "#core/api/request.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import { askUntilHeard, findOut } from "#core/api/send-until-heard.ts";
import { t } from "#core/i18n/i18n.ts";
import { forgetAccount } from "#core/storage/account-values.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { LocalNotifications } from "#device/notifications/local-notifications.ts";
import { selectCurrentUser, selectCurrentUserId } from "#profile/current-user-state.ts";
import { showMessageDialog } from "#ui-kit/dialogs/dialogs.ts";
import { HAS_SWITCHED_ACCOUNT } from "./connect-storage.ts";
import { describeDevice, makeWayFor } from "./device-account-thunks.ts";
import type { LoginAnswer } from "./login-api.ts";
import { LoginFlow } from "./login-flow.ts";
import { WayBack } from "./way-back.ts";

/**
 * Waits for the answer to what takes the account from this device. Without one the server may have done it all the same:
 * then this one's player would play on with an account that is theirs no more. So the device's account is asked for.
 * Rejects only when everything is as before.
 */
const changeHands =
  <Answer>(request: Promise<Answer>): AppThunk<Promise<Answer | LoginAnswer>> =>
  async (dispatch, getState) => {
    try {
      return await request;
    } catch (error) {
      if (!isServerOut(error)) throw error;
      const ask = () => dispatch(LoginFlow.tryLogin());
      const answer = await findOut(
        error,
        askUntilHeard(ask).catch(() => undefined),
      );
      if (!answer) return dispatch(beginAnew());
      if (answer.user.id === selectCurrentUserId(getState())) throw error;
      return answer;
    }
  };

/** The player hears what has happened. The next start goes where the server says. */
const beginAnew = (): AppThunk<Promise<never>> => async (dispatch) => {
  await showMessageDialog(t("popups.gameConnectionError.title"), t("popups.gameConnectionError.description"));
  return dispatch(appRestart());
};

/** Goes over to the account of that secret. Rejects when there is no way to it: then everything is as before. */
const finishProfileSwitch =
  (userDeviceSecret: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    NamedTimers.endBursts();
    const login = { ...describeDevice(getState()), userDeviceSecret };
    const answer = await dispatch(changeHands(ApiClient.loginWithDeviceIdentifier(login)));
    LocalStore.setBoolean(HAS_SWITCHED_ACCOUNT, answer.user.reactivated ?? false);
    WayBack.open();
    await dispatch(makeWayFor(answer));
    // From the login page there is nobody to make way.
    await dispatch(appRestart());
  };

/** Whoever has logged out gets back by logging in only, also when no answer tells the app of it. */
const switchToGuestAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  NamedTimers.endBursts();
  const { supportId } = selectCurrentUser(getState());
  if (supportId) LocalStore.forgetLoginDataForSupportId(supportId);
  const answer = await dispatch(changeHands(ApiClient.loginAsGuest(describeDevice(getState()))));
  await dispatch(makeWayFor(answer));
};

/** The next start opens a guest's account. */
const deleteUserAndSwitchToGuestAccount = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(changeHands(ApiClient.deleteUser()));
  clearApiResponseCache();
  forgetAccount();
  LocalNotifications.cancelAllLocalNotifications();
  await dispatch(appRestart());
};

export const AccountSwitch = { finishProfileSwitch, switchToGuestAccount, deleteUserAndSwitchToGuestAccount };
