import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectPlayedPurposeId } from "#game/session/game-play-state.ts";
import type { SpinOffResult } from "../competition-records.ts";

/** From its announcement until it retires. */
export const selectSpinOff = (state: RootState) => state.get("spinOff").current;

/** The contest while it runs. */
const currentActive = (state: RootState) => {
  const spinOff = selectSpinOff(state);
  return spinOff?.state === "started" ? spinOff : undefined;
};

/** There is something to look at, from its first spin to the end of its results. */
const hasBegun = (state: RootState) => {
  const spinOff = selectSpinOff(state);
  return spinOff !== undefined && spinOff.state !== "published";
};

/** The results from the least played game to the winner. Of equal games the one that the server names first is ahead. */
const ranking = createSelector([(state: RootState) => selectSpinOff(state)?.results], (results = []) =>
  [...results].reverse().sort((one, other) => one.score - other.score),
);

/** Known once the contest is over. */
const finalRanking = (state: RootState): readonly SpinOffResult[] =>
  selectSpinOff(state)?.state === "ended" ? ranking(state) : [];
const winnerResult = (state: RootState) => finalRanking(state).at(-1);
const loserGameId = (state: RootState) => finalRanking(state)[0]?.gameId;

/** For this contest, and not for the one before. */
const isPlayingSpinOffGame = (state: RootState) => {
  const playedId = selectPlayedPurposeId(state, "spin-off");
  return playedId !== undefined && playedId === selectSpinOff(state)?.id;
};

export const SpinOffSelectors = {
  currentActive,
  hasBegun,
  ranking,
  winnerResult,
  loserGameId,
  isPlayingSpinOffGame,
};
