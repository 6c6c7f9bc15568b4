/*
 * Ties two realtime messages about the piggy bank to the store: both dispatch `piggyBankFill`, and
 * `piggy_bank_full` also dispatches `loadPiggyBank`.
 */
import { news, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { loadPiggyBank } from "./piggy-bank/load-piggy-bank-thunks.ts";
import { piggyBankFill } from "./shop-actions.ts";

export const shopReactions: RealtimeReactions = {
  "game_event_aggregator_updated PiggyBank": news("piggyBank", (dispatch) => dispatch(piggyBankFill())),
  piggy_bank_full: news("piggyBank", (dispatch) => {
    dispatch(piggyBankFill());
    dispatch(loadPiggyBank());
  }),
};
