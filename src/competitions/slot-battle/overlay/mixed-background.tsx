/*
 * Lays the loading pictures of two games side by side under a common shade. Each half reads its
 * own game from the store, and the style sheet does the blending.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import classes from "./mixed-background.module.css";

type MixedBackgroundProps = { leftGameId: number; rightGameId: number };

/** The worlds of both games, each in the colour of its side, break into each other. */
export const MixedBackground = ({ leftGameId, rightGameId }: MixedBackgroundProps) => (
  <>
    <div className={classes.left}>
      <GamePicture gameId={leftGameId} />
    </div>
    <div className={classes.right}>
      <GamePicture gameId={rightGameId} />
    </div>
    <div className={classes.shade} />
  </>
);

/**
 * A component of its own, so each half subscribes to one game only. While the game is unknown
 * there is no address, but the path in the cache is already settled by the id.
 */
function GamePicture({ gameId }: { gameId: number }) {
  const game = useAppSelector(selectGameById(gameId));
  return (
    <CachedImage
      src={game?.loadingImageUrl ?? undefined}
      cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
    />
  );
}
