import type { RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { loadPiggyBank } from "./piggy-bank/load-piggy-bank-thunks.ts";

export const shopReactions: RealtimeReactions = {
  piggy_bank_full: (dispatch) => dispatch(loadPiggyBank()),
};
