/** Slot tours as the state holds them, for tests and the gallery. */
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { SlotTourRecord, TourGoalRecord, UserSlotTourRecord } from "../competition-records.ts";
import type { SlotToursState } from "./slot-tours-state.ts";

/**
 * Its id, 4, is that of the tour itself and differs from the 70 of the player's run in
 * `userTourOf`.
 */
export const someTour: SlotTourRecord = {
  id: 4,
  title: "Stardust Safari",
  description: "Three planets in one evening.",
  mapLayout: "standard_3",
  mappedTourColor: "#3d2a80",
  ticketCost: 3,
};

/**
 * The number also picks the game, so goal 2 belongs to game 12. Overrides come last and win over
 * the defaults.
 */
export const goalOf = (number: number, goal: Partial<TourGoalRecord> = {}): TourGoalRecord => ({
  number,
  gameId: 10 + number,
  type: "spin_more",
  amountCollected: 0,
  amountRequired: 10,
  completed: false,
  ...goal,
});

/**
 * Fits the default `amountRequired` of 10; a goal that asks for another amount needs its own
 * values.
 */
export const reached = { amountCollected: 10, completed: true };

export const userTourOf = (...goals: TourGoalRecord[]): UserSlotTourRecord => ({
  id: 70,
  slotTourId: someTour.id,
  expiresAt: "2030-05-07T12:00:00Z",
  currentBonusAmount: 5000,
  goals,
});

/**
 * `completed` follows from the goals, so a single open one makes it false, and a call without
 * goals makes it true.
 */
export const tourBonusOf = (...goals: TourGoalRecord[]): BonusRecord<"slot_tour"> => ({
  id: 500,
  type: "slot_tour",
  claimState: "CLAIMABLE",
  credits: 20_000,
  slotTourId: someTour.id,
  goals,
  completed: goals.every(({ completed }) => completed),
});

/**
 * `someTour` is known by default. Passing `entities` replaces that map as a whole and adds nothing
 * to it.
 */
export const withSlotTours =
  (slotTours: Partial<SlotToursState>) =>
  (state: RootState): RootState =>
    state.update("slotTours", (known) => ({
      ...known,
      entities: new Map([[someTour.id, someTour]]),
      ...slotTours,
    }));
