import { news, newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { runAnnouncements } from "./announcements/run-announcements-thunks.ts";
import { fetchBonuses, recountBonuses } from "./bonuses-thunks.ts";
import { MysteryThunks } from "./mysteries/mysteries-thunks.ts";

export const bonusReactions: RealtimeReactions = {
  bonus: news("bonuses", (dispatch) => dispatch(fetchBonuses())),
  // What a button offers is what the player gets: each of these changes what the bonuses are worth.
  friend_added: news("friends", (dispatch) => dispatch(recountBonuses())),
  friend_reactivated: news("friends", (dispatch) => dispatch(recountBonuses())),
  vip_updated: news("vip", (dispatch) => dispatch(recountBonuses())),
  mystery_completed: newsWith("vouchers", isRecordWith({ id: isNumber }), (dispatch, { id }) =>
    dispatch(MysteryThunks.completeMystery(id)),
  ),
  // Each level brings a bonus, and some have vouchers and news of their own.
  level_up: news("level", (dispatch) => {
    dispatch(fetchBonuses());
    dispatch(UserVouchers.fetchUserVouchers());
    dispatch(runAnnouncements("fetchAllTypes"));
  }),
};
