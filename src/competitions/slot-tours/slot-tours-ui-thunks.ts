/** Which screen of the slot tours the player sees, and when. */
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { inGameNotificationsAdd } from "#game/session/in-game/in-game-actions.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { SlotTourSelectors } from "./slot-tour-selectors.ts";
import {
  type SidebarTabType,
  uiSlotToursSidebarTabChange,
  uiSlotToursSliderValueChange,
  uiSlotToursTutorialSeen,
} from "./slot-tours-actions.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";
import { SlotTourThunks } from "./slot-tours-thunks.ts";

/** The one way in. What the app knows decides at once, and the server's answer may correct it. */
const openSlotToursOverlay = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  if (SlotTourSelectors.hasBonus(state)) {
    dispatch(UiActions.showOverlay("slot-tours-map"));
    return;
  }
  if (SlotTourSelectors.isFeatureLocked(state)) {
    dispatch(UiActions.showOverlay("slot-tours-locked"));
    return;
  }
  if (selectCurrentTour(state)) {
    dispatch(UiActions.showOverlay("slot-tours-map"));
    // The map opens with the tour's description.
    if (SlotTourSelectors.isPlayingSlotTourGame(state)) dispatch(switchSidebarTab("goal"));
  } else {
    if (!state.get("uiSlotTours").hasSeenTutorial) dispatch(UiActions.showOverlay("slot-tours-tutorial"));
    dispatch(UiActions.showOverlay("slot-tours-hub"));
  }
  await dispatch(SlotTourThunks.fetchCurrent());
  if (!selectCurrentTour(getState())) await dispatch(fetchBonuses());
  dispatch(correctOverlay());
};

/** A tour has begun or ended, maybe elsewhere. Whoever has closed the slot tours meanwhile isn't called back. */
const correctOverlay = (): AppThunk => (dispatch, getState) => {
  const isMapOpen = isOpen(getState(), "slot-tours-map");
  const isHubOpen = isOpen(getState(), "slot-tours-hub");
  if (SlotTourSelectors.shownTour(getState())) {
    // With both open the player has gone from the map to the hub.
    if (!isHubOpen || isMapOpen) return;
    dispatch(UiActions.showOverlay("slot-tours-map"));
    dispatch(UiActions.hideOverlay("slot-tours-hub"));
  } else if (isMapOpen) {
    dispatch(UiActions.showOverlay("slot-tours-hub"));
    dispatch(UiActions.hideOverlay("slot-tours-map"));
  }
};

const isOpen = (state: RootState, type: "slot-tours-hub" | "slot-tours-map") =>
  overlayTypesAsList(state).includes(type);

/** A map that isn't known yet takes the hub's place when it is. */
const openTourMapFromHub = (): AppThunk => (dispatch, getState) => {
  if (!isOpen(getState(), "slot-tours-map")) dispatch(openSlotToursOverlay());
  if (isOpen(getState(), "slot-tours-map")) dispatch(UiActions.hideOverlay("slot-tours-hub"));
};

/** Whoever plays a game of the tour outside the tour learns first that it doesn't count. */
const hideTourMap = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const goal = SlotTourSelectors.tourGoalForCurrentGame(state);
  const isGoalOpen = goal && !goal.completed && !SlotTourSelectors.hasBonus(state);
  const isPlayedInVain = isGoalOpen && !SlotTourSelectors.isPlayingSlotTourGame(state);
  dispatch(
    isPlayedInVain ? UiActions.showPopup("tour-goal-session-info") : UiActions.hideOverlay("slot-tours-map"),
  );
};

const hideTutorialOverlay = (): AppThunk => (dispatch) => {
  dispatch(UiActions.hideOverlay("slot-tours-tutorial"));
  dispatch(uiSlotToursTutorialSeen());
};

const switchSidebarTab = (type: SidebarTabType) => uiSlotToursSidebarTabChange({ type });

/** Only over the game that has brought the player to the end. */
const showTourCompleted = (): AppThunk => (dispatch, getState) => {
  if (SlotTourSelectors.isPlayingSlotTourGame(getState()))
    dispatch(UiActions.showOverlay("slot-tours-completed"));
};

/** The last goal is celebrated with the whole tour. The server may have counted the one in play before the app. */
const showGoalCompletedNotification =
  (userSlotTourId: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const played = SlotTourSelectors.currentlyPlayingGoal(state);
    const isGoalLeft = selectCurrentTour(state)?.goals.some((goal) => !goal.completed && goal !== played);
    if (!isGoalLeft || !SlotTourSelectors.isPlayingSlotTourGame(state)) return;
    const ingameNotification = {
      type: "SLOT_TOUR_GOAL_REACHED",
      id: `${userSlotTourId}`,
      data: undefined,
    } as const;
    dispatch(inGameNotificationsAdd({ ingameNotification }));
  };

/** The lobby marks the games of the tour that the player is on. Whoever looks at its map may have missed its end. */
export const followCurrentTour = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (SlotTourSelectors.isFeatureLocked(getState())) return;
  await dispatch(SlotTourThunks.fetchCurrent());
  dispatch(correctOverlay());
};

export const SlotTourUiThunks = {
  openSlotToursOverlay,
  correctOverlay,
  openTourMapFromHub,
  hideTourMap,
  hideTutorialOverlay,
  switchSidebarTab,
  changeSliderValue: (value: number) => uiSlotToursSliderValueChange({ value }),
  showTourCompleted,
  showGoalCompletedNotification,
};
