/*
 * When the timer set for an hour before the battle's end fires, dispatches the show action.
 */
import type { Wire } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { slotBattleTimerShow } from "./slot-battle-actions.ts";

export const wireSlotBattle: Wire = (dispatch) => {
  NamedTimers.on("SLOT_BATTLE_TIMER_SHOW", () => dispatch(slotBattleTimerShow()));
};
