import { calculateSecondsUntil } from "#core/api/server-clock.ts";

/**
 * Many things go from phase to phase and never back. So an answer in an earlier phase than the known one was given before
 * the last news, unless that phase lasts until a time that is still ahead: then only the app's own clock has ended it, and
 * the server has put that off. A phase that only a newer app knows is no earlier one.
 */
export const isBehind = <Phase>(
  phases: readonly Phase[],
  answer: Phase,
  known: Phase | undefined,
  lastsUntil?: string | number,
) =>
  phases.includes(answer) &&
  known !== undefined &&
  phases.indexOf(answer) < phases.indexOf(known) &&
  !(lastsUntil !== undefined && calculateSecondsUntil(lastsUntil) > 0);
