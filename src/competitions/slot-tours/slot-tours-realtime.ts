/*
 * Maps the server's realtime events about slot tours to thunks. A completed goal names the
 * player's tour in its payload, which is checked for a numeric id first; the other two events need
 * no payload here.
 */
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { news, newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { SlotTourThunks } from "./slot-tours-thunks.ts";
import { SlotTourUiThunks } from "./slot-tours-ui-thunks.ts";

export const slotTourReactions: RealtimeReactions = {
  slot_tour_goal_completed: newsWith(
    "slotTour",
    isRecordWith({ userSlotTourId: isNumber }),
    (dispatch, { userSlotTourId }) =>
      dispatch(SlotTourUiThunks.showGoalCompletedNotification(userSlotTourId)),
  ),
  slot_tour_completed: news("slotTour", (dispatch) => {
    // Decided from the state as it is now, before the bonuses are asked for.
    dispatch(SlotTourUiThunks.showTourCompleted());
    dispatch(fetchBonuses());
  }),
  slot_tour_cancelled: news("slotTour", (dispatch) => dispatch(SlotTourThunks.fetchBonusIfNeeded())),
};
