/*
 * Reads from the player's e-mail profile which channels are switched on. With "marketing" alone,
 * subscribedAllPossible is false until "community" joins it; without a profile it is true.
 */
import { hasEmailProfile, selectEmailProfileNotificationChannels } from "#accounts/connect/profiles-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { NotificationChannel } from "./notification-channels.ts";

/**
 * Takes the channel first, so that each result is a plain selector of the state.
 */
const isSubscribed = (channel: NotificationChannel) => (state: RootState) =>
  selectEmailProfileNotificationChannels(state).includes(channel);

const subscribedMarketing = isSubscribed("marketing");
const subscribedCommunity = isSubscribed("community");

export const EmailChannelSelectors = {
  subscribedMarketing,
  subscribedCommunity,
  /** Without an address there is nothing to subscribe to. */
  subscribedAllPossible: (state: RootState) =>
    !hasEmailProfile(state) || (subscribedMarketing(state) && subscribedCommunity(state)),
};
