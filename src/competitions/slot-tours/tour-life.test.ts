// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType } from "#core/api/server-errors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VoucherState } from "#shop/shop-records.ts";
import { vouchersUpdateTime } from "#shop/vouchers/voucher-actions.ts";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import { someTour, withSlotTours } from "./slot-tours-fixture.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";
import { SlotTourUiThunks } from "./slot-tours-ui-thunks.ts";
import { TourLife } from "./tour-life-thunks.ts";
import {
  bonus,
  lost,
  play,
  requests,
  running,
  serverKnows,
  voucherFor,
  withVouchers,
} from "./tour-player-fixture.ts";

it("spends the tickets and opens the map of the tour", async () => {
  const { store, open } = play();
  requests.startStandardTour.mockResolvedValue({ user: { tickets: 2 }, userSlotTour: running });
  const isStarting = () => store.getState().get("slotTours").isStarting;
  // Looks at the state in the middle of the start: the tickets are spent, the tour's games are
  // still loading. The failure that follows must not undo the start.
  requests.fetchTourById.mockImplementation(async () => {
    // The button that starts a tour still shows, and would start another one.
    expect.soft(isStarting()).toBe(true);
    throw lost;
  });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  store.dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: 10 }));
  // Resolves when the whole start is over, with the flag taken back, the tour stored and the hub
  // replaced by the map.
  await store.dispatch(TourLife.startStandardTour(10));
  expect(isStarting()).toBe(false);
  expect(store.getState().get("currentUser").user.tickets).toBe(2);
  expect(selectCurrentTour(store.getState())).toEqual(running);
  expect(open()).toEqual(["map"]);
});

/**
 * A refusal with a reason has a type; the 500 has none.
 */
const refuse = (status: number, type?: ServerErrorType) => new ApiError("refused", status, { type });

/**
 * Unlike `lost`, this one has the last argument set, for a request that was waited for until the
 * app gave up.
 */
const silence = new ApiError("late", 0, {}, true);

it.each([
  ["not_enough_tickets", refuse(422, "not_enough_tickets"), ["hub", "tour-not-enough-tickets"]],
  ["already_started", refuse(422, "already_started"), ["hub", "already-playing-slot-tour"]],
  ["no answer", refuse(500), ["hub", "unexpected-error"]],
])("explains a start that fails with %s, and lets the player try again", async (_, error, screens) => {
  // A special tour is asked for with its voucher's id, so without this voucher no request would be
  // sent and no refusal heard.
  const { store, open } = play(withSlotTours({}), withVouchers(voucherFor(1, someTour.id, 1)));
  requests.startSpecialTour.mockRejectedValue(error);
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  store.dispatch(UiActions.showPopup("confirm-special-slot-tour-start", { tourId: someTour.id }));
  // The current tour can't be fetched either, so nothing speaks for a begun tour, and the player
  // is told why the start failed.
  await store.dispatch(TourLife.startSpecialTour(someTour.id));
  expect(open()).toEqual(screens);
  expect(store.getState().get("slotTours").isStarting).toBe(false);
});

it("calls back no player who has gone on while the tour began", async () => {
  const { store, open } = play();
  requests.startStandardTour.mockResolvedValue({ user: { tickets: 2 }, userSlotTour: running });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  const start = store.dispatch(TourLife.startStandardTour(10));
  // The hub is closed while the request is still open. The tour gets stored all the same, but
  // correctOverlay opens no map for a player who has left.
  store.dispatch(UiActions.hideOverlay("slot-tours-hub"));
  await start;
  expect(selectCurrentTour(store.getState())).toEqual(running);
  expect(open()).toEqual([]);
});

it("starts one tour, though the player has closed the question and asked for another", async () => {
  const { store, open } = play();
  requests.startStandardTour.mockResolvedValue({ user: { tickets: 2 }, userSlotTour: running });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  store.dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: 10 }));
  // Awaited only after the player has changed the question, so the answer meets a popup that the
  // start didn't come from.
  const start = store.dispatch(TourLife.startStandardTour(10));
  store.dispatch(UiActions.hidePopup("confirm-standard-slot-tour-start", { ticketCost: 10 }));
  store.dispatch(UiActions.showPopup("confirm-standard-slot-tour-start", { ticketCost: 5 }));
  await start;
  expect(open()).toEqual(["map"]);
});

it.each([
  ["has ended", 1, "voucher-error"],
  ["has no end on the app's clock", 1e9, "unexpected-error"],
])("says so when the server takes no voucher that %s, and blocks no other start", async (_, hours, popup) => {
  const voucher = voucherFor(1, someTour.id, hours);
  const { store, open } = play(withSlotTours({}), withVouchers(voucher));
  // The voucher's end counts from time 0, so 1 hour is past as soon as the time is set to now,
  // while 1e9 hours lie far ahead.
  store.dispatch(vouchersUpdateTime({ updatedAt: Date.now() }));
  const userVoucher = { ...voucher, expiresAt: new Date(voucher.expiresAt).toISOString() };
  requests.startSpecialTour.mockRejectedValue(
    new ApiError("refused", 403, { type: "not_redeemable", userVoucher }),
  );
  store.dispatch(UiActions.showPopup("confirm-special-slot-tour-start", { tourId: someTour.id }));
  await store.dispatch(TourLife.startSpecialTour(someTour.id));
  // The ended voucher is removed and explained by the voucher handling, so no second popup
  // follows. The other one is still held, and its 403 gives no reason that has a popup of its own.
  expect(open()).toEqual([popup]);
  expect(store.getState().get("slotTours").isStarting).toBe(false);
});

