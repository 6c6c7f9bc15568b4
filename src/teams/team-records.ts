/** Teams, their members, and invitations to join one. */
import { type ApiImage, chooseImage } from "#core/api/api-images.ts";
import type { DisplayFactor } from "#core/system/system-records.ts";
import { type Complete, pluck } from "#core/utils/app-utils.ts";
import type { MemberRole } from "#profile/profile-records.ts";

export interface TeamRecord {
  id: number;
  name: string;
  levelId: number;
  avatarUrl?: string | null;
  /** What the team's missions have paid out. */
  rewardedCredits: number;
  missionCompletedCount: number;
  missionStartedCount: number;
  daysSinceCreation: number;
  maxMemberCount: number;
  currentMemberCount: number;
  /** The lowest and the highest level among the members. */
  minUserLevelId: number;
  maxUserLevelId: number;
  /** Anyone suitable may join; a closed team must invite. */
  isPublic: boolean;
  /** Suits the player's level. */
  suitable: boolean;
  /** Absent at the highest team level. */
  nextLevel?: { id: number; rewards: { maxMemberCount: number } } | null;
  /** Still missing for the next level, of those that it takes in all. */
  missionPointsNeeded: number;
  missionPointsRequired: number;
  /** Absent when the player is no member. */
  currentMembershipRole?: MemberRole | null;
  description?: string | null;
  medianMaxBet?: number;
  tierKey?: string | null;
  rank?: number | null;
}

export type ApiTeam = Omit<TeamRecord, "avatarUrl"> & ApiImage<"avatar">;

export const mapApiTeam = (team: ApiTeam, factor?: DisplayFactor): Complete<TeamRecord> => ({
  ...pluck(team, [
    "id",
    "name",
    "levelId",
    "rewardedCredits",
    "missionCompletedCount",
    "missionStartedCount",
    "daysSinceCreation",
    "maxMemberCount",
    "currentMemberCount",
    "minUserLevelId",
    "maxUserLevelId",
    "isPublic",
    "suitable",
    "nextLevel",
    "missionPointsNeeded",
    "missionPointsRequired",
    "currentMembershipRole",
    "description",
    "medianMaxBet",
    "tierKey",
    "rank",
  ]),
  avatarUrl: chooseImage(team, "avatar", factor),
});

export interface TeamMemberRecord {
  userId: number;
  daysSinceJoined: number;
  /** Per cent, over the last few missions. */
  activityPercentage: number;
  missionPoints: number;
  role: MemberRole;
  /** From here on, known to this device only: how far a request about this member has come. */
  inviteStatus?: "LOADING" | "INVITED" | "ERROR";
  kickMemberStatus?: "LOADING" | "ERROR";
  leaveMemberStatus?: "LOADING" | "ERROR";
  changeMemberRoleStatus?: "LOADING" | "ERROR";
}

export type ApiTeamMember = Pick<
  TeamMemberRecord,
  "userId" | "daysSinceJoined" | "activityPercentage" | "missionPoints" | "role"
>;

export const mapApiTeamMember = (member: ApiTeamMember): Complete<ApiTeamMember> =>
  pluck(member, ["userId", "daysSinceJoined", "activityPercentage", "missionPoints", "role"]);

export const isTeamFull = ({ currentMemberCount, maxMemberCount }: TeamRecord) =>
  currentMemberCount >= maxMemberCount;

/** What an admin decides about a team. */
export interface TeamChoices {
  name: string;
  /** One of the pictures that the server offers. */
  avatarKey: string;
  isPublic: boolean;
}

/** Why a team can't have the name. */
export type TeamNameError = "name_required" | "name_already_exists" | "name_not_allowed";

/** An invitation that came with a link. */
export interface TeamInviteRecord {
  inviteToken: string;
  userName?: string;
  avatarUrl?: string;
  teamName?: string;
  facebookId?: string;
}

/** The open tab of a player with a team, and of one without. */
export interface TeamTabs {
  member: "mission" | "team" | "league" | "league-ladder-overview";
  noMember: "join" | "create" | "tutorial";
}

export type TeamTabChoice = {
  [Target in keyof TeamTabs]: { target: Target; tab: TeamTabs[Target] };
}[keyof TeamTabs];
