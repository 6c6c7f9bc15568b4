/** The players' friends. Until players make friends with each other, all have the same few. */
import type { Player } from "./players.ts";
import { vipLevelOf } from "./vip.ts";

const list = (...userIds: number[]) => userIds.map((userId) => ({ userId }));

export const friends = { active: list(9001, 9002, 9003), inactive: list(9004) };

/** The VIP status says how many count. */
export function friendsInTimedBonusOf(player: Player) {
  const room = vipLevelOf(player).timedBonusMaxFriends;
  const activeFriends = friends.active.slice(0, room);
  return { activeFriends, inactiveFriends: friends.inactive.slice(0, room - activeFriends.length) };
}
