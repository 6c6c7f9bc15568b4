import { wait } from "#core/time/wait.ts";

/** Each pause is twice as long as the one before, up to the longest. */
const FIRST_PAUSE_MS = 2000;
const LONGEST_PAUSE_MS = 30_000;

/** Loads a picture once the line lets it through. Gives whether it came while it was still wanted. */
export async function keepTrying(
  load: () => Promise<void>,
  isWanted: () => boolean,
  pauseMs = FIRST_PAUSE_MS,
): Promise<boolean> {
  try {
    await load();
  } catch {
    await wait(pauseMs);
    return isWanted() && keepTrying(load, isWanted, Math.min(2 * pauseMs, LONGEST_PAUSE_MS));
  }
  return isWanted();
}
