/** Teams as the server tells of them, for tests and the gallery. */
import type { MemberRole } from "#core/data/profile-records.ts";
import type { ApiTeam, ApiTeamMember } from "./team-records.ts";

export const teamOf = (id: number, more: Partial<ApiTeam> = {}): ApiTeam => ({
  ...{ id, name: `Team ${id}`, levelId: 3, rewardedCredits: 0, missionCompletedCount: 4 },
  ...{ missionStartedCount: 5, daysSinceCreation: 40, maxMemberCount: 20, currentMemberCount: 3 },
  ...{ minUserLevelId: 10, maxUserLevelId: 90, isPublic: true, suitable: true },
  ...{ missionPointsNeeded: 400, missionPointsRequired: 1000 },
  ...more,
});

export const memberOf = (userId: number, role: MemberRole = "member"): ApiTeamMember => ({
  ...{ userId, role, daysSinceJoined: 2, activityPercentage: 50, missionPoints: 10 },
});
