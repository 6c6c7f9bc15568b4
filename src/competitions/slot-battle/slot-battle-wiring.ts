import type { Wire } from "#core/start/wiring.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { slotBattleTimerShow } from "./slot-battle-actions.ts";

export const wireSlotBattle: Wire = (dispatch) => {
  NamedTimers.on("SLOT_BATTLE_TIMER_SHOW", () => dispatch(slotBattleTimerShow()));
};
