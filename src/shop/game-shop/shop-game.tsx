/*
 * Sets up the shop for one game and shows what can be done with it over the game's loading image.
 * Opening the overlay dispatches GameShop.initialize; the game's record and the shop status then
 * come back through the store. getStatus joins the two into one status, and Content turns that
 * into a loader, the game to buy or a warning, whose button starts the same initialization again.
 */
import { useEffect } from "react";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { VerticallyCenteredBox } from "#ui-kit/frames/vertically-centered-box.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { CachedBackground } from "#ui-kit/pictures/cached-background.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { type ShopInitializationStatus, selectShopStatus } from "../shop-state.ts";
import { GameShop } from "../variants/game-shop-thunks.ts";
import { PurchasableGame } from "./purchasable-game.tsx";
import classes from "./shop-game.module.css";

/** Sells one game. */
export default function ShopGame({ gameId, isInEnterTransition }: OverlayProps<"shop-game">) {
  const dispatch = useAppDispatch();
  const game = useAppSelector(selectGameById(gameId));
  const shopStatus = useAppSelector((state) => selectShopStatus(state, "GAME"));
  // Runs again when gameId changes, so an overlay that stays mounted sets the shop up for the new
  // game. It doesn't wait for the enter transition, which holds back only the content.
  useEffect(() => {
    dispatch(GameShop.initialize(gameId));
  }, [gameId, dispatch]);
  return (
    <CachedBackground
      styleCSS="loading-bg"
      src={game?.loadingImageUrl ?? undefined}
      cachePath={replaceToken(ImageCachePaths.GAME_LOADING_IMAGE, "gameId", gameId)}
    >
      <div className={classes.shade} />
      <VerticallyCenteredBox>
        <Content
          game={game}
          status={isInEnterTransition ? "INITIALIZING" : getStatus(game, shopStatus)}
          onRetry={() => dispatch(GameShop.initialize(gameId))}
        />
      </VerticallyCenteredBox>
      <CloseButton
        shouldUseSimpleButton
        styleCSS="overlay"
        onAction={() => dispatch(UiActions.hideOverlay("shop-game", { gameId }))}
      />
    </CachedBackground>
  );
}

/** The shop may be ready before the game's own record has its price. */
function getStatus(game: GameRecord | undefined, shopStatus: ShopInitializationStatus) {
  // Any status but READY passes through unchanged. READY with no game, or with an amount that is
  // missing or 0, goes back to INITIALIZING, so the player sees the loader and not the warning.
  const isPriceMissing = shopStatus === "READY" && !game?.amount;
  return isPriceMissing ? "INITIALIZING" : shopStatus;
}

type ContentProps = { game?: GameRecord; status: ShopInitializationStatus; onRetry: () => void };

function Content({ game, status, onRetry }: ContentProps) {
  if (status === "INITIALIZING") return <LoaderContent />;
  // After getStatus, READY implies a game with an amount; the check on game narrows the type for
  // PurchasableGame.
  if (game && status === "READY") return <PurchasableGame game={game} />;
  return (
    <WarningContent
      styleCSS="icon-warning-with-bg"
      messageKey="overlays.shop.error"
      buttonTextKey="overlays.shop.errorButton"
      onAction={onRetry}
    />
  );
}
