import { createSelector } from "@reduxjs/toolkit";
import type { SlotTourRecord } from "#core/data/competition-records.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectGamePlayGameId, selectGameSessionData } from "#game/session/game-play-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import { VoucherSelectors } from "#shop/vouchers/voucher-selectors.ts";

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
  [(state: RootState) => state.get("slotTours").current],
  (tour) => new Map(tour?.goals.map((goal) => [goal.gameId, { ...goal, tourId: tour.id }])),
);

const tourGoalForCurrentGame = (state: RootState) => goalsPerGameId(state).get(selectGamePlayGameId(state));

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
const currentlyPlayingGoal = (state: RootState) => {
  const { current, currentlyPlaying } = state.get("slotTours");
  return current && currentlyPlaying?.tourId === current.id
    ? current.goals.find(({ number }) => number === currentlyPlaying.goalNumber)
    : undefined;
};

const numberOfGoalsReached = (state: RootState) =>
  state.get("slotTours").current?.goals.filter(({ completed }) => completed).length ?? 0;

const isFeatureLocked = (state: RootState) =>
  selectCurrentUserLevel(state) < selectSettings(state).slotTour.minimumUserLevel;

export const SlotTourSelectors = {
  isFeatureLocked,
  availableSpecialTours,
  specialTourForSkyscraper,
  goalsPerGameId,
  tourGoalForCurrentGame,
  isPlayingSlotTourGame,
  currentlyPlayingGoal,
  numberOfGoalsReached,
};
