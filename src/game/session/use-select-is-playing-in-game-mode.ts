import { useAppSelector } from "#core/store/hooks.ts";
import { selectGamePlayGameId, selectGameSessionData } from "./game-play-state.ts";
import type { GameMode } from "./game-session-records.ts";

export const useSelectIsPlayingInGameMode = (gameId?: number, gameMode?: GameMode) =>
  useAppSelector(
    (state) =>
      gameId !== undefined &&
      gameMode !== undefined &&
      selectGameSessionData(state)?.gameMode === gameMode &&
      selectGamePlayGameId(state) === gameId,
  );
