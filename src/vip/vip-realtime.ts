/*
 * Fetches levels and status anew when a vip_updated message comes in.
 */
import { news, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { VipThunks } from "./vip-thunks.ts";

export const vipReactions: RealtimeReactions = {
  vip_updated: news("vip", (dispatch) => dispatch(VipThunks.fetchLevelsAndStatus())),
};
