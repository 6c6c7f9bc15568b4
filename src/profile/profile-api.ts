import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { inPortions } from "#core/utils/app-utils.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiLevel } from "./level-records.ts";
import type { ApiPlayerProfile, ApiUserProfile } from "./profile-records.ts";

/** The ids stand in the address, and gateways take no long one. */
const PROFILES_AT_ONCE = 200;

const fetchPortion = (userIds: readonly number[]) =>
  sendRequest(
    "GET",
    path`v2/user_profiles`,
    { userIds: userIds.join() },
    { userProfiles: isList<ApiUserProfile> },
  );

export const profileApi = {
  fetchLevel: () =>
    sendRequest<ApiLevel>("GET", path`v2/level`, {}, { level: isRecordOf, experience: isRecordOf }),

  /** Names and faces of those players whom the server knows. */
  async fetchUserProfiles(userIds: readonly number[]) {
    const answers = await Promise.all(inPortions(userIds, PROFILES_AT_ONCE).map(fetchPortion));
    return { userProfiles: answers.flatMap(({ userProfiles }) => userProfiles) };
  },

  /** All that the profile screen shows of a player. */
  fetchPlayerProfile: (userId: number) =>
    sendRequest<ApiPlayerProfile>(
      "GET",
      path`v2/player_profiles/${userId}`,
      {},
      { userProfile: isRecordOf, biggestWins: isList },
    ),

  updatePublicVipLevel: (publicVipLevel: boolean) =>
    sendUntilHeard("PUT", path`v2/user/public_vip_level`, { publicVipLevel }),

  updateName: (name: string) => sendUntilHeard("PUT", path`v2/user/name`, { name }),
};
