// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { popupTypesAsList } from "#overlays/ui-selectors.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "#shop/shop-records.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { goalOf, someTour, userTourOf, withSlotTours } from "../slot-tours-fixture.ts";
import SlotToursHub from "./slot-tours-hub.tsx";

// Has to be awaited before the texts below are looked up, since they are read while the module
// loads.
await I18n.initialize("en-US");
// Both requests fail, so no answer can replace the tours and vouchers that a test has put into the
// store.
vi.spyOn(ApiClient, "fetchTourById").mockRejectedValue(new Error("lost"));
vi.spyOn(ApiClient, "setVoucherSeen").mockRejectedValue(new Error("lost"));

/**
 * Voucher ends and the expected date are counted from this fixed moment: 72 hours later is
 * 05/10/2030.
 */
const NOW = Date.parse("2030-05-07T12:00:00Z");
const HOUR_MS = 3_600_000;
beforeEach(() => void vi.useFakeTimers({ now: NOW }));
afterEach(() => {
  vi.useRealTimers();
  document.body.replaceChildren();
});

/**
 * Renders the hub over a state in which the changes are applied from left to right, each on the
 * result of the one before. The base status is one other than "INITIALIZING", so the classic
 * tour's part isn't held back. The highest ticket step is 100, so a player with a limit of 100
 * sees no lock.
 */
function open(...changes: ((state: RootState) => RootState)[]) {
  const { store } = createFreeStore((state) =>
    changes.reduce(
      (next, change) => change(next),
      withSlotTours({ currentInitializationStatus: "ERROR" })(state).set("settings", {
        ...selectSettings(state),
        slotTour: { minimumUserLevel: 1, maximumSpendableTicketSteps: { 1: 20, 2: 100 } },
      }),
    ),
  );
  const { page } = show(
    <Provider store={store}>
      <SlotToursHub overlayType="slot-tours-hub" isInEnterTransition={false} />
    </Provider>,
  );
  return { store, page };
}

const locked = t("overlays.slotTours.hub.classicTour.locked");
const notEnough = t("overlays.slotTours.hub.classicTour.notEnoughTickets");

// The cost is the player's tickets held between the minimum of 5 and the limit: 12 stays 12, 30 is
// cut to 20, and 3 is raised to 5 and so brings the second note. A limit of null leaves just the
// minimum.
it.each([
  { tickets: 12, currentTicketsLimit: 20, cost: 12, notes: [locked] },
  { tickets: 30, currentTicketsLimit: 20, cost: 20, notes: [locked] },
  { tickets: 3, currentTicketsLimit: 20, cost: 5, notes: [locked, notEnough] },
  { tickets: 300, currentTicketsLimit: 100, cost: 100, notes: [] },
  { tickets: 12, currentTicketsLimit: null, cost: 5, notes: [locked] },
])(
  "offers a tour for $cost tickets to a player who has $tickets and may spend $currentTicketsLimit",
  ({ cost, notes, ...player }) => {
    const { page } = open(withPlayer(player));
    const text = page.textContent ?? "";
    expect(page.querySelector("input")?.value).toBe(`${cost}`);
    expect([locked, notEnough].filter((note) => text.includes(note))).toEqual(notes);
  },
);

/**
 * Replaces all vouchers by a single one for the fixture's tour. The overrides are spread last, so
 * they win over the defaults. Hours may be a fraction: 1 / 3600 ends the voucher after one second.
 */
const withVoucher =
  (hours: number, voucher: Partial<UserVoucherRecord> = {}) =>
  (state: RootState) => {
    const target = { id: someTour.id, type: VoucherTarget.SLOT_TOUR };
    const expiresAt = NOW + hours * HOUR_MS;
    const known = { id: 1, voucherId: 1, state: VoucherState.ASSIGNED, expiresAt, target, ...voucher };
    return state.set("vouchers", { entities: new Map([[1, known]]), updatedAt: NOW });
  };

// 500 places less 20 used leave 480, few enough to be shown. 5000 are too many, so the date
// appears. A maximum of 0 gives no places to count, and with 23 hours left the countdown takes
// over.
it.each([
  ["the places left", 72, { maxUsageCount: 500, usageCount: 20 }, "480 available spots left!"],
  ["the date where there are many places", 72, { maxUsageCount: 5000, usageCount: 0 }, "05/10/2030"],
  ["the time on its last day", 23, { maxUsageCount: 0 }, "23:00:00"],
])("shows on a special tour %s", (_, hours, voucher, line) => {
  const { page } = open(withVoucher(hours, voucher));
  expect(page.textContent).toContain(line);
});

it("takes a special tour away when its time is over", () => {
  const { page } = open(withVoucher(1 / 3600));
  const cards = () => page.querySelectorAll("[class*=special-tour-card_container]").length;
  expect(cards()).toBe(1);
  // Two seconds pass the voucher's end after one. The step runs inside act so that the render it
  // causes is done before the cards are counted again.
  act(() => void vi.advanceTimersByTime(2000));
  expect(cards()).toBe(0);
});

// The fixture's tour can be paid with 3 tickets but not with 2. In the last case both obstacles
// hold, which pins down their order.
it.each([
  ["asks before it spends the tickets", 3, false, "confirm-special-slot-tour-start"],
  ["tells of a tour that goes on", 3, true, "already-playing-slot-tour"],
  ["tells of missing tickets first", 2, true, "tour-not-enough-tickets"],
])("%s", (_, tickets, isOnTour, popup) => {
  const current = isOnTour ? userTourOf(goalOf(1)) : undefined;
  const { store } = open(withPlayer({ tickets }), withVoucher(5), withSlotTours({ current }));
  tap("[class*=special-tour-card_container] [role=button]");
  act(() => void vi.advanceTimersByTime(500));
  expect(popupTypesAsList(store.getState()).toArray()).toEqual([popup]);
});
