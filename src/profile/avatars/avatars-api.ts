import { path, sendRequest } from "#core/api/request.ts";
import type { ApiUserAvatar } from "#core/data/profile-records.ts";

export const avatarsApi = {
  fetchUserAvatars: () => sendRequest<{ userAvatars: ApiUserAvatar[] }>("GET", path`v2/user_avatars`),

  /** Takes one of the avatars that have dropped; the others are gone. */
  chooseAvatar: (userAvatarId: number, avatarId: number) =>
    sendRequest<{ userAvatar: ApiUserAvatar }>("POST", path`v2/user_avatars/${userAvatarId}/choice`, {
      avatarId,
    }),

  /** Shows it to everybody. */
  activateAvatar: (userAvatarId: number, origin: string) =>
    sendRequest("POST", path`v2/user_avatars/${userAvatarId}/activate`, { origin }),
};
