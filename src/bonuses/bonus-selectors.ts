/**
 * The bonus of each type that matters now. Screens ask at every change of the store, so each answer is kept until
 * the bonuses change.
 */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { BonusRecord, BonusType } from "./bonus-records.ts";
import { selectBonusEntities } from "./bonuses-state.ts";

const isOfType =
  <Type extends BonusType>(type: Type) =>
  (bonus: BonusRecord): bonus is Extract<BonusRecord, { type: Type }> =>
    bonus.type === type;

const unclaimed = <Type extends BonusType>(type: Type) =>
  createSelector([selectBonusEntities], (bonuses) =>
    [...bonuses.values()].filter(isOfType(type)).find(({ claimState }) => claimState !== "CLAIMED"),
  );

/** Also once it is claimed, unless there is another: one device can welcome several players. */
const welcome = createSelector(
  [selectBonusEntities, unclaimed("welcome")],
  (bonuses, waiting) => waiting ?? [...bonuses.values()].find(isOfType("welcome")),
);

const isClaimable = (select: (state: RootState) => BonusRecord | undefined) => (state: RootState) =>
  select(state)?.claimState === "CLAIMABLE";

const timed = unclaimed("timed");
const shopTimed = unclaimed("shop_timed");
const isTimedBonusClaimable = isClaimable(timed);

/** Those that the player can claim now. */
const activeLevelUps = createSelector([selectBonusEntities], (bonuses) =>
  [...bonuses.values()].filter(isOfType("level_up")).filter(({ claimState }) => claimState === "CLAIMABLE"),
);

/** A short film would add to the timed bonus. */
const isVideoAdPartOfTimedBonusAvailable = (state: RootState) => {
  const { videoAdWatched, videoAdCredits = 0 } = timed(state) ?? {};
  return isTimedBonusClaimable(state) && !videoAdWatched && videoAdCredits > 0;
};

/** Friends add to the timed bonus: the active ones now, the others as soon as they play again. */
const hasTimedBonusFriends = (state: RootState) => {
  const { activeFriends = [], inactiveFriends = [] } = timed(state) ?? {};
  return activeFriends.length + inactiveFriends.length > 0;
};

const isClaiming = createSelector([selectBonusEntities], (bonuses) =>
  bonuses.some(({ claimState }) => claimState === "CLAIMING"),
);

export const BonusSelectors = {
  /** Whichever it is. */
  isClaiming,
  welcome,
  timed,
  shopTimed,
  levelUp: unclaimed("level_up"),
  activeLevelUps,
  teamLeague: unclaimed("team_league"),
  teamMission: unclaimed("team_mission"),
  newcomerLottery: unclaimed("newcomer_lottery"),
  slotTour: unclaimed("slot_tour"),
  vip: unclaimed("vip"),
  mystery: unclaimed("mystery"),
  emailConnect: unclaimed("email_profile_connect"),
  googleConnect: unclaimed("google_profile_connect"),
  appleConnect: unclaimed("apple_profile_connect"),
  isDailyBonusClaimable: isClaimable(unclaimed("daily")),
  isTimedBonusClaimable,
  isShopTimedBonusClaimable: isClaimable(shopTimed),
  isVideoAdPartOfTimedBonusAvailable,
  hasTimedBonusFriends,
};
