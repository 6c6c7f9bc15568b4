import { path } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { UserDeviceRecord } from "#profile/player-records.ts";

export const notificationsApi = {
  /** What the player wants to hear of by e-mail. */
  setProfileNotifications: (emailProfileId: number, channels: readonly string[]) =>
    sendUntilHeard("PUT", path`v2/profiles/${emailProfileId}/notification_channels`, { channels }),
  /** What the player wants this device to show. */
  setPushNotifications: (userDeviceSecret: string, channels: readonly string[]) =>
    sendUntilHeard(
      "PUT",
      path`v2/user_device/notification_channels`,
      {
        userDeviceSecret,
        channels,
      },
      { userDevice: isRecordOf<UserDeviceRecord> },
    ),
};
