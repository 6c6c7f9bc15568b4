/** The hints beside the timed bonus: each time the next one that suits the player. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectFriends } from "#friends/friends-state.ts";
import { selectCurrentUserLevel, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { VipSelectors } from "#vip/vip-selectors.ts";
import { BonusSelectors } from "../../bonus-selectors.ts";
import { BonusPromotionSelectors } from "../../events/bonus-promotion-selectors.ts";
import { BonusPromotionType } from "../../promotion-records.ts";

/** In the order in which they take turns. The first suits everybody. */
export const TIMED_BONUS_BOX_TYPE_ORDER = [
  "facebook",
  "hotDeal",
  "invite",
  "shortenWaitingTimeNoVIP",
  "shortenWaitingTimeVIP",
  "inactiveFriends",
  "moreFriendsBonusNoVIP",
  "moreFriendsBonusVIP",
  "team",
] as const;
export type TimedBonusBoxType = (typeof TIMED_BONUS_BOX_TYPE_ORDER)[number];

const { isVip, nextLevel, selectCurrentLevel } = VipSelectors;

/** A promotion shortens the waiting time already. */
const isWaitingTimeReduced = (state: RootState) =>
  BonusPromotionSelectors.currentBonusPromotionOfType("timed")(state)?.type ===
  BonusPromotionType.INTERVAL_REDUCTION;

/** More friends would add nothing to the bonus. */
const hasMaxFriends = (state: RootState) => {
  const { timedBonusMaxFriends = Number.POSITIVE_INFINITY } = selectCurrentLevel(state) ?? {};
  return selectFriends(state).size >= timedBonusMaxFriends;
};

/** Whether the player's next VIP level has more, or less, of something than the one now. */
const compareNextLevel = (
  state: RootState,
  benefit: "timedBonusIntervalMinutes" | "timedBonusMaxFriends",
) => {
  const next = nextLevel(state);
  const now = selectCurrentLevel(state);
  return next && now ? Math.sign(next[benefit] - now[benefit]) : 0;
};

const suits: Record<TimedBonusBoxType, (state: RootState) => boolean> = {
  facebook: () => true,
  hotDeal: () => true,
  invite: (state) => !hasMaxFriends(state) && BonusSelectors.hasTimedBonusFriends(state),
  shortenWaitingTimeNoVIP: (state) => !isVip(state) && !isWaitingTimeReduced(state),
  shortenWaitingTimeVIP: (state) =>
    isVip(state) && !isWaitingTimeReduced(state) && compareNextLevel(state, "timedBonusIntervalMinutes") < 0,
  inactiveFriends: (state) => selectFriends(state).some((friend) => friend.state === "inactive"),
  moreFriendsBonusNoVIP: (state) => !isVip(state) && hasMaxFriends(state),
  moreFriendsBonusVIP: (state) => isVip(state) && compareNextLevel(state, "timedBonusMaxFriends") > 0,
  team: (state) =>
    !selectCurrentUserTeamId(state) &&
    selectCurrentUserLevel(state) >= selectSettings(state).teamMissions.minLevel,
};

/** The place in the order of the hint to show. After the last one they begin anew. */
export const getTimedBonusBoxTypeIndex = (state: RootState) => {
  const lastSeen = state.get("uiBonuses").get("lastSeenTimedBonusBoxTypeIndex") ?? -1;
  const next = TIMED_BONUS_BOX_TYPE_ORDER.findIndex((type, index) => index > lastSeen && suits[type](state));
  return Math.max(next, 0);
};