// The first two rows leave open whether the start got through, so a tour that the server knows is
// taken for it. In the third the server did answer, and the tour counts because none of its goals
// has anything collected.
it.each([
  ["whose start was never answered", lost],
  ["whose start was waited for in vain", silence],
  ["that was begun elsewhere", refuse(422, "already_started")],
])("leads from the hub into a tour %s", async (_, error) => {
  const { store, open } = play();
  serverKnows(running);
  requests.startStandardTour.mockRejectedValue(error);
  // Brings the balance after the start: the tickets are 2 although startStandardTour never
  // returned a user.
  requests.fetchBonuses.mockResolvedValue({ bonuses: [], user: { tickets: 2 } });
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  await store.dispatch(TourLife.startStandardTour(10));
  expect(selectCurrentTour(store.getState())).toEqual(running);
  expect(store.getState().get("currentUser").user.tickets).toBe(2);
  store.dispatch(SlotTourUiThunks.openTourMapFromHub());
  expect(open()).not.toContain("hub");
  expect(open()).toContain("map");
});

it("lets nobody wait long again to hear that there is no answer", async () => {
  // Comes before the start, so that the timers set by it are the fake ones.
  vi.useFakeTimers();
  const { store, open } = play();
  requests.startStandardTour.mockRejectedValue(silence);
  // Never settles. Waiting for it without a limit would keep the start from ending.
  requests.fetchCurrentTour.mockReturnValue(new Promise(() => {}));
  const start = store.dispatch(TourLife.startStandardTour(10));
  // Lets 5 seconds pass at once and runs the promise callbacks in between. By then the search for
  // a begun tour has to be given up, or the await below would hang.
  await vi.advanceTimersByTimeAsync(5000);
  await start;
  expect(open()).toEqual(["unexpected-error"]);
  vi.useRealTimers();
});

it("leads into a special tour that was paid for, when only its voucher's end is heard", async () => {
  // The voucher is for the same tour that the server reports as running. That match tells that
  // this start was paid for.
  const voucher = voucherFor(1, running.slotTourId, 1);
  const { store, open } = play(withSlotTours({}), withVouchers(voucher));
  serverKnows(running);
  // The server's view of the voucher: used up by an attempt whose success the app never heard of.
  const userVoucher = {
    ...voucher,
    state: VoucherState.USED,
    expiresAt: new Date(voucher.expiresAt).toISOString(),
  };
  requests.startSpecialTour.mockRejectedValue(
    new ApiError("refused", 403, { type: "not_redeemable", userVoucher }),
  );
  store.dispatch(UiActions.showOverlay("slot-tours-hub"));
  await store.dispatch(TourLife.startSpecialTour(running.slotTourId));
  expect(selectCurrentTour(store.getState())).toEqual(running);
  // No voucher error on top: the begun tour is looked for first, and a refusal is explained only
  // when there is none.
  expect(open()).toEqual(["map"]);
});

it("ends a tour early with its bonus, and closes the map when that is collected", async () => {
  const { store, open } = play(withSlotTours({ current: running }));
  const { claimState: _, ...apiBonus } = bonus;
  requests.endTour.mockResolvedValue({ bonus: apiBonus });
  requests.claimBonus.mockResolvedValue({ user: { credits: 70_000 } });
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
  // The bonus is stored before the tour is removed, so the map has one of them to show at each
  // moment.
  await store.dispatch(TourLife.endTour());
  expect(open()).toEqual(["map"]);
  expect(SlotTourSelectors.shownTour(store.getState())).toMatchObject({ id: bonus.id });

  // Closes the map because both the bonus and the tour are gone by then.
  await store.dispatch(TourLife.collectBonus(bonus));
  expect(open()).toEqual([]);
  expect(SlotTourSelectors.shownTour(store.getState())).toBeUndefined();
});

it("says so when a tour couldn't be ended, and lets the player try again", async () => {
  const { store, open } = play(withSlotTours({ current: running }));
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  for (const attempt of [1, 2]) {
    store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
    await store.dispatch(TourLife.endTour());
    // Grows with each round, so the failed first attempt doesn't keep the second from being sent.
    expect(requests.endTour).toHaveBeenCalledTimes(attempt);
    expect(open()).toEqual(["map", "unexpected-error"]);
  }
});

it("says nothing of an error when the tour's time was over first, and its bonus is there", async () => {
  // The bonus is in the state from the beginning, so the failed request is read as a tour that was
  // over already.
  const { store, open } = play(withSlotTours({ current: running }), withBonuses(bonus));
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
  await store.dispatch(TourLife.endTour());
  expect(open()).toEqual(["map"]);
});

it("asks no more about the end of a tour that is over already", async () => {
  // No tour is running, so endTour closes the question and returns without a request.
  const { store, open } = play();
  store.dispatch(UiActions.showPopup("end-slot-tour-confirmation"));
  await store.dispatch(TourLife.endTour());
  expect(open()).toEqual([]);
});

it("keeps the map open when the bonus couldn't be collected", async () => {
  const { store, open } = play(withBonuses(bonus));
  store.dispatch(UiActions.showOverlay("slot-tours-map"));
  // The bonus survives the failed claim, and as long as it is there the map stays, with the error
  // over it.
  await store.dispatch(TourLife.collectBonus(bonus));
  expect(open()).toEqual(["map", "bonus-claim-error"]);
});
