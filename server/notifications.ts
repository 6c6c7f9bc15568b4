/** What the players want to hear of while they are away. */
import { type Operations, refuse } from "./operation.ts";

export const notificationOperations: Operations = {
  "PUT v2/profiles/:profileId/notification_channels"({ player, params, body }) {
    const profile = player.profiles.find(({ id }) => id === Number(params.profileId));
    if (profile?.type !== "email") refuse(404);
    profile.notificationChannels = (body.channels as unknown[]).map(String);
  },
};
