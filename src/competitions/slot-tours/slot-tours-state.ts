import { createReducer } from "@reduxjs/toolkit";
import { bonusGone, bonusReceive } from "#bonuses/bonus-actions.ts";
import type { RootState } from "#core/store/root-state.ts";
import { wrapperSpin, wrapperWin } from "#game/bridge/wrapper-actions.ts";
import { GamePlayActions } from "#game/session/game-play-actions.ts";
import type { SlotTourRecord, TourGoalRecord, UserSlotTourRecord } from "../competition-records.ts";
import {
  slotTourEndStart,
  slotTourEndSuccess,
  slotTourStartError,
  slotTourStartStart,
  slotToursCurrentFetchError,
  slotToursCurrentFetchReceive,
  slotToursCurrentFetchStart,
  slotToursReceive,
} from "./slot-tours-actions.ts";

export interface SlotToursState {
  entities: Map<number, SlotTourRecord>;
  /** The tour that the player is on. */
  current?: UserSlotTourRecord;
  /** The tour whose bonus waits. Before that is collected no other one begins. */
  rewardedId?: number;
  /** "ERROR" also when the player is on no tour, as far as the app knows. */
  currentInitializationStatus: "INITIALIZING" | "READY" | "ERROR";
  isEnding: boolean;
  /** Until the new tour can be shown, so that a second tap starts no other one. */
  isStarting: boolean;
  /** The goal whose game is being played. */
  currentlyPlaying?: { tourId: number; goalNumber: number };
}

const initialState: SlotToursState = {
  entities: new Map(),
  currentInitializationStatus: "INITIALIZING",
  isEnding: false,
  isStarting: false,
};

export const selectCurrentTour = (state: RootState) => state.get("slotTours").current;

/** The goal that the player works towards. The session may still be that of an earlier tour. */
export const findPlayedGoal = ({ current, currentlyPlaying }: SlotToursState) =>
  current && currentlyPlaying?.tourId === current.id
    ? current.goals.find(({ number }) => number === currentlyPlaying.goalNumber)
    : undefined;

/** The app counts by itself, so that the bars move with each spin. What the server says later replaces it. */
function advance(state: SlotToursState, amounts: Partial<Record<TourGoalRecord["type"], number>>) {
  const goal = findPlayedGoal(state);
  const amount = goal && amounts[goal.type];
  if (!amount || goal.completed) return;
  goal.amountCollected = Math.min(goal.amountCollected + amount, goal.amountRequired);
  goal.completed = goal.amountCollected === goal.amountRequired;
}

export const slotToursReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(slotToursReceive, (state, { payload: { slotTour } }) => {
      state.entities.set(slotTour.id, slotTour);
    })
    .addCase(slotToursCurrentFetchStart, (state) => {
      state.currentInitializationStatus = "INITIALIZING";
    })
    .addCase(slotToursCurrentFetchReceive, (state, { payload }) => {
      state.current = payload.slotTour;
      state.currentInitializationStatus = "READY";
      state.isEnding = false;
      state.isStarting = false;
    })
    .addCase(slotToursCurrentFetchError, (state, { payload }) => {
      if (payload.isOnNoTour) delete state.current;
      state.currentInitializationStatus = state.current ? "READY" : "ERROR";
      state.isEnding = false;
    })

    .addCase(slotTourStartStart, (state) => {
      state.isStarting = true;
    })
    .addCase(slotTourStartError, (state) => {
      state.isStarting = false;
    })
    .addCase(slotTourEndStart, (state) => {
      state.isEnding = true;
    })
    .addCase(slotTourEndSuccess, (state) => {
      delete state.current;
      state.isEnding = false;
    })
    .addCase(bonusReceive, (state, { payload }) => {
      if (payload.bonus.type === "slot_tour") state.rewardedId = state.current?.id;
    })
    .addCase(bonusGone, (state, { payload }) => {
      // Collected on another device, where the next tour may run by now.
      const isOfTour = payload.bonusType === "slot_tour" && state.rewardedId === state.current?.id;
      if (isOfTour) delete state.current;
    })

    .addCase(GamePlayActions.sessionParameterReceive, (state, { payload }) => {
      const { tourId, goalNumber } = payload.gameSessionParameters ?? {};
      const isGoal = tourId !== undefined && tourId === state.current?.id && !!goalNumber;
      state.currentlyPlaying = isGoal ? { tourId, goalNumber } : undefined;
    })
    .addCase(wrapperSpin, (state, { payload: { totalBet } }) => {
      advance(state, { spin_more: 1, bet_more: Math.max(0, totalBet) });
    })
    .addCase(wrapperWin, (state, { payload: { win } }) => {
      advance(state, { win_more: win });
    });
});
