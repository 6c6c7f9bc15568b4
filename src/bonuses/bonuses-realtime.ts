import { LINE_RESTORED, type RealtimeReactions, withPayload } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { runAnnouncements } from "./announcements/run-announcements-thunks.ts";
import { fetchBonuses } from "./bonuses-thunks.ts";
import { MysteryThunks } from "./mysteries/mysteries-thunks.ts";

export const bonusReactions: RealtimeReactions = {
  bonus: (dispatch) => dispatch(fetchBonuses()),
  // A new level may have been missed, which its bonus tells as well.
  [LINE_RESTORED]: (dispatch) => dispatch(fetchBonuses()),
  mystery_completed: withPayload(isRecordWith({ id: isNumber }), (dispatch, { id }) =>
    dispatch(MysteryThunks.completeMystery(id)),
  ),
  // Each level brings a bonus, and some have vouchers and news of their own.
  level_up(dispatch) {
    dispatch(fetchBonuses());
    dispatch(UserVouchers.fetchUserVouchers());
    dispatch(runAnnouncements("fetchAllTypes"));
  },
};
