import type { Wire } from "#core/start/wiring.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { spinOffNotifyRetired } from "./spin-off-actions.ts";

/** The lobby can do without the code. Who has started a countdown has it already. */
export const wireSpinOff: Wire = (dispatch) => {
  CountdownRegistry.onComplete("SPIN_OFF_UNTIL_LIVE", async () => {
    const { SpinOffThunks } = await import("./spin-off-thunks.ts");
    dispatch(SpinOffThunks.notifySpinOffStarted());
  });
  CountdownRegistry.onComplete("SPIN_OFF_UNTIL_ENDED", async () => {
    const { SpinOffThunks } = await import("./spin-off-thunks.ts");
    dispatch(SpinOffThunks.notifySpinOffEnded());
  });
  CountdownRegistry.onComplete("SPIN_OFF_UNTIL_RETIRED", () => dispatch(spinOffNotifyRetired()));
};
