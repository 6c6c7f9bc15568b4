/*
 * Joins a wished game with what the store knows of it and feeds the result to
 * HighlightGameTemplate. While the game is on offer the screen follows the store; once it isn't,
 * an effect withdraws the wish and useLastKnown supplies the last record for the time the screen
 * is still mounted. The same hook serves the popup for the wish itself.
 */
import { useEffect, useState } from "react";
import { activeMysteries } from "#bonuses/mysteries/mysteries-selectors.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { LocalGameSelectors } from "#device/local-games/local-game-selectors.ts";
import type { GameMode, GameStartOrigin } from "#game/session/game-session-records.ts";
import { highlightGameHide } from "../state/game-highlight-actions.ts";
import { GameSelectors } from "../state/game-selectors.ts";
import { LobbySelectors } from "../state/lobby-selectors.ts";
import { selectUserGameById } from "../state/user-games-state.ts";
import { HighlightGameTemplate } from "./highlight-game-template.tsx";

interface HighlightedGameProps {
  gameId: number;
  gameStartOrigin: GameStartOrigin;
  gameMode?: GameMode;
  message?: string;
}

/** A game as the lobby has it now. When the lobby loses it, the popup goes, and shows it until it is gone. */
export function HighlightedGame({ gameId, gameStartOrigin, gameMode, message }: HighlightedGameProps) {
  const dispatch = useAppDispatch();
  // Undefined when the lobby doesn't list the game, which counts as gone below.
  const offered = useAppSelector((state) =>
    LobbySelectors.lobbyGamesAllAvailable(state).find(({ id }) => id === gameId),
  );
  const isOpen = useAppSelector((state) => GameSelectors.playable(state).includes(gameId));
  const localGameStatus = useAppSelector((state) => LocalGameSelectors.status(state)[gameId]);
  const userGame = useAppSelector(selectUserGameById(gameId));
  const isLobbyModeHighroller = useAppSelector(LobbySelectors.isLobbyModeHighroller);

  // Nobody shall look for a bonus that isn't hidden there any more.
  const isMysteryOver = useAppSelector(
    (state) => gameMode === "mystery" && !activeMysteries(state).some((mystery) => mystery.gameId === gameId),
  );
  // A game that is missing and one whose status isn't "active" are treated alike. For a mystery,
  // the end of its bonus is enough, even with the game still on offer.
  const isGone = offered?.status !== "active" || isMysteryOver;
  // Dispatching belongs in an effect, not in rendering; with isGone as dependency it runs when
  // that changes, not on each render.
  useEffect(() => {
    if (isGone) dispatch(highlightGameHide());
  }, [isGone, dispatch]);

  // Still undefined if the lobby never had the game while this was mounted; then nothing is drawn.
  const game = useLastKnown(offered);
  return (
    game && (
      <HighlightGameTemplate
        game={game}
        gameStartOrigin={gameStartOrigin}
        localGameStatus={localGameStatus}
        userGame={userGame}
        isLobbyModeHighroller={isLobbyModeHighroller}
        gameMode={gameMode ?? game.gameMode}
        isPlayable={isOpen || gameStartOrigin === "highrollerLevelUp"}
        customMessage={message}
      />
    )
  );
}

/** What has gone stays in sight while its screen fades out. */
export function useLastKnown<Value>(value: Value | undefined) {
  const [last, setLast] = useState(value);
  // Setting state while rendering is allowed here because the comparison ends it: the repeated
  // render finds value and last equal. A bare setLast would loop.
  if (value !== undefined && value !== last) setLast(value);
  return value ?? last;
}
