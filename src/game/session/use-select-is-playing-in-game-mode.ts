/*
 * Tells a component whether isPlayedFor holds for one game and mode; the answer is false while
 * either is undefined.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import type { GameMode } from "./game-session-records.ts";
import { isPlayedFor } from "./session-purpose-selectors.ts";

export const useSelectIsPlayingInGameMode = (gameId?: number, gameMode?: GameMode) =>
  useAppSelector(
    (state) => gameId !== undefined && gameMode !== undefined && isPlayedFor(state, { gameId, gameMode }),
  );
