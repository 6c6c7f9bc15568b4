/*
 * Shows a game's loading picture under the same cache path as the intro does.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { CachedBackground } from "#ui-kit/status/cached-background.tsx";

/** The game's picture says goodbye while the game closes. It goes by itself. */
export default function GameOutro({ gameId }: OverlayProps<"game-outro">) {
  // A game that the state doesn't know leaves the source undefined, while the cache path still
  // follows from the id.
  const game = useAppSelector(selectGameById(gameId));
  return (
    <CachedBackground
      styleCSS="loading-bg"
      src={game?.loadingImageUrl ?? undefined}
      cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
    />
  );
}
