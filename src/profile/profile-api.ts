import { path, sendRequest } from "#core/api/request.ts";
import type { ApiLevel } from "#core/data/level-records.ts";
import type { ApiPlayerProfile, ApiUserProfile } from "#core/data/profile-records.ts";

export const profileApi = {
  fetchLevel: () => sendRequest<ApiLevel>("GET", path`v2/level`),

  /** Name and face of a player. */
  fetchUserProfile: (userId: number) =>
    sendRequest<{ userProfile: ApiUserProfile }>("GET", path`v2/user_profiles/${userId}`),

  /** All that the profile screen shows of a player. */
  fetchPlayerProfile: (userId: number) =>
    sendRequest<ApiPlayerProfile>("GET", path`v2/player_profiles/${userId}`),

  updatePublicVipLevel: (publicVipLevel: boolean) =>
    sendRequest("PUT", path`v2/user/public_vip_level`, { publicVipLevel }),

  updateName: (name: string) => sendRequest("PUT", path`v2/user/name`, { name }),
};
