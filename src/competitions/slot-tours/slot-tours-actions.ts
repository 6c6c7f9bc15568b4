import { createAction } from "@reduxjs/toolkit";
import type { UserSlotTourRecord } from "#core/data/competition-records.ts";
import type { UserBalances } from "#core/data/player-records.ts";

export const slotToursCurrentFetchReceive = createAction<{ slotTour: UserSlotTourRecord }>(
  "SLOT_TOURS_CURRENT_FETCH_RECEIVE",
);
/** The tickets are spent. */
export const slotTourStarted = createAction<{ user: UserBalances }>("SLOT_TOUR_STARTED");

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
export const uiSlotToursTutorialSeenRestore = createAction<{ hasSeenTutorial: boolean }>(
  "UI_SLOT_TOURS_TUTORIAL_SEEN_RESTORE",
);
