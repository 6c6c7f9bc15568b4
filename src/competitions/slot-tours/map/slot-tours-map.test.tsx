// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { withBonuses } from "#bonuses/bonus-fixture.ts";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { I18n, t } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import type { TourGoalRecord } from "../../competition-records.ts";
import { goalOf, reached, tourBonusOf, userTourOf, withSlotTours } from "../slot-tours-fixture.ts";
import SlotToursMapOverlay from "./slot-tours-map-overlay.tsx";

// The phrases below are looked up while the module loads, so the language has to be ready first.
await I18n.initialize("en-US");
// Fetching a tour fails throughout, so the last test has to do without the tour's data.
vi.spyOn(ApiClient, "fetchTourById").mockRejectedValue(new Error("lost"));

const ongoing = t("overlays.slotTours.map.claimButton.message.ongoing");
const completed = t("overlays.slotTours.map.claimButton.message.completed");
const failed = t("overlays.slotTours.map.claimButton.message.failed");
const claim = t("common.claim");
const endEarly = t("overlays.slotTours.map.endTour");
/**
 * Trimmed, so white space around the phrase plays no part in the search.
 */
const allTours = t("overlays.slotTours.map.button.back").trim();

const fresh = [goalOf(1), goalOf(2), goalOf(3)];
/**
 * One goal reached, one begun and one untouched: while the tour runs this gives a check, a
 * progress bar and the first multiplier, and after it a check and two fails.
 */
const half = [goalOf(1, reached), goalOf(2, { amountCollected: 4 }), goalOf(3)];
const all = [1, 2, 3].map((number) => goalOf(number, reached));

/**
 * `goals` and `bonus` are what goes into the store; the fields after them are what the page must
 * then show.
 */
interface Phase {
  phase: string;
  goals: TourGoalRecord[];
  bonus?: Partial<BonusRecord<"slot_tour">>;
  text: string;
  amount: string;
  controls: string[];
  /** On the goals, and how the bonus has grown. */
  signs: string[];
}

/** In the order in which a player may see them pass. */
const phases: Phase[] = [
  {
    phase: "begins",
    goals: fresh,
    text: ongoing,
    amount: "5,000",
    controls: [allTours, endEarly],
    signs: [],
  },
  {
    phase: "goes on",
    goals: half,
    text: ongoing,
    amount: "5,000",
    controls: [allTours, endEarly],
    signs: ["frame", "checked-stroke", "multi-1"],
  },
  {
    phase: "has ended with goals open",
    goals: half,
    bonus: { credits: 10_000 },
    text: failed,
    amount: "10,000",
    controls: [claim],
    signs: ["checked-stroke", "fail-stroke", "fail-stroke"],
  },
  {
    phase: "is completed",
    goals: all,
    bonus: { credits: 2e12 },
    text: completed,
    amount: "2,000,000,000,000",
    controls: [claim],
    signs: ["checked-stroke", "checked-stroke", "checked-stroke"],
  },
  {
    phase: "is being collected",
    goals: all,
    bonus: { credits: 2e12, claimState: "CLAIMING" },
    text: completed,
    amount: "2,000,000,000,000",
    controls: [claim],
    signs: ["checked-stroke", "checked-stroke", "checked-stroke"],
  },
];

/**
 * Matches the module's name and the class in it, and captures the class alone:
 * "multiplier_multi-1" gives "multi-1".
 */
const SIGNS = /(?:icon-conclusion|multiplier|goal-progress-bar)_((?:checked|fail)-stroke|multi-\d|frame)/;

// One store and one mounted page go through all phases, so leftovers of an earlier phase would
// show up in a later one.
it("is right in each phase of a tour while the player looks on", () => {
  const { store, changeState } = createFreeStore(withSlotTours({ current: userTourOf(...fresh) }));
  const { page } = show(
    <Provider store={store}>
      <SlotToursMapOverlay />
    </Provider>,
  );
  const see = () => {
    const text = page.textContent ?? "";
    // The amount is the first run of at least five digits or commas; "5,000" is just long enough,
    // and shorter numbers are passed over.
    return {
      text: [ongoing, completed, failed].find((each) => text.includes(each)),
      amount: /[\d,]{5,}/.exec(text)?.[0],
      controls: [allTours, claim, endEarly].filter((each) => text.includes(each)),
      signs: [...page.querySelectorAll("div")].flatMap(({ className }) => SIGNS.exec(className)?.[1] ?? []),
    };
  };
  for (const { phase, goals, bonus, ...expected } of phases) {
    // Tour and bonus change within one `act`, so the page has settled before it is read.
    act(() => {
      changeState(withSlotTours({ current: userTourOf(...goals) }));
      if (bonus) changeState(withBonuses({ ...tourBonusOf(...goals), ...bonus }));
    });
    const { signs, ...seen } = see();
    // The signs are sorted on both sides, as their order on the page doesn't matter here. The
    // phase's name is compared along with them so that a failure tells where it happened.
    expect({ phase, ...seen, signs: signs.sort() }).toEqual({
      phase,
      ...expected,
      signs: expected.signs.sort(),
    });
  }

  // While it fades out.
  const last = see();
  // Tour and bonus vanish in a single change, which leaves the selector without a view; the
  // overlay must go on showing the last one.
  act(() => changeState((state) => withBonuses()(withSlotTours({ current: undefined })(state))));
  expect(see()).toMatchObject({ text: last.text, amount: last.amount });
});

it("lets the player collect the bonus of a tour that the app can't load", () => {
  // The bonus is there but the map of tours is empty, so the view comes from the bonus's goals
  // alone.
  const { store } = createFreeStore((state) =>
    withBonuses(tourBonusOf(...half))(withSlotTours({ entities: new Map() })(state)),
  );
  const { page } = show(
    <Provider store={store}>
      <SlotToursMapOverlay />
    </Provider>,
  );
  expect(page.textContent).toContain(claim);
});
