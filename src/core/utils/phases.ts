/**
 * Many things go from phase to phase and never back. So an answer in an earlier phase than the known one was given before
 * the last news. A phase that only a newer app knows is no earlier one.
 */
export const isBehind = <Phase>(phases: readonly Phase[], answer: Phase, known: Phase | undefined) =>
  phases.includes(answer) && known !== undefined && phases.indexOf(answer) < phases.indexOf(known);
