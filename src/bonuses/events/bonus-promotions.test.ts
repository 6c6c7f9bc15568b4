/*
 * Runs the promotions through a real store with a fake clock and mocked answers of the server. One
 * test follows which promotions are shown as time passes, the other which of them count as unseen
 * across two starts. Both need the availabilities as well as the promotions, since only the two
 * together make a promotion current.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { loadAvailabilities, updateAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { AvailabilityTarget } from "#shop/shop-records.ts";
import { BonusPromotionType } from "../promotion-records.ts";
import { BonusPromotionSelectors } from "./bonus-promotion-selectors.ts";
import { BonusPromotionsSlice } from "./bonus-promotions-state.ts";
import { fetchBonusPromotions } from "./bonus-promotions-thunks.ts";
import { unseenEventsCount } from "./unseen-events-selectors.ts";

const HOUR = 3_600_000;
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

/**
 * Hours from now. The third outranks the first for the same bonus, but only between the first and
 * the second hour.
 */
const promotions = [
  { id: 1, bonusType: "timed", priority: 1, from: -1, to: 5 },
  { id: 2, bonusType: "level_up", priority: 2, from: -1, to: 5 },
  { id: 3, bonusType: "timed", priority: 3, from: 1, to: 2 },
];

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(ApiClient, "fetchBonusPromotions").mockResolvedValue({
    bonusPromotions: promotions.map(({ from: _, to: __, ...promotion }) => ({
      ...promotion,
      key: "",
      state: "",
      percentage: 50,
      type: BonusPromotionType.CREDITS,
    })),
  });
  vi.spyOn(ApiClient, "fetchAvailabilities").mockResolvedValue({
    availabilities: promotions.map(({ id, from, to }) => ({
      id,
      targetId: id,
      targetType: AvailabilityTarget.BONUS_PROMOTION,
      startingAt: inHours(from),
      endingAt: inHours(to),
    })),
  });
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Makes a new store with each call, while what was stored on the device remains. A second call
 * within a test thus plays the next start of the app.
 */
async function start() {
  const store = createAppStore([persistenceMiddleware]);
  await store.dispatch(loadAvailabilities());
  // The seen ids are there before the list comes, and promotionsReceive then keeps those that are
  // still in it.
  store.dispatch(restoreStoredState("afterLogin"));
  await store.dispatch(fetchBonusPromotions());
  const shownIds = () => BonusPromotionSelectors.getCurrentBonusPromotionsByTypeIds(store.getState());
  // The hours add up from call to call. Moving the clock isn't enough: the availabilities have to
  // be updated for the selectors to notice.
  const after = (hours: number) => {
    vi.setSystemTime(Date.now() + hours * HOUR);
    store.dispatch(updateAvailabilities());
    return shownIds();
  };
  return { ...store, shownIds, after };
}

it("shows for each bonus the promotion that matters most, while its time lasts", async () => {
  const { shownIds, after } = await start();
  expect(shownIds()).toEqual([2, 1]);
  // The third has begun and takes the place of the first, and its priority of 3 puts it ahead of
  // the second.
  expect(after(1.5)).toEqual([3, 2]);
  // Now 2.5 hours after the start: the third ended at 2, so the first is back.
  expect(after(1)).toEqual([2, 1]);
  // At 5.5 hours the last two are over as well.
  expect(after(3)).toEqual([]);
});

it("counts what the player hasn't seen, also after the next start", async () => {
  const { dispatch, getState, shownIds } = await start();
  expect(unseenEventsCount(getState())).toBe(2);
  dispatch(BonusPromotionsSlice.actions.setPromotionSeenIds({ promotionSeenIds: shownIds() }));
  expect(unseenEventsCount(getState())).toBe(0);

  const next = await start();
  expect(unseenEventsCount(next.getState())).toBe(0);
  next.after(1.5);
  // Only the third is new; the second was seen before the restart.
  expect(unseenEventsCount(next.getState())).toBe(1);
});
