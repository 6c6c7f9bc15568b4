/** What a card shows of its game's state. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { LocalGameStatus } from "#device/local-games/local-game-records.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import { GameSelectors } from "../state/game-selectors.ts";

export interface CardState {
  /** Missing for a game that the app doesn't offer. */
  localGameStatus: LocalGameStatus | undefined;
  isPlayable: boolean;
  isJackpot: boolean;
  isDeviceSupported: boolean;
}

/** The cards are many, and each asks at every change of the state: so the lists are searched through only once. */
const selectGamesInLists = createSelector(
  [GameSelectors.playable, GameSelectors.jackpotSlots, GameSelectors.notSupportedGameIds],
  (playable, jackpots, notSupported) => ({
    playable: new Set(playable),
    jackpots: new Set(jackpots),
    notSupported: new Set(notSupported),
  }),
);

/** A new record each time: compare it by its fields. */
export const selectCardState =
  (gameId: number) =>
  (state: RootState): CardState => {
    const { playable, jackpots, notSupported } = selectGamesInLists(state);
    return {
      localGameStatus: LocalGameSelectors.status(state)[gameId],
      isPlayable: playable.has(gameId),
      isJackpot: jackpots.has(gameId),
      isDeviceSupported: !notSupported.has(gameId),
    };
  };
