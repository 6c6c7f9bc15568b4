import { useState } from "react";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGamePlayGameId } from "#game/session/game-play-state.ts";
import { HighlightedGame } from "./highlighted-game.tsx";

/** The game in play has a new level for high rollers. */
export default function HighrollerLevelUpGamePopup() {
  const [gameId] = useState(useAppSelector(selectGamePlayGameId));
  return <HighlightedGame gameId={gameId} gameStartOrigin="highrollerLevelUp" />;
}
