/*
 * Names the events that pass between the slot tour thunks, the reducers and the storage of the
 * tutorial flag. A fetch of the player's own tour opens with its start action and settles with
 * either the tour or the error. Starting and ending a tour are announced before the outcome is
 * known, so that the state can hold a flag meanwhile. The strings are what reducers match on, so
 * no two actions may share one.
 */
import { createAction } from "@reduxjs/toolkit";
import { createBalanceAction } from "#core/state/balance-action.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { SlotTourRecord, UserSlotTourRecord } from "../competition-records.ts";

export const slotToursReceive = createAction<{ slotTour: SlotTourRecord }>("SLOT_TOURS_RECEIVE");

export const slotToursCurrentFetchStart = createAction("SLOT_TOURS_CURRENT_FETCH_START");
/**
 * Besides replacing the current tour, the reducer takes this as the end of any start or end under
 * way and clears both flags.
 */
export const slotToursCurrentFetchReceive = createAction<{ slotTour: UserSlotTourRecord }>(
  "SLOT_TOURS_CURRENT_FETCH_RECEIVE",
);
/** There was no answer, or the player is on no tour. Only the latter is a reason to forget one. */
export const slotToursCurrentFetchError = createAction<{ isOnNoTour: boolean }>(
  "SLOT_TOURS_CURRENT_FETCH_ERROR",
);

/**
 * Sets `isStarting`, which `slotTourStarted` doesn't clear in the slot tours reducer: it lasts
 * until the new tour is received or the start fails.
 */
export const slotTourStartStart = createAction("SLOT_TOUR_START_START");
/** The tickets are spent. */
export const slotTourStarted = createBalanceAction<{ user: UserBalances }>("SLOT_TOUR_STARTED");
export const slotTourStartError = createAction("SLOT_TOUR_START_ERROR");

/**
 * While this is pending, `fetchBonusIfNeeded` asks for no bonuses.
 */
export const slotTourEndStart = createAction("SLOT_TOUR_END_START");
export const slotTourEndSuccess = createAction("SLOT_TOUR_END_SUCCESS");

export type SidebarTabType = "description" | "goal";

export const highlightSpecialTour = createAction<{ highlightSpecialTourId: number }>(
  "HIGHLIGHT_SPECIAL_TOUR",
);
export const uiSlotToursSidebarTabChange = createAction<{ type: SidebarTabType }>(
  "UI_SLOT_TOURS_SIDE_BAR_TAB_CHANGE",
);
export const uiSlotToursSliderValueChange = createAction<{ value: number }>(
  "UI_SLOT_TOURS_SLIDER_VALUE_CHANGE",
);
export const uiSlotToursTutorialSeen = createAction("UI_SLOT_TOURS_TUTORIAL_SEEN");
/**
 * Kept apart from the action above, which is also written to storage: a restored value needs no
 * writing back.
 */
export const uiSlotToursTutorialSeenRestore = createAction<{ hasSeenTutorial: boolean }>(
  "UI_SLOT_TOURS_TUTORIAL_SEEN_RESTORE",
);
