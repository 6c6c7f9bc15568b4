/** A device opens one account. What every login tells of the device, and what another account means for the app. */
import { PageThunks } from "#accounts/terms/page-thunks.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import { LocaleCodes } from "#core/i18n/locale-codes.ts";
import { handOverTo, isKeptForAnother } from "#core/storage/account-values.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { buildLoginProperties } from "#core/system/login-properties.ts";
import { userDeviceSecretReceive } from "#core/system/system-actions.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { LocalNotifications } from "#device/notifications/local-notifications.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import type { DeviceLogin, LoginAnswer } from "./login-api.ts";

export const describeDevice = (state: RootState): DeviceLogin => {
  const { identifier = "", platform = "browser", locale = "" } = selectSystem(state);
  return {
    deviceIdentifier: identifier,
    platform,
    properties: buildLoginProperties(state),
    locale: LocaleCodes.getLanguageCode(locale),
  };
};

/** The way in from the login page: the start goes on with this account, and gives it the device. */
export const passLoginPage =
  ({ userDevice }: LoginAnswer): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(userDeviceSecretReceive({ userDeviceSecret: userDevice.secret }));
    await dispatch(PageThunks.tellAccountOfTerms());
  };

/**
 * The whole app is full of the player who was here until now: for another one it begins anew.
 * Nor shall the phone remind that one of somebody else's bonuses.
 */
export const makeWayFor =
  ({ user }: LoginAnswer): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const playing = selectCurrentUserId(getState());
    const isAnother = playing !== undefined && playing !== user.id;
    if (isAnother || isKeptForAnother(user.supportId)) clearApiResponseCache();
    if (!handOverTo(user.supportId) && !isAnother) return;
    LocalNotifications.cancelAllLocalNotifications();
    await dispatch(appRestart());
  };
