/** The VIP club: what each level gives, and where a player stands. */
import { VIP_DAYS_UNTIL_DOWNGRADE_WARNING } from "#core/constants.ts";
import type { VipStatusKey } from "#profile/player-records.ts";
import type { vipApi } from "#vip/vip-api.ts";
import type { VipLevelRecord, VipStatusRecord } from "#vip/vip-records.ts";
import type { AnswerOf, Operations } from "../operation.ts";
import type { Player } from "../people/players.ts";

const DAY_MS = 24 * 3_600_000;
const TERM_MS = 30 * DAY_MS;
const WARNING_MS = VIP_DAYS_UNTIL_DOWNGRADE_WARNING * DAY_MS;

/** For each level that a VIP reaches by playing. Only a purchase makes a player a VIP. */
const POINTS_FOR_PLAYING = 5;

const level = (
  key: VipStatusKey,
  points: number,
  cashBackPercent: number,
  timedBonusIntervalMinutes: number,
  timedBonusMaxFriends: number,
  dailyBonusFactor: number,
): Omit<VipLevelRecord, "priority"> => ({
  key,
  points,
  freeGames: dailyBonusFactor >= 0.4,
  cashBackPercent,
  timedBonusIntervalMinutes,
  timedBonusMaxFriends,
  dailyBonusFactor,
});

/** A purchase of any size makes a VIP, and all its points count there. */
const FIRST_POINT = 1;

/** From the lowest to the highest. "Bonus every 2 ½ hours!" reads well only from more than one hour on. */
const levels: VipLevelRecord[] = [
  level("none", 0, 0, 180, 5, 0),
  level("bronze", 100, 5, 150, 8, 0.1),
  level("silver", 250, 10, 150, 10, 0.2),
  level("gold", 500, 15, 120, 15, 0.4),
  level("platinum", 1000, 20, 120, 20, 0.6),
  level("ruby", 2500, 25, 120, 25, 0.8),
  level("diamond", 5000, 30, 90, 30, 1),
  level("black", 0, 40, 90, 50, 2),
].map((each, priority) => ({ ...each, priority }));

/** What the player's VIP status gives. Whoever has bought nothing in a whole term has fallen by one level. */
export function vipLevelOf(player: Player): VipLevelRecord {
  const { user, vip } = player;
  const place = levels.findIndex(({ key }) => key === user.vipLevelKey);
  const level = levels[place] ?? (levels[0] as VipLevelRecord);
  const lower = levels[place - 1];
  if (!lower || Date.now() < vip.endingAt) return level;
  user.vipLevelKey = lower.key;
  vip.endingAt += TERM_MS;
  // One purchase brings the player back.
  vip.points = Math.max(0, lower.points - 1);
  return vipLevelOf(player);
}

function gainVipPoints(player: Player, points: number) {
  const { user, vip } = player;
  vip.points += points;
  for (;;) {
    const { points: needed, priority } = vipLevelOf(player);
    const next = levels[priority + 1];
    if (!next || vip.points < Math.max(FIRST_POINT, needed)) return;
    vip.points -= needed;
    vip.endingAt = Date.now() + TERM_MS;
    user.vipLevelKey = next.key;
  }
}

/** What is bought brings the player nearer to the next status, and keeps the one that is reached. */
export function rewardPurchase(player: Player, vipPoints: number, credits: number) {
  gainVipPoints(player, vipPoints);
  player.vip.endingAt = Date.now() + TERM_MS;
  player.vip.creditsBought += credits;
}

/** False for a player who isn't a VIP. */
export function rewardPlaying(player: Player) {
  const isVip = vipLevelOf(player).priority > 0;
  if (isVip) gainVipPoints(player, POINTS_FOR_PLAYING);
  return isVip;
}

const monthlyBonusOf = (player: Player) =>
  Math.round((player.vip.creditsBought * vipLevelOf(player).cashBackPercent) / 100);

/** With the first visit of a month: what the purchases of the last one bring. */
export function takeMonthlyBonus(player: Player) {
  const { vip } = player;
  const month = new Date().getMonth();
  if (vip.month === month) return 0;
  const credits = monthlyBonusOf(player);
  Object.assign(vip, { month, creditsBought: 0 });
  return credits;
}

const inNextMonth = () => {
  const today = new Date();
  return new Date(today.getFullYear(), today.getMonth() + 1).toISOString();
};

function statusOf(player: Player): VipStatusRecord {
  const { key, points, priority } = vipLevelOf(player);
  const { vip } = player;
  const nextBonusCredits = monthlyBonusOf(player);
  return {
    vipLevelKey: key,
    points: vip.points,
    pointsNeeded: Math.max(FIRST_POINT, points) - vip.points,
    nextVipLevelKey: levels[priority + 1]?.key,
    ...(priority > 0 && {
      nextDowngradeAt: new Date(vip.endingAt).toISOString(),
      secondsRemainingUntilDowngradeWarning: Math.ceil((vip.endingAt - WARNING_MS - Date.now()) / 1000),
    }),
    nextBonusCredits,
    nextBonusAvailableAt: nextBonusCredits ? inNextMonth() : undefined,
  };
}

export const vipOperations: Operations = {
  "GET v2/vip/levels": (): AnswerOf<typeof vipApi.fetchVipLevels> => ({ levels }),
  "GET v2/vip/status": ({ player }): AnswerOf<typeof vipApi.fetchVipStatus> => ({ status: statusOf(player) }),
};
