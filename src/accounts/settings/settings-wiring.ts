/*
 * Dispatches the postponed VIP status update when its named timer hands it over.
 */
import type { Wire } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";

export const wireSettings: Wire = (dispatch) => {
  NamedTimers.on("PUBLIC_VIP_LEVEL_UPDATE_ON_SERVER", (update) => dispatch(update));
};
