/*
 * Draws the outro overlay: the game's loading image as the background and, above it, the box that
 * the game outro state names. The component keeps no state of its own. Whether it can be closed
 * comes from shouldShowCloseButton, and the button dispatches close with the gameId, so the
 * overlay goes only when the store says so.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { GameOutroBoxActions } from "../game-outro-box-thunks.ts";
import { selectGameOutro, shouldShowCloseButton } from "../game-outro-state.ts";
import classes from "./game-outro.module.css";
import { GameOutroBox } from "./game-outro-box.tsx";

/** The game's picture says goodbye while the game closes. It goes by itself, unless it has something to offer. */
export default function GameOutro({ gameId }: OverlayProps<"game-outro">) {
  const dispatch = useAppDispatch();
  // The game may be missing, and src is undefined then. The cache path needs only the gameId, so
  // it is there in either case.
  const game = useAppSelector(selectGameById(gameId));
  // Unset when there is nothing to offer: shade and box are left out, and the picture stands
  // alone.
  const boxType = useAppSelector(selectGameOutro).get("boxType");
  const canClose = useAppSelector(shouldShowCloseButton);
  const close = () => dispatch(GameOutroBoxActions.close(gameId));
  return (
    <CachedBackground
      styleCSS="loading-bg"
      src={game?.loadingImageUrl ?? undefined}
      cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
    >
      {boxType && <div className={classes.shade} />}
      <VerticallyCenteredBox>
        {canClose && <CloseButton shouldUseSimpleButton styleCSS="overlay" onAction={close} />}
        <GameOutroBox gameId={gameId} boxType={boxType} />
      </VerticallyCenteredBox>
    </CachedBackground>
  );
}
