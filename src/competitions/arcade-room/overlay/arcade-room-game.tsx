import { useAppDispatch } from "#core/store/hooks.ts";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { ContestMarks } from "../../contest-marks.tsx";
import classes from "./arcade-room-game.module.css";

const gameMode = "arcade-room";

/** Once the room has closed, wins in it earn no points any more: then the card leads nowhere. */
export function ArcadeRoomGame({ gameId, isOpen }: { gameId: number; isOpen: boolean }) {
  const dispatch = useAppDispatch();
  const play = () =>
    dispatch(GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "arcadeRoom", gameMode }));
  return (
    <div className={classes.tile}>
      <GameCard gameId={gameId} onAction={isOpen ? play : undefined} shouldShowFavourite shouldShowBetaLabel>
        <ContestMarks gameId={gameId} gameMode={gameMode} styleCSS="default" />
      </GameCard>
    </div>
  );
}
