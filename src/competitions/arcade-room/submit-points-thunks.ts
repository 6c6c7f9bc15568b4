/** Points are worth nothing until they are submitted, which costs tickets. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { fetchTickets } from "#profile/fetch-tickets-thunks.ts";
import { submitScoreSuccess } from "./arcade-room-actions.ts";
import { ArcadeRoomSlice, selectArcadeRoomById } from "./arcade-room-state.ts";
import { ArcadeRoomThunks } from "./arcade-room-thunks.ts";

const { submitScoreStart, submitScoreError } = ArcadeRoomSlice.actions;

const offerTickets = () => UiActions.showPopup("shop-hot-deal", { shopType: "ARCADE_ROOM_TICKET_DEAL" });

/** The player is asked first. */
const startSubmission =
  (arcadeRoomId: number): AppThunk =>
  (dispatch, getState) => {
    const { submissionTicketCost = 0 } = selectArcadeRoomById(arcadeRoomId)(getState()) ?? {};
    const isAffordable = selectCurrentUser(getState()).tickets >= submissionTicketCost;
    dispatch(isAffordable ? UiActions.showPopup("arcade-submit-score", { arcadeRoomId }) : offerTickets());
  };

const submitPoints =
  (arcadeRoomId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (selectArcadeRoomById(arcadeRoomId)(getState())?.isSubmitting) return;
    dispatch(submitScoreStart({ id: arcadeRoomId }));
    try {
      dispatch(submitScoreSuccess(await ApiClient.submitArcadePoints(arcadeRoomId)));
    } catch (error) {
      dispatch(explain(error));
      // They may be submitted all the same, and paid for, if only the answer was lost.
      await Promise.allSettled([
        dispatch(ArcadeRoomThunks.fetchArcadeRooms()),
        dispatch(ArcadeRoomThunks.fetchArcadeRoomUserSubmissions(arcadeRoomId)),
        dispatch(fetchTickets()),
      ]);
      dispatch(submitScoreError({ id: arcadeRoomId }));
    }
  };

const explain = (error: unknown) => {
  if (isApiError(error) && error.serverInfo.type === "not_enough_tickets") return offerTickets();
  return UiActions.showPopup(isServerOut(error) ? "unexpected-error" : "arcade-room-submission-error");
};

export const ArcadeSubmission = { start: startSubmission, submit: submitPoints };
