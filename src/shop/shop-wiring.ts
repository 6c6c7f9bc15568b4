import type { Wire } from "#core/start/wiring.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { updateAvailabilities } from "./availabilities-thunks.ts";

export const wireShop: Wire = (dispatch) => {
  CountdownRegistry.onComplete("AVAILABILITIES", () => dispatch(updateAvailabilities()));
};
