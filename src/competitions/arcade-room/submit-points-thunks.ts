/** Points are worth nothing until they are submitted, which costs tickets. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { findOut } from "#core/api/send-until-heard.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { fetchBalances } from "#profile/fetch-balances-thunks.ts";
import { submitScoreSuccess } from "./arcade-room-actions.ts";
import { ArcadeRoomSlice, selectArcadeRoomById, selectPointsForArcadeRoom } from "./arcade-room-state.ts";
import { ArcadeRoomThunks } from "./arcade-room-thunks.ts";

const { submitScoreStart, submitScoreError } = ArcadeRoomSlice.actions;

/**
 * Used in two places: before the question when the balance is too low, and after the server has
 * refused for lack of tickets.
 */
const offerTickets = () => UiActions.showPopup("shop-hot-deal", { shopType: "ARCADE_ROOM_TICKET_DEAL" });

/** The player is asked first. */
const startSubmission =
  (arcadeRoomId: number): AppThunk =>
  (dispatch, getState) => {
    // A room that isn't in the store counts as free, so the popup is asked for, and it hides
    // itself again because no started room stands behind it. A balance equal to the cost is
    // enough.
    const { submissionTicketCost = 0 } = selectArcadeRoomById(arcadeRoomId)(getState()) ?? {};
    const isAffordable = selectCurrentUser(getState()).tickets >= submissionTicketCost;
    dispatch(isAffordable ? UiActions.showPopup("arcade-submit-score", { arcadeRoomId }) : offerTickets());
  };

const submitPoints =
  (arcadeRoomId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Each start is followed by a success or an error action, whichever way the request ends.
    dispatch(submitScoreStart({ id: arcadeRoomId }));
    try {
      dispatch(submitScoreSuccess(await ApiClient.submitArcadePoints(arcadeRoomId)));
    } catch (error) {
      // They may be submitted all the same, and paid for: only the answer was lost, or another device was faster.
      const questions = [
        dispatch(ArcadeRoomThunks.fetchArcadeRooms()),
        dispatch(ArcadeRoomThunks.fetchArcadeRoomUserSubmissions(arcadeRoomId)),
        dispatch(fetchBalances()),
      ];
      // All three requests are already under way here. `allSettled` fulfils even if some of them
      // fail, so a failed refresh doesn't replace the original error.
      await findOut(error, Promise.allSettled(questions));
      dispatch(submitScoreError({ id: arcadeRoomId }));
      // Reads the state anew, after the refresh. If no points are left there is nothing to
      // explain, and the player sees no error.
      if (selectPointsForArcadeRoom(arcadeRoomId)(getState())) dispatch(explain(error, arcadeRoomId));
    }
  };

/**
 * Defined below its use, which works because `submitPoints` runs only after the module has been
 * evaluated.
 */
const explain =
  (error: unknown, arcadeRoomId: number): AppThunk =>
  (dispatch, getState) => {
    const type = isApiError(error) ? error.serverInfo.type : undefined;
    // The refreshed room counts as well as the error's type, and a room that has vanished is over
    // too.
    const isOver = type === "expired" || selectArcadeRoomById(arcadeRoomId)(getState())?.state !== "STARTED";
    // The order matters: missing tickets lead to the offer even if the room is over, and a server
    // that is out isn't mistaken for the end of the room.
    if (type === "not_enough_tickets") dispatch(offerTickets());
    else if (isOver && !isServerOut(error)) dispatch(UiActions.showPopup("arcade-room-submission-error"));
    else dispatch(UiActions.showPopup("unexpected-error"));
  };

export const ArcadeSubmission = { start: startSubmission, submit: submitPoints };
