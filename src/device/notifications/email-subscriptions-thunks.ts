/** E-mails that the player can have or do without, by channel. The server hears of a burst of changes once. */
import { startVerification } from "#accounts/connect/email-connect-thunks.ts";
import {
  notificationsEmailSubscribe,
  notificationsEmailUnsubscribe,
  notificationsEmailUpdateOnServerError,
} from "#accounts/connect/profiles-actions.ts";
import {
  hasEmailProfile,
  selectEmailProfileId,
  selectEmailProfileNotificationChannels,
} from "#accounts/connect/profiles-state.ts";
import { hearOfProfile } from "#accounts/connect/profiles-thunks.ts";
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { SUBSCRIPTION_SERVER_UPDATE_DELAY_MS } from "#core/constants.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { NotificationChannel } from "./notification-channels.ts";

/** Without an address there is nowhere to write to: the player is asked for one. */
const toggleSubscription =
  (channel: NotificationChannel): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!hasEmailProfile(getState()))
      return dispatch(startVerification(false, false, wayTo("overlay", "preferences")));
    const before = selectEmailProfileNotificationChannels(getState());
    const toggle = before.includes(channel) ? notificationsEmailUnsubscribe : notificationsEmailSubscribe;
    dispatch(toggle({ channel }));
    NamedTimers.postponeTimer(
      "NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER",
      SUBSCRIPTION_SERVER_UPDATE_DELAY_MS,
      before,
    );
  };

const subscribeAll = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!hasEmailProfile(getState())) return dispatch(startVerification(false, false));
  for (const channel of ["marketing", "community"] as const)
    if (!selectEmailProfileNotificationChannels(getState()).includes(channel))
      await dispatch(toggleSubscription(channel));
};

const updateOnServer =
  (before: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const channels = selectEmailProfileNotificationChannels(getState());
    const profileId = selectEmailProfileId(getState());
    if (profileId === undefined || `${channels}` === `${before}`) return;
    try {
      await ApiClient.setProfileNotifications(profileId, channels);
      hearOfProfile();
    } catch {
      dispatch(notificationsEmailUpdateOnServerError({ channels: [...before] }));
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

export const EmailSubscriptions = { toggleSubscription, subscribeAll, updateOnServer };
