/*
 * Connects the two VIP countdowns to the store: the end of the warning countdown marks the status
 * as about to expire, and the end of the status itself fetches levels and status anew.
 */
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { VipThunks } from "./vip-thunks.ts";

export const wireVip: Wire = (dispatch) => {
  // The names must match those that waitForDowngrade registers in vip-thunks.ts.
  CountdownRegistry.onComplete("VIP_DOWNGRADE_WARNING", () => dispatch(VipThunks.setIsAboutToExpire()));
  CountdownRegistry.onComplete("VIP_DOWNGRADE", () => dispatch(VipThunks.fetchLevelsAndStatus()));
};
