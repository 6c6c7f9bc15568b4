/** The bonus of each type that matters now. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { BonusRecord, BonusType } from "./bonus-records.ts";
import { selectBonusEntities } from "./bonuses-state.ts";

/** Also once it is claimed. */
const welcome = (state: RootState) => selectBonusEntities(state).find(({ type }) => type === "welcome");

const unclaimed =
  <Type extends BonusType>(type: Type) =>
  (state: RootState) =>
    [...selectBonusEntities(state).values()].find(
      (bonus): bonus is Extract<BonusRecord, { type: Type }> =>
        bonus.type === type && bonus.claimState !== "CLAIMED",
    );
const timed = unclaimed("timed");
const shopTimed = unclaimed("shop_timed");

const levelUp = unclaimed("level_up");

const isLevelUp = (bonus: BonusRecord): bonus is BonusRecord<"level_up"> => bonus.type === "level_up";
/** Those that the player can claim now. */
const activeLevelUps = createSelector([selectBonusEntities], (bonuses) =>
  [...bonuses.values()].filter(isLevelUp).filter(({ claimState }) => claimState === "CLAIMABLE"),
);

const isTimedBonusClaimable = (state: RootState) => timed(state)?.claimState === "CLAIMABLE";
const isShopTimedBonusClaimable = (state: RootState) => shopTimed(state)?.claimState === "CLAIMABLE";

/** Friends add to the timed bonus: the active ones now, the others as soon as they play again. */
const hasTimedBonusFriends = (state: RootState) => {
  const bonus = timed(state);
  return bonus !== undefined && bonus.activeFriends.length + bonus.inactiveFriends.length > 0;
};

export const BonusSelectors = {
  welcome,
  timed,
  shopTimed,
  levelUp,
  activeLevelUps,
  slotTour: unclaimed("slot_tour"),
  newcomerLottery: unclaimed("newcomer_lottery"),
  isTimedBonusClaimable,
  isShopTimedBonusClaimable,
  hasTimedBonusFriends,
};
