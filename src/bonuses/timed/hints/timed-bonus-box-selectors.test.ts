/*
 * Checks which timed bonus hints come up for three players, and in which order. The helper stands
 * in for the teaser: it writes the index seen last into uiBonuses, asks the selector for the next
 * one and stops once a hint comes up again. Each player's state is built on the one before, so VIP
 * levels and friends carry over.
 */
import { Map, OrderedMap } from "immutable";
import { expect, it } from "vitest";
import { type RootState, rootReducer } from "#app/lists/root-reducer.ts";
import { getTimedBonusBoxTypeIndex, TIMED_BONUS_BOX_TYPE_ORDER } from "./timed-bonus-box-selectors.ts";

const initial = rootReducer(undefined, { type: "" });

/** All hints that a player sees, one opening after the other. */
function hintsFor(state: RootState) {
  const hints: string[] = [];
  // Undefined stands for a player who has seen no hint yet, so the search begins at index 0.
  for (let lastSeen: number | undefined; ; ) {
    const index = getTimedBonusBoxTypeIndex(
      state.update("uiBonuses", (ui) => ui.set("lastSeenTimedBonusBoxTypeIndex", lastSeen)),
    );
    const hint = TIMED_BONUS_BOX_TYPE_ORDER[index] ?? "";
    if (hints.includes(hint)) return hints;
    hints.push(hint);
    lastSeen = index;
  }
}

const level = (key: string, priority: number, timedBonusMaxFriends: number, minutes: number) => [
  key,
  { key, priority, timedBonusMaxFriends, timedBonusIntervalMinutes: minutes },
];
const levels = Map([level("none", 0, 2, 240), level("bronze", 1, 4, 180)] as never);
/**
 * Two friends fill the 2 places of level "none", but not the 4 of bronze.
 */
const friends = OrderedMap([1, 2].map((userId) => [userId, { userId, state: "inactive" }] as never));

it("takes turns among the hints that suit the player, and begins anew", () => {
  const newcomer = initial.update("vip", (vip) => vip.set("levels", levels as never));
  expect(hintsFor(newcomer)).toEqual(["facebook", "hotDeal", "shortenWaitingTimeNoVIP"]);

  const friendly = newcomer.update("friends", (state) => state.set("entities", friends as never));
  expect(hintsFor(friendly)).toEqual([
    "facebook",
    "hotDeal",
    "shortenWaitingTimeNoVIP",
    "inactiveFriends",
    "moreFriendsBonusNoVIP",
  ]);

  const status = { vipLevelKey: "bronze" } as never;
  const highestVip = friendly.update("vip", (vip) => vip.set("status", status));
  // Bronze has no level above it, so neither upgrade hint has anything to offer.
  expect(hintsFor(highestVip)).toEqual(["facebook", "hotDeal", "inactiveFriends"]);
});
