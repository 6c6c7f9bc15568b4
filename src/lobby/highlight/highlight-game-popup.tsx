/*
 * Reads the wish from the UI state and hands it to HighlightedGame, keyed by game so that a new
 * wish starts with fresh state.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { HighlightedGame, useLastKnown } from "./highlighted-game.tsx";

/** Offers the game that the player has asked for. */
export default function HighlightGamePopup() {
  const current = useAppSelector((state) => selectUi(state).get("highlightGame"));
  // A wish without gameId is passed as undefined, so the last real one stays; before any wish,
  // nothing renders.
  const {
    gameId,
    gameStartOrigin = "lobby",
    gameMode,
    message,
  } = useLastKnown(current.gameId === undefined ? undefined : current) ?? {};
  return (
    gameId !== undefined && (
      <HighlightedGame
        key={gameId}
        gameId={gameId}
        gameStartOrigin={gameStartOrigin}
        gameMode={gameMode}
        message={message}
      />
    )
  );
}
