/** Bonuses: credits, tickets, experience or avatars that wait for the player to claim them. */
import type { TourGoalRecord } from "#competitions/competition-records.ts";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import { findVipStatus, type VipStatusKey } from "#profile/player-records.ts";
import type { MissionGoalKey, RelegationType } from "#teams/team-contest-records.ts";

/** One that is unclaimable counts down. One that is claimed stays known, for the screen that still shows it. */
export type BonusClaimState = "CLAIMABLE" | "CLAIMING" | "CLAIMED" | "UNCLAIMABLE";

/** Comes again and again, each time after a wait. */
interface Countdown {
  /** As the server told it; `toBonus` gives what is left of it now. */
  secondsRemaining: number;
  /** In milliseconds, on the device's own clock. */
  claimableAtDeviceTime: number;
}

/** What only the bonuses of one type have. */
interface BonusFields {
  daily: {
    userLevelId: number;
    levelCredits: number;
    /** Days in a row. */
    loginStreak: number;
    maxLoginStreak: number;
    /** Of the level's credits: what each day adds, and what each friend does. */
    loginPercent: number;
    friendPercent: number;
    loginCredits: number;
    activeFriendsCount: number;
    maxFriendsCount: number;
    friendCredits: number;
    vipLevel: VipStatusKey;
    vipCredits: number;
    mirnAffiliatedAppsCount: number;
    mirnCredits: number;
  };
  timed: Countdown & {
    /** The whole wait. */
    intervalSeconds: number;
    /** Before a promotion. */
    baseCredits: number;
    userLevelId: number;
    levelCredits: number;
    activeFriends: { userId: number }[];
    /** They count again as soon as they play. */
    inactiveFriends: { userId: number }[];
    /** For each active friend. */
    friendCredits: number;
    videoAdCredits?: number;
    videoAdWatched: boolean;
  };
  shop_timed: Countdown;
  level_up: {
    /** The level reached. */
    userLevelId: number;
    levelCredits: number;
    /** Before a promotion. */
    levelBaseCredits?: number;
    milestoneCredits?: number;
  };
  recipe: { bonusRecipeId: number };
  compensation: unknown;
  in_app_survey: unknown;
  team_mission: {
    missionId: number;
    goalKey: MissionGoalKey;
    missionPoints: number;
    /** Before a promotion. */
    baseCredits?: number;
    teamId: number;
    awardedSecondsAgo: number;
    /** The player's place among those who have worked for it, and the player's part in percent. */
    position: number;
    contributedPercentage: number;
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
  mystery: { mysteryId: number };
  email_profile_connect: unknown;
  google_profile_connect: unknown;
  apple_profile_connect: unknown;
  consent: unknown;
  /** What games have won while the app had lost its server. */
  synchronisation: { wins: { gameId: number; credits: number; wonAt: string }[] };
}

export type BonusType = keyof BonusFields;

/** A thank-you for signing in. */
export type ConnectBonusType = Extract<BonusType, `${string}_profile_connect`>;

/** A bonus of one type: `BonusRecord<"timed">`; or of any: `BonusRecord`, told apart by its `type`. */
export type BonusRecord<Type extends BonusType = BonusType> = {
  [Each in Type]: {
    id: number;
    type: Each;
    claimState: BonusClaimState;
    credits: number;
    levelXp?: number;
    tickets?: number;
    /** The avatar waits in the player's profile. */
    avatarDropId?: number;
    /** A date. The server tells it when the player tries to claim the bonus again. */
    claimedAt?: string;
    /** The player has tried in vain, and may leave a screen that otherwise stays until the claim. */
    hasClaimFailed?: boolean;
  } & BonusFields[Each];
}[Type];

/**
 * The bonus as it stands now, some time after it was stored: so much of its wait is over.
 * Screens that show the wait begin with that, before its countdown ticks.
 */
export function toBonus<Bonus extends BonusRecord | undefined>(bonus: Bonus): Bonus {
  if (!bonus || !("claimableAtDeviceTime" in bonus)) return bonus;
  const secondsRemaining = Math.ceil((bonus.claimableAtDeviceTime - Date.now()) / 1000);
  return { ...bonus, secondsRemaining: Math.max(0, secondsRemaining) };
}

/** What all need to know of a bonus who hear that something has become of it. */
export interface BonusNotice {
  bonusId: number;
  bonusType: BonusType;
  /** What it was for. */
  bonusRecipeId?: number;
  mysteryId?: number;
}

export const noticeOf = (bonus: BonusRecord): BonusNotice => ({
  bonusId: bonus.id,
  bonusType: bonus.type,
  bonusRecipeId: bonus.type === "recipe" ? bonus.bonusRecipeId : undefined,
  mysteryId: bonus.type === "mystery" ? bonus.mysteryId : undefined,
});

export const bonusHasAvatar = (bonus: BonusRecord | undefined) => Boolean(bonus?.avatarDropId);

type FriendLists = "activeFriends" | "inactiveFriends" | "pokersAsFriends";

/** A bonus as the server sends it: only those that wait for the player. */
export type ApiBonus<Type extends BonusType = BonusType> = {
  [Each in Type]: Omit<BonusRecord<Each>, "claimState" | "hasClaimFailed" | keyof Countdown | FriendLists> &
    Partial<Pick<BonusRecord<Each>, FriendLists & keyof BonusRecord<Each>>> & {
      /** A date; with those that count down. */
      claimableAt?: string;
      /** What lies under the popup that offers it. */
      footerType?: PopupFooterType;
    };
}[Type];

/** A type that a newer server has come up with is kept like the others; no screen asks for it. */
export function mapApiBonus({ footerType: _, ...bonus }: ApiBonus): BonusRecord {
  const claimState = bonus.claimedAt ? "CLAIMED" : "CLAIMABLE";
  switch (bonus.type) {
    case "daily":
      return { ...bonus, claimState, vipLevel: findVipStatus(bonus.vipLevel) ?? "none" };
    case "timed": {
      const { activeFriends = [], inactiveFriends = [] } = bonus;
      return { ...bonus, ...countDown(bonus.claimableAt), activeFriends, inactiveFriends };
    }
    case "shop_timed":
      return { ...bonus, ...countDown(bonus.claimableAt) };
    case "reactivation":
      return { ...bonus, claimState, pokersAsFriends: bonus.pokersAsFriends ?? [] };
    default:
      return { ...bonus, claimState };
  }
}

function countDown(claimableAt?: string): Countdown & { claimState: BonusClaimState } {
  const secondsRemaining = claimableAt ? Math.max(0, calculateSecondsUntil(claimableAt)) : 0;
  return {
    claimState: secondsRemaining > 0 ? "UNCLAIMABLE" : "CLAIMABLE",
    secondsRemaining,
    claimableAtDeviceTime: Date.now() + secondsRemaining * 1000,
  };
}
