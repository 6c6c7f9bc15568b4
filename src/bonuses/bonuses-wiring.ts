/*
 * Ties the end of each named countdown to the thunk that then has to run. This closes a circle: an
 * answer about bonuses starts countdowns, and their end asks anew or marks a bonus as ready.
 */
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { runAnnouncements } from "./announcements/run-announcements-thunks.ts";
import { fetchBonuses, notifyShopTimedComplete, notifyTimedComplete } from "./bonuses-thunks.ts";
import { reportEarned } from "./report-earned-thunks.ts";

export const wireBonuses: Wire = (dispatch) => {
  // The report of what was earned doesn't wait for the fetch; both are under way together.
  CountdownRegistry.onComplete("BONUSES", () => {
    dispatch(fetchBonuses());
    dispatch(reportEarned());
  });
  CountdownRegistry.onComplete("DAILY_BONUS", () => dispatch(fetchBonuses()));
  CountdownRegistry.onComplete("TIMED_BONUS", () => dispatch(notifyTimedComplete()));
  CountdownRegistry.onComplete("SHOP_TIMED_BONUS", () => dispatch(notifyShopTimedComplete()));
  CountdownRegistry.onComplete("ANNOUNCEMENTS", () => dispatch(runAnnouncements("update")));
};
