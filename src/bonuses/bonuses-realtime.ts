import type { RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { fetchBonuses } from "./bonuses-thunks.ts";

export const bonusReactions: RealtimeReactions = {
  bonus: (dispatch) => dispatch(fetchBonuses()),
  // Each level brings one.
  level_up: (dispatch) => dispatch(fetchBonuses()),
};
