import { path, sendRequest } from "#core/api/request.ts";

export const notificationsApi = {
  /** What the player wants to hear of by e-mail. */
  setProfileNotifications: (emailProfileId: number, channels: readonly string[]) =>
    sendRequest("PUT", path`v2/profiles/${emailProfileId}/notification_channels`, { channels }),
};
