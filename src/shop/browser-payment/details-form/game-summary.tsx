/*
 * Shows a game's icon and title beside the VIP points that come with its purchase. The icon's
 * cache path is made from the game's id, and a missing icon address is passed on as undefined,
 * since the record may hold null.
 */
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { PurchasedVipPoints } from "#shop/purchase/popups/purchased-vip-points.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import classes from "./game-summary.module.css";

/**
 * The points belong to the purchase and not to the game record, so the caller passes them
 * separately; null and undefined are handed on as they are.
 */
type GameSummaryProps = { purchasableGame: GameRecord; vipPoints: number | null | undefined };

/** The game that the player is about to pay for. */
export const GameSummary = ({
  purchasableGame: { id, title, iconSquareUrl },
  vipPoints,
}: GameSummaryProps) => (
  <div className={classes.wrapper}>
    <div className={classes.container}>
      <span className={classes.icon}>
        <CachedImage
          src={iconSquareUrl ?? undefined}
          cachePath={replaceToken(ImageCachePaths.GAME_ICON, "gameId", id)}
        />
      </span>
      <span className={classes.title}>{title}</span>
      <span className={classes["vip-points"]}>
        <PurchasedVipPoints vipPoints={vipPoints} />
      </span>
    </div>
  </div>
);
