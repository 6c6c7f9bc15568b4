import type { VipStatusKey } from "#profile/player-records.ts";

export interface VipLevelRecord {
  key: VipStatusKey;
  /** The lowest one stands for no VIP level. */
  priority: number;
  /** VIP points to collect in this level for the next one. */
  points: number;
  freeGames: boolean;
  /** Of last month's purchases. */
  cashBackPercent: number;
  timedBonusIntervalMinutes: number;
  timedBonusMaxFriends: number;
  dailyBonusFactor?: number;
}

export interface VipStatusRecord {
  vipLevelKey: VipStatusKey;
  points: number;
  /** VIP points that are still missing for the next level. */
  pointsNeeded?: number;
  nextVipLevelKey?: VipStatusKey;
  /** The level ends then, unless the player buys something. Who isn't a VIP has nothing to lose. */
  nextDowngradeAt?: string | null;
  /** Negative once the warnings have begun. */
  secondsRemainingUntilDowngradeWarning?: number;
  nextBonusCredits: number;
  nextBonusAvailableAt?: string | null;
}
