/** The offers that are open, judged at the moment of the last update: a clock would change them all the time. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { readServerTime } from "#core/time/server-dates.ts";
import { AvailabilityTarget } from "../shop-records.ts";

const selectAvailabilities = (state: RootState) => state.get("availabilities").entities;
/**
 * Is 0 until the first update.
 */
const selectUpdatedAt = (state: RootState) => state.get("availabilities").updatedAt;

/**
 * The start belongs to the offer, the end doesn't: open from 1000 to 5000, it counts at 1000 but
 * no longer at 5000. Without a start it is open until its end.
 */
const activeAvailabilities = createSelector([selectAvailabilities, selectUpdatedAt], (availabilities, now) =>
  [...availabilities.values()].filter(
    ({ startingAt, endingAt }) =>
      (!startingAt || readServerTime(startingAt) <= now) && now < readServerTime(endingAt),
  ),
);

const selectActiveGameDiscountAvailabilities = createSelector([activeAvailabilities], (availabilities) =>
  availabilities.filter(({ targetType }) => targetType === AvailabilityTarget.GAME_DISCOUNT),
);

/** By the id of what is open. */
const activeAvailabilitiesOf = (type: string) =>
  createSelector(
    [activeAvailabilities],
    (availabilities) =>
      new Map(
        availabilities
          .filter(({ targetType }) => targetType === type)
          .map((availability) => [availability.targetId, availability]),
      ),
  );

/** Until an offer opens or closes; nothing when none will. */
const selectSecondsUntilNextAvailabilityChange = createSelector(
  [selectAvailabilities, selectUpdatedAt],
  (availabilities, now) => {
    // Starts and ends count alike, of all offers, open or not. A change at exactly `now` is left
    // out, as `activeAvailabilities` has already taken it into account.
    const changes = [...availabilities.values()]
      .flatMap(({ startingAt, endingAt }) => [startingAt, endingAt])
      .map((date) => readServerTime(date ?? ""))
      .filter((time) => time > now);
    // `Math.min` of nothing would be Infinity, hence the check. At 1000, with changes at 4000 and
    // 9000, the result is 3 seconds. It is above 0 whenever it is defined, so
    // `updateAvailabilities` can test it for truth.
    return changes.length ? (Math.min(...changes) - now) / 1000 : undefined;
  },
);

/**
 * Each map selector is created once, here, and so keeps its own memory. If two open offers of a
 * type share a target, the later one in the list wins.
 */
export const AvailabilitySelectors = {
  selectActiveGameDiscountAvailabilities,
  selectActiveGameFeatureAvailabilitiesById: activeAvailabilitiesOf(AvailabilityTarget.GAME_FEATURE),
  selectActiveBonusPromotionAvailabilitiesById: activeAvailabilitiesOf(AvailabilityTarget.BONUS_PROMOTION),
  selectActiveShopPromotionAvailabilitiesById: activeAvailabilitiesOf(AvailabilityTarget.SHOP_PROMOTION),
  selectActiveVoucherAvailabilitiesById: activeAvailabilitiesOf(AvailabilityTarget.VOUCHER),
  selectSecondsUntilNextAvailabilityChange,
};
