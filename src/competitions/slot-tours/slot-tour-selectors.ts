import { createSelector } from "@reduxjs/toolkit";
import type { BonusRecord } from "#bonuses/bonus-records.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { MAX_NUMBER_OF_TOUR_GOALS } from "#core/constants.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { isOneOf } from "#core/utils/shapes.ts";
import {
  selectGamePlayGameId,
  selectGameSessionData,
  selectIsLeavingGame,
} from "#game/session/game-play-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";
import type { SlotTourRecord, TourGoalRecord, UserSlotTourRecord } from "../competition-records.ts";
import { findPlayedGoal, selectCurrentTour } from "./slot-tours-state.ts";

/** A tour that a voucher opens for a while. */
export interface SpecialTour extends SlotTourRecord {
  /** Milliseconds. */
  expiresAt: number;
  voucherId: number;
}

/** The one that ends first comes first; of those, the cheapest. */
const availableSpecialTours = createSelector(
  [VoucherSelectors.selectSlotTourVouchers, (state: RootState) => state.get("slotTours").entities],
  (vouchers, tours): SpecialTour[] =>
    [...vouchers.values()]
      .flatMap(({ id, expiresAt, target }) => {
        const tour = tours.get(target.id);
        return tour ? [{ ...tour, expiresAt, voucherId: id }] : [];
      })
      .sort((one, other) => one.expiresAt - other.expiresAt || one.ticketCost - other.ticketCost),
);

const specialTourForSkyscraper = createSelector([availableSpecialTours], (tours) =>
  tours.find((tour) => tour.skyscraperImageUrl),
);

/** The goals of the tour that the player is on, in their order, each with the tour's id. */
const goalsPerGameId = createSelector(
  [selectCurrentTour],
  (tour) => new Map(tour?.goals.map((goal) => [goal.gameId, { ...goal, tourId: tour.id }])),
);

/** None for a player on the way out of the game. */
const tourGoalForCurrentGame = (state: RootState) =>
  selectIsLeavingGame(state) ? undefined : goalsPerGameId(state).get(selectGamePlayGameId(state));

/** The tour's own session, and not just a game that is also a goal. */
const isPlayingSlotTourGame = (state: RootState) => {
  const { current, currentlyPlaying } = state.get("slotTours");
  const goal = tourGoalForCurrentGame(state);
  return (
    goal !== undefined &&
    selectGameSessionData(state)?.gameMode === "slot-tour" &&
    currentlyPlaying?.tourId === current?.id &&
    currentlyPlaying?.goalNumber === goal.number
  );
};

/** The goal that the player works towards in this game. */
const currentlyPlayingGoal = (state: RootState) => findPlayedGoal(state.get("slotTours"));

const hasBonus = (state: RootState) => BonusSelectors.slotTour(state) !== undefined;

/** Until its bonus is collected, a tour that is over comes before the next one. */
const shownTour = (state: RootState) => BonusSelectors.slotTour(state) ?? selectCurrentTour(state);

/** What the app knows of that tour, as soon as it does. */
const currentSlotTour = (state: RootState) =>
  state.get("slotTours").entities.get(shownTour(state)?.slotTourId ?? Number.NaN);

const currentGoals = (state: RootState): readonly TourGoalRecord[] | undefined => shownTour(state)?.goals;

const numberOfGoalsReached = (state: RootState) =>
  currentGoals(state)?.filter(({ completed }) => completed).length ?? 0;

const MAP_LAYOUTS = ["standard_3", "standard_4", "standard_5"] as const;
export type MapLayout = (typeof MAP_LAYOUTS)[number];
const isMapLayout = isOneOf(...MAP_LAYOUTS);

/** How the goals lie on the map. A tour that asks for no layout that there is gets one by its number of goals. */
const currentMapLayout = (state: RootState): MapLayout | undefined => {
  const layout = currentSlotTour(state)?.mapLayout;
  if (isMapLayout(layout)) return layout;
  const goalCount = currentGoals(state)?.length;
  return MAP_LAYOUTS.find(
    (each) => goalCount && each === `standard_${Math.max(3, Math.min(goalCount, MAX_NUMBER_OF_TOUR_GOALS))}`,
  );
};

/** All that the map shows. Of a tour that the app couldn't load it is only what the player has done. */
export interface TourView {
  slotTour: SlotTourRecord | undefined;
  layout: MapLayout | undefined;
  goals: readonly TourGoalRecord[];
  /** Once the tour is over. */
  bonus: BonusRecord<"slot_tour"> | undefined;
  userTour: UserSlotTourRecord | undefined;
}

const tourView = createSelector(
  [currentSlotTour, currentMapLayout, currentGoals, BonusSelectors.slotTour, selectCurrentTour],
  (slotTour, layout, goals, bonus, userTour): TourView | undefined =>
    goals && { slotTour, layout, goals, bonus, userTour },
);

const isFeatureLocked = (state: RootState) =>
  selectCurrentUserLevel(state) < selectSettings(state).slotTour.minimumUserLevel;

export const SlotTourSelectors = {
  isFeatureLocked,
  hasBonus,
  shownTour,
  currentSlotTour,
  tourView,
  availableSpecialTours,
  specialTourForSkyscraper,
  goalsPerGameId,
  tourGoalForCurrentGame,
  isPlayingSlotTourGame,
  currentlyPlayingGoal,
  numberOfGoalsReached,
};
