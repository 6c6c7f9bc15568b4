import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiUserAvatar } from "../profile-records.ts";

export const avatarsApi = {
  fetchUserAvatars: () =>
    sendRequest("GET", path`v2/user_avatars`, {}, { userAvatars: isList<ApiUserAvatar> }),

  /** Takes one of the avatars that have dropped; the others are gone. */
  chooseAvatar: (userAvatarId: number, avatarId: number) =>
    sendUntilHeard(
      "POST",
      path`v2/user_avatars/${userAvatarId}/choice`,
      {
        avatarId,
      },
      { userAvatar: isRecordOf<ApiUserAvatar> },
    ),

  /** Shows it to everybody. */
  activateAvatar: (userAvatarId: number, origin: string) =>
    sendUntilHeard("POST", path`v2/user_avatars/${userAvatarId}/activate`, { origin }),
};
