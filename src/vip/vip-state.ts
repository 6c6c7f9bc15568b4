import { Map } from "immutable";
import type { VipStatusKey } from "#core/data/player-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";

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
  /** The level ends then, unless the player buys something. */
  nextDowngradeAt: string;
  /** Negative once the warnings have begun. */
  secondsRemainingUntilDowngradeWarning?: number;
  nextBonusCredits: number;
  nextBonusAvailableAt?: string;
}

const initialState = Map<{
  levels: Map<VipStatusKey, VipLevelRecord>;
  status: VipStatusRecord | undefined;
  /** When the player last closed each reminder, in milliseconds. */
  downgradeWarningPopupShownAt: number | undefined;
  downgradeWarningTooltipShownAt: number | undefined;
  downgradePopupShownAt: number | undefined;
  isAboutToExpire: boolean;
}>({
  levels: Map(),
  status: undefined,
  downgradeWarningPopupShownAt: undefined,
  downgradeWarningTooltipShownAt: undefined,
  downgradePopupShownAt: undefined,
  isAboutToExpire: false,
});

export const selectCurrentStatus = (state: RootState): VipStatusKey => {
  const vip = state.get("vip");
  const lowestLevel = vip.get("levels").minBy(({ priority }) => priority);
  return vip.get("status")?.vipLevelKey ?? lowestLevel?.key ?? "none";
};

export const vipReducer = immutableReducer(initialState);
