import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import { type RealtimeReactions, withPayload } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { SlotTourThunks } from "./slot-tours-thunks.ts";
import { SlotTourUiThunks } from "./slot-tours-ui-thunks.ts";

export const slotTourReactions: RealtimeReactions = {
  slot_tour_goal_completed: withPayload(
    isRecordWith({ userSlotTourId: isNumber }),
    (dispatch, { userSlotTourId }) =>
      dispatch(SlotTourUiThunks.showGoalCompletedNotification(userSlotTourId)),
  ),
  slot_tour_completed(dispatch) {
    dispatch(SlotTourUiThunks.showTourCompleted());
    dispatch(fetchBonuses());
  },
  slot_tour_cancelled: (dispatch) => dispatch(SlotTourThunks.fetchBonusIfNeeded()),
};
