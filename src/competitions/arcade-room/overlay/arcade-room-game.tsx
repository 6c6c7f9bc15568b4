import { useAppDispatch } from "#core/store/hooks.ts";
import { RightSide } from "#lobby/cards/badges/right-side.tsx";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { FeaturePlaceholder } from "#vip/highroller/feature-placeholder.tsx";
import { useSelectSourceForHighrollerLevel } from "#vip/highroller/highroller-hooks.ts";
import { QuilloraMetaGamesDiamondIcon } from "#vip/highroller/meta-games-diamond-icon.tsx";
import classes from "./arcade-room-game.module.css";

const gameMode = "arcade-room";

/** Once the room has closed, wins in it earn no points any more: then the card leads nowhere. */
export function ArcadeRoomGame({ gameId, isOpen }: { gameId: number; isOpen: boolean }) {
  const dispatch = useAppDispatch();
  const highrollerLevelSource = useSelectSourceForHighrollerLevel(gameId, gameMode);
  const play = () =>
    dispatch(GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "arcadeRoom", gameMode }));
  return (
    <div className={classes.tile}>
      <GameCard gameId={gameId} onAction={isOpen ? play : undefined} shouldShowFavourite shouldShowBetaLabel>
        {highrollerLevelSource && (
          <RightSide>
            <FeaturePlaceholder gameId={gameId} highrollerLevelSource={highrollerLevelSource} />
          </RightSide>
        )}
        <QuilloraMetaGamesDiamondIcon gameId={gameId} />
      </GameCard>
    </div>
  );
}
