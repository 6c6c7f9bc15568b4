/** The VIP club: what each level gives, and where a player stands. */
import type { VipStatusKey } from "#core/data/player-records.ts";
import type { vipApi } from "#vip/vip-api.ts";
import type { VipLevelRecord } from "#vip/vip-records.ts";
import type { AnswerOf, Operations } from "./operation.ts";
import type { Player } from "./players.ts";

const STATUS_DAYS = 30;

/**
 * `freeGames` isn't given but derived: gold with its factor of 0.4 is the lowest level that has
 * them, silver with 0.2 has none. A changed factor can thus switch free games on or off.
 */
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

/** From the lowest to the highest. */
const levels: VipLevelRecord[] = [
  level("none", 1, 0, 60, 5, 0),
  level("bronze", 100, 5, 45, 8, 0.1),
  level("silver", 250, 10, 45, 10, 0.2),
  level("gold", 500, 15, 30, 15, 0.4),
  level("platinum", 1000, 20, 30, 20, 0.6),
  level("ruby", 2500, 25, 30, 25, 0.8),
  level("diamond", 5000, 30, 15, 30, 1),
  level("black", 0, 40, 15, 50, 2),
].map((each, priority) => ({ ...each, priority }));

/** What the player's VIP status gives. */
export function vipLevelOf({ user }: Player) {
  const place = levels.findIndex(({ key }) => key === user.vipLevelKey);
  // An unknown key gives place -1, where the array holds nothing, so the player counts as "none".
  return levels[place] ?? (levels[0] as VipLevelRecord);
}

/** What is bought brings the player nearer to the next status, and beyond. */
export function gainVipPoints(player: Player, points: number) {
  player.vipPoints += points;
  // Each level's `points` are the price of leaving it, and they are used up on the way. A player
  // of level "none" with 0 points who gains 120 pays 1 for bronze, then 100 for silver, and keeps
  // 19, too few for the 250 that lead to gold.
  for (;;) {
    const { points: needed, priority } = vipLevelOf(player);
    const next = levels[priority + 1];
    // "black" needs 0 points, so only the missing next level ends the loop there. Its points go on
    // adding up.
    if (!next || player.vipPoints < needed) return;
    player.vipPoints -= needed;
    player.user.vipLevelKey = next.key;
  }
}

export const vipOperations: Operations = {
  "GET v2/vip/levels": (): AnswerOf<typeof vipApi.fetchVipLevels> => ({ levels }),

  "GET v2/vip/status": ({ player }): AnswerOf<typeof vipApi.fetchVipStatus> => {
    const { key, points, priority } = vipLevelOf(player);
    // The date is reckoned anew from the moment of each request. On the highest level there is no
    // next key, and JSON leaves it out.
    return {
      status: {
        vipLevelKey: key,
        points: player.vipPoints,
        pointsNeeded: points - player.vipPoints,
        nextVipLevelKey: levels[priority + 1]?.key,
        nextDowngradeAt: new Date(Date.now() + STATUS_DAYS * 86_400_000).toISOString(),
        nextBonusCredits: 0,
      },
    };
  },
};
