// @vitest-environment jsdom
import { expect, it } from "vitest";
import { bonusGone, bonusReceive } from "#bonuses/bonus-actions.ts";
import { wrapperSpin, wrapperWin } from "#game/bridge/wrapper-actions.ts";
import { selectSpecialModesPerGameId } from "#lobby/state/special-games-selectors.ts";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import { slotToursCurrentFetchReceive } from "./slot-tours-actions.ts";
import { goalOf, someTour, userTourOf, withSlotTours } from "./slot-tours-fixture.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";
import { bonus, play, playingGoal, running, voucherFor, withVouchers } from "./tour-player-fixture.ts";

// Each row gives the goal before the event, the event, and the amount expected after it. A bet of
// 5 on 9 of 10 would make 14, but the count stops at 10 and completes the goal. A free spin has a
// bet of 0: it adds 1 where spins count and nothing where bets do.
it.each([
  ["a spin", goalOf(1, { amountCollected: 8 }), wrapperSpin({ totalBet: 50 }), 9],
  ["a free spin", goalOf(1, { amountCollected: 8 }), wrapperSpin({ totalBet: 0 }), 9],
  [
    "no more than it asks for",
    goalOf(1, { amountCollected: 9, type: "bet_more" }),
    wrapperSpin({ totalBet: 5 }),
    10,
  ],
  ["no bet of a free spin", goalOf(1, { type: "bet_more" }), wrapperSpin({ totalBet: 0 }), 0],
  ["a win", goalOf(1, { type: "win_more" }), wrapperWin({ win: 7 }), 7],
  ["no win where spins count", goalOf(1), wrapperWin({ win: 7 }), 0],
])("counts %s for the goal in play", (_, goal, event, amountCollected) => {
  const { store } = play(withSlotTours({ current: userTourOf(goal, goalOf(2)) }));
  // The session has to come first, since the reducer counts only for the goal that it names.
  for (const action of [...playingGoal(1), event]) store.dispatch(action);
  // Every goal in the table asks for the default 10.
  const completed = amountCollected === 10;
  expect(selectCurrentTour(store.getState())?.goals).toEqual([
    { ...goal, amountCollected, completed },
    goalOf(2),
  ]);
});

it("counts nothing in a session of an earlier tour", () => {
  const { store } = play(withSlotTours({ current: userTourOf(goalOf(1)) }));
  // The session carries tour 69 while the current one is 70, so the reducer records no goal in
  // play and the spin finds nothing to count for.
  for (const action of [...playingGoal(1, 69), wrapperSpin({ totalBet: 50 })]) store.dispatch(action);
  expect(selectCurrentTour(store.getState())?.goals).toEqual([goalOf(1)]);
});

it("lists special tours by their end, then by their price, once they are known", () => {
  // Each tour's id equals its price, so the expected ids can be read as prices too.
  const entities = new Map(
    [3, 8, 5].map((ticketCost) => [ticketCost, { ...someTour, id: ticketCost, ticketCost }]),
  );
  // Tours 8 and 5 end together, so the price puts 5 first; tour 3 is the cheapest but ends last.
  // Tour 99 would end before them all, but has no entity and is left out.
  const { store } = play(
    withSlotTours({ entities }),
    withVouchers(voucherFor(1, 8, 2), voucherFor(2, 5, 2), voucherFor(3, 3, 9), voucherFor(4, 99, 1)),
  );
  expect(SlotTourSelectors.availableSpecialTours(store.getState()).map(({ id }) => id)).toEqual([5, 8, 3]);
});

it("offers no goal's game in the lobby when the tour is over, nor when its bonus was collected elsewhere", () => {
  const { store } = play(withSlotTours({ current: running }));
  const modes = () => [...selectSpecialModesPerGameId(store.getState())];
  expect(modes()).toEqual([[11, ["slot-tour"]]]);
  // Also notes the current tour as the rewarded one, which the next step relies on.
  store.dispatch(bonusReceive({ bonus }));
  expect(modes()).toEqual([]);
  store.dispatch(bonusGone({ bonusId: bonus.id, bonusType: "slot_tour" }));
  // The tour has to go along with its bonus, or its game would be marked again as soon as no bonus
  // waits.
  expect(modes()).toEqual([]);

  // The next one runs already.
  store.dispatch(slotToursCurrentFetchReceive({ slotTour: running }));
  store.dispatch(bonusReceive({ bonus }));
  store.dispatch(slotToursCurrentFetchReceive({ slotTour: { ...running, id: running.id + 1 } }));
  // The rewarded id is still that of the earlier tour, so it no longer matches the current one and
  // the new tour stays.
  store.dispatch(bonusGone({ bonusId: bonus.id, bonusType: "slot_tour" }));
  expect(modes()).toEqual([[11, ["slot-tour"]]]);
});
