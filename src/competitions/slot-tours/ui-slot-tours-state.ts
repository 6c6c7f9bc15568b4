import { createReducer } from "@reduxjs/toolkit";
import { bonusReceive } from "#bonuses/bonus-actions.ts";
import { tooltipHide } from "#chrome/tooltips/tooltip-actions.ts";
import { overlayShow } from "#overlays/ui-actions.ts";
import {
  highlightSpecialTour,
  type SidebarTabType,
  uiSlotToursSidebarTabChange,
  uiSlotToursSliderValueChange,
  uiSlotToursTutorialSeen,
  uiSlotToursTutorialSeenRestore,
} from "./slot-tours-actions.ts";

/** What the screens of the slot tours show. */
export interface UiSlotToursState {
  /** A new special tour that is pointed out to the player. */
  highlightSpecialTourId?: number;
  sidebarTabType: SidebarTabType;
  hasSeenTutorial: boolean;
  /** How many tickets the player wants to spend, as the slider stands. */
  sliderValue?: number;
}

const initialState: UiSlotToursState = { sidebarTabType: "description", hasSeenTutorial: false };

export const uiSlotToursReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(highlightSpecialTour, (state, { payload }) => {
      state.highlightSpecialTourId = payload.highlightSpecialTourId;
    })
    .addCase(tooltipHide, (state, { payload }) => {
      if (payload.type === "SPECIAL_TOUR") delete state.highlightSpecialTourId;
    })
    .addCase(uiSlotToursSidebarTabChange, (state, { payload }) => {
      state.sidebarTabType = payload.type;
    })
    .addCase(uiSlotToursSliderValueChange, (state, { payload }) => {
      state.sliderValue = payload.value;
    })
    .addCase(overlayShow, (state, { payload }) => {
      if (payload.type === "slot-tours-map") state.sidebarTabType = "description";
      if (payload.type === "slot-tours-hub") delete state.sliderValue;
    })
    .addCase(uiSlotToursTutorialSeenRestore, (state, { payload }) => {
      state.hasSeenTutorial = payload.hasSeenTutorial;
    })
    .addCase(uiSlotToursTutorialSeen, (state) => {
      state.hasSeenTutorial = true;
    })
    .addCase(bonusReceive, (state, { payload }) => {
      // Whoever has finished a tour needs no lesson.
      if (payload.bonus.type === "slot_tour") state.hasSeenTutorial = true;
    });
});
