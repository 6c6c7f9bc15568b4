import type { SpinOffResult } from "#core/data/competition-records.ts";
import type { RootState } from "#core/store/root-state.ts";

/** From its announcement until it retires. */
export const selectSpinOff = (state: RootState) => state.get("spinOff").current;

/** The contest while it runs. */
const currentActive = (state: RootState) => {
  const spinOff = selectSpinOff(state);
  return spinOff?.state === "started" ? spinOff : undefined;
};

/** Known once the contest is over. Of equal games the first one wins. */
const winnerResult = (state: RootState) => {
  const spinOff = selectSpinOff(state);
  if (spinOff?.state !== "ended") return undefined;
  return spinOff.results.reduce<SpinOffResult | undefined>(
    (best, result) => (best && best.score >= result.score ? best : result),
    undefined,
  );
};

export const SpinOffSelectors = { currentActive, winnerResult };
