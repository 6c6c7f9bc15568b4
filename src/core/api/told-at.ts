/**
 * When the server has said something, by its own clock. What many answers tell, such as the player's balance, is so
 * known from what is out of date, whichever answer comes first.
 */
import { isRecord } from "#core/utils/shapes.ts";
import { getServerDate } from "./server-clock.ts";

/** Of answers, and of the records in them. */
const times = new WeakMap<object, number>();

export function noteTime(answer: Record<string, unknown>, time: number) {
  for (const value of [answer, ...Object.values(answer)]) if (isRecord(value)) times.set(value, time);
}

/** In milliseconds since 1970. What is of no answer the server has pushed, just now. */
export const toldAt = (answer?: object) => (answer && times.get(answer)) ?? getServerDate();
