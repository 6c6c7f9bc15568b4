/*
 * Ties the ends of the contest's countdowns, and the timer for news, to the thunks that handle
 * them. The thunks are imported as a type only and loaded when one of these fires, which keeps
 * them out of the code that does the wiring.
 */
import type { Wire } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import type { SpinOffThunks } from "./spin-off-thunks.ts";

/** The lobby can do without the code. Who has started a countdown has it already. */
export const wireSpinOff: Wire = (dispatch) => {
  const run = (name: Extract<keyof typeof SpinOffThunks, `notify${string}` | "lookForNews">) => async () => {
    const code = await import("./spin-off-thunks.ts");
    dispatch<unknown>(code.SpinOffThunks[name]());
  };
  CountdownRegistry.onComplete("SPIN_OFF_UNTIL_LIVE", run("notifySpinOffStarted"));
  CountdownRegistry.onComplete("SPIN_OFF_UNTIL_ENDED", run("notifySpinOffEnded"));
  CountdownRegistry.onComplete("SPIN_OFF_UNTIL_RETIRED", run("notifySpinOffRetired"));
  NamedTimers.on("SPIN_OFF_NEWS", run("lookForNews"));
};
