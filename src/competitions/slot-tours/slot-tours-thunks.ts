import { receiveBonus } from "#bonuses/bonuses-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentTour } from "./slot-tours-state.ts";

/** The map of the tour that the player is on, or the hall where tours begin. */
const openSlotToursOverlay = (): AppThunk => (dispatch, getState) => {
  dispatch(UiActions.showOverlay(selectCurrentTour(getState()) ? "slot-tours-map" : "slot-tours-hub"));
};

const openTourMapFromHub = (): AppThunk => (dispatch, getState) => {
  const isMapOpen = selectUi(getState())
    .get("overlays")
    .some(({ type }) => type === "slot-tours-map");
  dispatch(isMapOpen ? UiActions.hideOverlay("slot-tours-hub") : openSlotToursOverlay());
};

const endTour = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const tour = selectCurrentTour(getState());
  if (!tour) return;
  try {
    const { bonus } = await ApiClient.endTour(tour.id);
    dispatch(receiveBonus(bonus));
  } catch {
    dispatch(openSlotToursOverlay());
  } finally {
    dispatch(UiActions.hidePopup("end-slot-tour-confirmation"));
  }
};

export const SlotToursThunks = { openSlotToursOverlay, openTourMapFromHub, endTour };
