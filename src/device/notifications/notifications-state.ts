/*
 * Holds two sets of channels, one for reminders that the device plans and one for messages of the
 * server, with the selectors that read them and the reducer that changes them. Thunks dispatch the
 * actions, the reducer puts a new set in place, and the reminder plan asks the selectors what is
 * wanted. Stored lists and the server's answers replace a whole set, while the player's choices
 * add or remove one channel.
 */
import { Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import type { LocalChannel, NotificationChannel } from "./notification-channels.ts";
import {
  notificationsLocalRestore,
  notificationsLocalSubscribe,
  notificationsLocalUnsubscribe,
  notificationsPermissionDenied,
  notificationsPermissionRemoved,
  notificationsPushSubscribe,
  notificationsPushUnsubscribe,
  notificationsPushUpdateOnServerError,
  notificationsPushUpdateOnServerSuccess,
} from "./notifications-actions.ts";

/** What the player wants to be told of while the app is closed, by channel. */
const initialState = Map<{
  /** Reminders that the device plans itself. */
  local: { subscriptions: Set<string> };
  /**
   * Messages that the server sends. Its record of the device can overwrite this set.
   */
  push: { subscriptions: Set<string> };
}>({
  local: { subscriptions: Set() },
  push: { subscriptions: Set() },
});

export const selectLocalSubscriptions = (state: RootState) =>
  state.get("notifications").get("local").subscriptions;
/**
 * Hands out the set itself and not a copy. `tellServer` compares it by identity to see whether it
 * was changed during a request.
 */
export const selectPushSubscriptions = (state: RootState) =>
  state.get("notifications").get("push").subscriptions;

const hasLocal = (channel: LocalChannel) => (state: RootState) =>
  selectLocalSubscriptions(state).has(channel);
const hasPush = (channel: NotificationChannel) => (state: RootState) =>
  selectPushSubscriptions(state).has(channel);

export const LocalSubscriptionSelectors = {
  subscribedDaily: hasLocal("dailyBonus"),
  subscribedTimed: hasLocal("timedBonus"),
  subscribedUserUnblock: hasLocal("userUnblock"),
  /** The end of a block apart, which few wait for. */
  subscribedAll: (state: RootState) =>
    selectLocalSubscriptions(state).isSuperset(["dailyBonus", "timedBonus"]),
};

export const PushSubscriptionSelectors = {
  subscribedMarketing: hasPush("marketing"),
  subscribedCommunity: hasPush("community"),
  // `isSuperset` asks for both channels and doesn't mind further names, which the server's list
  // may contain.
  subscribedAll: (state: RootState) => selectPushSubscriptions(state).isSuperset(["marketing", "community"]),
};

/** The player wants to hear of something at least. */
export const notificationsActivated = (state: RootState) =>
  [
    LocalSubscriptionSelectors.subscribedDaily,
    LocalSubscriptionSelectors.subscribedTimed,
    ...Object.values(PushSubscriptionSelectors),
  ].some((isSubscribed) => isSubscribed(state));

export const notificationsReducer = immutableReducer(initialState, (on) => {
  on(notificationsLocalRestore, (state, { subscriptions }) =>
    state.set("local", { subscriptions: Set(subscriptions) }),
  );
  // Adding a channel that is there already leaves the set as it is, so subscribing twice does no
  // harm.
  on(notificationsLocalSubscribe, (state, { channel }) =>
    state.update("local", ({ subscriptions }) => ({ subscriptions: subscriptions.add(channel) })),
  );
  on(notificationsLocalUnsubscribe, (state, { channel }) =>
    state.update("local", ({ subscriptions }) => ({ subscriptions: subscriptions.remove(channel) })),
  );

  on(notificationsPushSubscribe, (state, { channel }) =>
    state.update("push", ({ subscriptions }) => ({ subscriptions: subscriptions.add(channel) })),
  );
  on(notificationsPushUnsubscribe, (state, { channel }) =>
    state.update("push", ({ subscriptions }) => ({ subscriptions: subscriptions.remove(channel) })),
  );
  // The server's record counts, whether it comes as the answer to an update or with the user's
  // data.
  on([notificationsPushUpdateOnServerSuccess, currentUserReceive], (state, { userDevice }) => {
    const { notificationChannels: channels } = userDevice;
    // Only a missing list keeps the state. An empty one is truthy and so clears the set.
    return channels ? state.set("push", { subscriptions: Set(channels) }) : state;
  });
  on(notificationsPushUpdateOnServerError, (state, { channels }) =>
    state.set("push", { subscriptions: Set(channels) }),
  );

  // Both sets are emptied at once. Whoever still needs the old push channels, as
  // `endSubscriptions` does for the server, must read them before dispatching.
  on([notificationsPermissionDenied, notificationsPermissionRemoved], () => initialState);
});
