import { CountdownRegistry } from "#core/time/countdown-registry.ts";

const NEXT_ATTEMPT_SECONDS = 30;

/** Whatever still waits for the player then is offered again. */
export const fetchBonusesLater = (seconds = NEXT_ATTEMPT_SECONDS) =>
  CountdownRegistry.register("BONUSES", seconds);
