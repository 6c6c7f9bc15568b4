import { selectEmailProfileNotificationChannels } from "#accounts/connect/profiles-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { NotificationChannel } from "./notification-channels.ts";

const isSubscribed = (channel: NotificationChannel) => (state: RootState) =>
  selectEmailProfileNotificationChannels(state).includes(channel);

export const EmailChannelSelectors = {
  subscribedMarketing: isSubscribed("marketing"),
  subscribedCommunity: isSubscribed("community"),
};
