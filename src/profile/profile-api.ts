import { path, sendRequest } from "#core/api/request.ts";
import type { ApiLevel } from "#core/data/level-records.ts";
import type { ApiPlayerProfile } from "#core/data/profile-records.ts";

export const profileApi = {
  fetchLevel: () => sendRequest<ApiLevel>("GET", path`v2/level`),

  fetchPlayerProfile: (userId: number) =>
    sendRequest<ApiPlayerProfile>("GET", path`v2/player_profiles/${userId}`),
};
