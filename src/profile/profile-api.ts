import { path, sendRequest } from "#core/api/request.ts";
import type { ApiLevel } from "#core/data/level-records.ts";
import type { ApiPlayerProfile, ApiUserProfile } from "#core/data/profile-records.ts";

export const profileApi = {
  fetchLevel: () => sendRequest<ApiLevel>("GET", path`v2/level`),

  /** Names and faces of those players whom the server knows. */
  fetchUserProfiles: (userIds: readonly number[]) =>
    sendRequest<{ userProfiles: ApiUserProfile[] }>("GET", path`v2/user_profiles`, {
      userIds: userIds.join(),
    }),

  /** All that the profile screen shows of a player. */
  fetchPlayerProfile: (userId: number) =>
    sendRequest<ApiPlayerProfile>("GET", path`v2/player_profiles/${userId}`),

  updatePublicVipLevel: (publicVipLevel: boolean) =>
    sendRequest("PUT", path`v2/user/public_vip_level`, { publicVipLevel }),

  updateName: (name: string) => sendRequest("PUT", path`v2/user/name`, { name }),
};
