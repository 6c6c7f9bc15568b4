/** Bonuses: credits, tickets, experience or avatars that wait for the player to claim them. */
import type { TourGoalRecord } from "#core/data/competition-records.ts";
import type { VipStatusKey } from "#core/data/player-records.ts";
import type { MissionGoalKey, RelegationType } from "#core/data/team-records.ts";

export type BonusClaimState = "CLAIMABLE" | "CLAIMING" | "CLAIMED" | "UNCLAIMABLE";

/** What a bonus has besides its credits, by type. */
interface BonusFields {
  daily: {
    userLevelId: number;
    levelCredits: number;
    /** Days in a row. */
    loginStreak: number;
    maxLoginStreak: number;
    loginCredits: number;
    activeFriendsCount: number;
    maxFriendsCount: number;
    friendCredits: number;
    vipLevel: VipStatusKey;
    vipCredits: number;
    mirnAffiliatedAppsCount: number;
    mirnCredits: number;
  };
  timed: {
    secondsRemaining: number;
    intervalSeconds: number;
    /** Before a promotion. */
    baseCredits: number;
    activeFriends: { userId: number }[];
    inactiveFriends: { userId: number }[];
    videoAdCredits?: number;
    videoAdWatched: boolean;
  };
  shop_timed: { secondsRemaining: number };
  level_up: {
    /** The level reached. */
    userLevelId: number;
    levelCredits: number;
    /** Before a promotion. */
    levelBaseCredits?: number;
    milestoneCredits?: number;
    tickets?: number;
    avatarDropId?: number;
  };
  recipe: { bonusRecipeId: number; levelXp?: number; tickets?: number; avatarDropId?: number };
  compensation: { levelXp?: number; tickets?: number };
  in_app_survey: { levelXp?: number; tickets?: number };
  team_mission: {
    missionId: number;
    goalKey: MissionGoalKey;
    missionPoints: number;
    /** Before a promotion. */
    baseCredits?: number;
    teamId: number;
  };
  team_league: {
    divisionId: number;
    rank: number;
    currentTierKey: string;
    nextTierKey?: string;
    relegationType: RelegationType;
    lucky?: boolean;
    seasonName: string;
    seasonStartTime: string;
    seasonEndTime: string;
    teamName: string;
  };
  slot_tour: {
    slotTourId: number;
    goals: TourGoalRecord[];
    /** The tour ended with all its goals reached. */
    completed: boolean;
    currentTicketsLimit?: number;
  };
  arcade_room: {
    arcadeRoomId: number;
    arcadeRoomUserSubmissionId: number;
    gameId: number;
    arcadePoints: number;
    rank: number;
    submissionCount: number;
  };
  newcomer_lottery: {
    /** The chance of each spin, from 0 to 1. */
    spinProbability: number;
    /** In multiples of the highest bet. */
    maxbetCutoff: number;
    levelCutoff: number;
  };
  reactivation: { pokersAsFriends: { userId: number }[] };
  welcome: unknown;
  vip: unknown;
  mystery: unknown;
  email_profile_connect: unknown;
  google_profile_connect: unknown;
  apple_profile_connect: unknown;
  consent: unknown;
  synchronisation: unknown;
}

export type BonusType = keyof BonusFields;

/** A bonus of one type: `BonusRecord<"timed">`; or of any: `BonusRecord`, told apart by its `type`. */
export type BonusRecord<Type extends BonusType = BonusType> = {
  [Each in Type]: {
    id: number;
    type: Each;
    claimState: BonusClaimState;
    credits: number;
  } & BonusFields[Each];
}[Type];
