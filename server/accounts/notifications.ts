/** What the players want to hear of while they are away. */
import type { notificationsApi } from "#device/notifications/notifications-api.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";

/**
 * Stores which channels a player wants to be notified on, for an e-mail profile or for the device.
 * Both requests replace the whole list with the one in the body, so a channel that is left out is
 * gone.
 */
export const notificationOperations: Operations = {
  "PUT v2/profiles/:profileId/notification_channels"({ player, params, body }) {
    const profile = player.profiles.find(({ id }) => id === Number(params.profileId));
    // Covers an id that the player doesn't have as well as a profile of another type.
    if (profile?.type !== "email") refuse(404);
    profile.notificationChannels = (body.channels as unknown[]).map(String);
  },

  "PUT v2/user_device/notification_channels"({
    player: { userDevice },
    body,
  }): AnswerOf<typeof notificationsApi.setPushNotifications> {
    if (body.userDeviceSecret !== userDevice.secret) refuse(403);
    userDevice.notificationChannels = (body.channels as unknown[]).map(String);
    return { userDevice: { notificationChannels: userDevice.notificationChannels } };
  },
};
