import { LINE_RESTORED, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { VipThunks } from "./vip-thunks.ts";

export const vipReactions: RealtimeReactions = {
  vip_updated: (dispatch) => dispatch(VipThunks.fetchLevelsAndStatus()),
  [LINE_RESTORED]: (dispatch) => dispatch(VipThunks.fetchLevelsAndStatus()),
};
