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
import { fetchMissingProfiles, hearOfProfile } from "#accounts/connect/profiles-thunks.ts";
import { type InboundTask, wayTo } from "#chrome/inbound/inbound-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { SUBSCRIPTION_SERVER_UPDATE_DELAY_MS } from "#core/constants.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { NotificationChannel } from "./notification-channels.ts";

/**
 * Gives whether there is an address to write to. A player who has none is asked for one; whether there is one may only
 * become known now.
 */
const findAddress =
  (wayBack?: InboundTask): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      await dispatch(fetchMissingProfiles());
    } catch {
      // As long as the profiles are unknown, an address may exist, so the player gets an error
      // instead of a request for one.
      dispatch(UiActions.showPopup("unexpected-error"));
      return false;
    }
    if (hasEmailProfile(getState())) return true;
    await dispatch(startVerification(false, false, wayBack));
    // This holds whatever comes of the verification, so the caller changes no channel this time.
    return false;
  };

const setSubscription =
  (channel: NotificationChannel, isWanted: boolean): AppThunk =>
  (dispatch, getState) => {
    // Has to be read before the change below, as a failed save goes back to it.
    const before = selectEmailProfileNotificationChannels(getState());
    // A channel that is already as wanted starts no timer and causes no request.
    if (before.includes(channel) === isWanted) return;
    dispatch((isWanted ? notificationsEmailSubscribe : notificationsEmailUnsubscribe)({ channel }));
    // Each change puts off the same timer. Of a burst, the first call's thunk has to be the one
    // that runs, because its `before` is the state from before the whole burst.
    NamedTimers.postponeTimer(
      "NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER",
      SUBSCRIPTION_SERVER_UPDATE_DELAY_MS,
      updateOnServer(before),
    );
  };

/** From how the player sees it. */
const toggleSubscription =
  (channel: NotificationChannel): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Has to be settled before the profiles are fetched. A player who sees "marketing" off wants
    // it on; if the fetch then shows that it was on already, setSubscription leaves it so instead
    // of switching it off.
    const isWanted = !selectEmailProfileNotificationChannels(getState()).includes(channel);
    // With a known address nothing is awaited, so the change is in the store as soon as dispatch
    // returns, and a second toggle right after it builds on it.
    if (hasEmailProfile(getState()) || (await dispatch(findAddress(wayTo("overlay", "preferences")))))
      dispatch(setSubscription(channel, isWanted));
  };

const subscribeAll = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!(await dispatch(findAddress()))) return;
  // Both changes share one timer, so the server gets them in one request.
  for (const channel of ["marketing", "community"] as const) dispatch(setSubscription(channel, true));
};

const updateOnServer =
  (before: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const channels = selectEmailProfileNotificationChannels(getState());
    const profileId = selectEmailProfileId(getState());
    // Compared as text, order included. When "community,marketing" loses "marketing" and gets it
    // back at the end, the text is the same again and nothing is sent.
    if (profileId === undefined || `${channels}` === `${before}`) return;
    try {
      await ApiClient.setProfileNotifications(profileId, channels);
      hearOfProfile();
    } catch {
      // If the player has chosen again during this save, the newer save carries this choice too,
      // so nothing is undone yet. It takes over this `before`, since its own holds a change that
      // the server never accepted.
      if (NamedTimers.leaveToNewer("NOTIFICATIONS_EMAIL_UPDATE_ON_SERVER", updateOnServer(before))) return;
      dispatch(notificationsEmailUpdateOnServerError({ channels: [...before] }));
      dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

export const EmailSubscriptions = { toggleSubscription, subscribeAll, updateOnServer };
