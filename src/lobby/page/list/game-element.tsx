import { LobbyGameHighlightContent } from "#chrome/highlights/bubbles/lobby-game-highlight-content.tsx";
import { WithHighlight } from "#chrome/highlights/with-highlight.tsx";
import { useIsNear } from "#ui-kit/scrolling/nearness.tsx";
import type { CardGame } from "../../cards/card-picture.tsx";
import { GameSpacer } from "../../cards/decorations/game-spacer.tsx";
import { LobbyGameCard } from "../../cards/lobby-game-card.tsx";
import type { GameCardType } from "../../state/lobby-layout.ts";
import classes from "./card-room.module.css";

interface GameElementProps {
  game: CardGame;
  /** In the filter's list, from 0. */
  index: number;
  gameCardType: GameCardType;
  hideJackpotBadge?: boolean;
  /** The game that the app wants the player to see now. */
  isHighlighted?: boolean;
  onDidMount?: () => void;
}

/** A game's place in the strip. Its card is drawn while the player is near. */
export function GameElement({
  game,
  index,
  gameCardType,
  hideJackpotBadge,
  isHighlighted = false,
  onDidMount,
}: GameElementProps) {
  const { isNear, place } = useIsNear(index);
  // The room itself stays: a strip that loses and gains children is styled anew as a whole.
  const card = (
    // While it is highlighted, the card also stands outside the strip.
    <GameSpacer ref={isHighlighted ? undefined : place}>
      {isNear || isHighlighted ? (
        <LobbyGameCard
          game={game}
          gameMode={game.gameMode ?? "default"}
          gameCardType={gameCardType}
          position={index + 1}
          onDidMount={onDidMount}
          hideJackpotBadge={!isHighlighted && hideJackpotBadge}
        />
      ) : (
        <div className={classes[gameCardType]} />
      )}
    </GameSpacer>
  );
  if (!isHighlighted) return card;
  return (
    <WithHighlight type="LOBBY_GAME" highlightContentComponent={LobbyGameHighlightContent}>
      {card}
    </WithHighlight>
  );
}
