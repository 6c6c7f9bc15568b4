/** Bonuses as the state holds them, for tests and the gallery. */
import { OrderedMap } from "immutable";
import type { RootState } from "#core/store/root-state.ts";
import type { BonusRecord } from "./bonus-records.ts";

/**
 * Replaces all the bonuses in the state instead of adding to them. They are keyed by id, so of two
 * with the same id the later one stays.
 */
export const withBonuses =
  (...bonuses: BonusRecord[]) =>
  (state: RootState) =>
    state.update("bonuses", (slice) =>
      slice.set("entities", OrderedMap(bonuses.map((bonus) => [bonus.id, bonus]))),
    );

/**
 * The credits are the sum of the parts: 100,000 + 70,000 + 50,000 + 40,000 + 25,000 = 285,000.
 * Both maxima cut in: 7 of the 9 days at 10 percent, and 10 of the 12 friends at 5 percent.
 */
export const someDailyBonus: BonusRecord<"daily"> = {
  id: 1,
  type: "daily",
  claimState: "CLAIMABLE",
  credits: 285_000,
  userLevelId: 42,
  levelCredits: 100_000,
  loginStreak: 9,
  maxLoginStreak: 7,
  loginPercent: 10,
  friendPercent: 5,
  loginCredits: 70_000,
  activeFriendsCount: 12,
  maxFriendsCount: 10,
  friendCredits: 50_000,
  vipLevel: "gold",
  vipCredits: 40_000,
  mirnAffiliatedAppsCount: 1,
  mirnCredits: 25_000,
};

const friends = (count: number) => Array.from({ length: count }, (_, index) => ({ userId: index + 1 }));

/**
 * 50,000 for the level and 3 × 5,000 for the active friends make 65,000; the film's 10,000 aren't
 * in it yet.
 */
export const someTimedBonus: BonusRecord<"timed"> = {
  id: 2,
  type: "timed",
  claimState: "CLAIMABLE",
  credits: 65_000,
  baseCredits: 65_000,
  userLevelId: 42,
  levelCredits: 50_000,
  activeFriends: friends(3),
  inactiveFriends: friends(1),
  friendCredits: 5000,
  videoAdCredits: 10_000,
  videoAdWatched: false,
  intervalSeconds: 3600,
  secondsRemaining: 0,
  claimableAtDeviceTime: 0,
};

export const someLevelUp: BonusRecord<"level_up"> = {
  id: 3,
  type: "level_up",
  claimState: "CLAIMABLE",
  credits: 75_000,
  userLevelId: 57,
  levelCredits: 75_000,
  tickets: 6,
};
