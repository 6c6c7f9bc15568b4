import { type RealtimeReactions, withPayload } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { fetchBonuses } from "./bonuses-thunks.ts";
import { MysteryThunks } from "./mysteries/mysteries-thunks.ts";

export const bonusReactions: RealtimeReactions = {
  bonus: (dispatch) => dispatch(fetchBonuses()),
  // Each level brings one.
  level_up: (dispatch) => dispatch(fetchBonuses()),
  mystery_completed: withPayload(isRecordWith({ id: isNumber }), (dispatch, { id }) =>
    dispatch(MysteryThunks.completeMystery(id)),
  ),
};
