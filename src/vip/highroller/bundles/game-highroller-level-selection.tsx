/*
 * Draws an overlay for one game, found by gameId among the lobby's games, with its levels to
 * choose from. The store decides whether the loader is drawn, and the same loading flag is handed
 * on to the list, which leaves out its highlights meanwhile. The ticket balance and the close
 * button don't depend on the game, so the overlay can be left even when no game is found.
 */
import { userMysteriesPerGameId } from "#bonuses/mysteries/mysteries-selectors.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { GameInfoHeader } from "#lobby/cards/decorations/game-info-header.tsx";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Tickets } from "#ui-kit/balance/tickets.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { selectIsUnlockingInProgress } from "../highroller-bundles-state.ts";
import { BundleLoader } from "./bundle-loader.tsx";
import classes from "./game-highroller-level-selection.module.css";
import { GameLevelsList } from "./game-levels-list.tsx";

/** Asks at which table the player wants to play a game. */
export default function GameHighrollerLevelSelection({
  gameId,
  gameMode,
}: OverlayProps<"game-highroller-level-selection">) {
  const dispatch = useAppDispatch();
  // Undefined when the lobby has no such game: the header and the list are then left out, and the
  // background gets only its cache path, which needs nothing but gameId.
  const game = useAppSelector((state) =>
    LobbySelectors.lobbyGamesAllAvailable(state).find(({ id }) => id === gameId),
  );
  // In mystery mode the choice waits until the user's mysteries have an entry for this game. In
  // other modes this is false at once, without a look at the mysteries.
  const isMysteryAwaited = useAppSelector(
    (state) => gameMode === "mystery" && !userMysteriesPerGameId(state).has(gameId),
  );
  const isUnlocking = useAppSelector(selectIsUnlockingInProgress);
  const isLoading = isMysteryAwaited || isUnlocking;
  return (
    <div className={classes.ground}>
      <CachedBackground
        styleCSS="loading-bg"
        src={game?.loadingImageUrl ?? undefined}
        cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
      />
      <div className={classes.content}>
        {isLoading && <BundleLoader />}
        <Tickets styleCSS="highroller-bundles" />
        {game && (
          <>
            <GameInfoHeader title={game.title} slogan={game.slogan} />
            <GameLevelsList game={game} gameMode={gameMode} shouldShowLoader={isLoading} />
          </>
        )}
        <div className={classes["way-out"]}>
          <CloseButton
            styleCSS="overlay"
            shouldUseSimpleButton
            onAction={() =>
              dispatch(UiActions.hideOverlay("game-highroller-level-selection", { gameId, gameMode }))
            }
          />
        </div>
      </div>
    </div>
  );
}
