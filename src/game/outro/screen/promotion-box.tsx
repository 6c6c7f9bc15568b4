/*
 * Draws the shop's promotion as a box of the outro, with its background, its logo and a button
 * that dispatches the opening of the shop together with the game's id. The promotion is read from
 * the store, so the box also notices when it ends: it then draws nothing and has the outro hidden.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { selectShopPromotion } from "#shop/shop-promotion-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import type { OutroBoxProps } from "./game-outro-box.tsx";
import classes from "./promotion-box.module.css";
import { useHideWhenOver } from "./use-hide-when-over.ts";

/** Tells that the shop celebrates. */
export function PromotionBox({ gameId }: OutroBoxProps) {
  const dispatch = useAppDispatch();
  const promotion = useAppSelector(selectShopPromotion);
  // Has to run before the return and without a condition, since React needs the same hooks in each
  // render. The dispatch happens in an effect, after the empty render.
  useHideWhenOver(!promotion, gameId);
  return (
    promotion && (
      <MessageBox styles={classes}>
        <div className={classes.ground}>
          <CachedImage
            src={promotion.boxBackgroundImageUrl ?? undefined}
            cachePath={ImageCachePaths.PROMOTION_BOX_BACKGROUND_IMAGE}
          />
        </div>
        <div className={classes["headline-container"]}>
          <CachedImage
            src={promotion.shopBackgroundLogoImageUrl ?? undefined}
            cachePath={ImageCachePaths.PROMOTION_SHOP_LOGO_IMAGE}
          />
          <h2>{t("popups.marketingConsent.title")}</h2>
        </div>
        <Button styleCSS="medium" onAction={() => dispatch(ShopOverlayActions.openInGameOutro(gameId))}>
          {t("common.letsgo")}
        </Button>
      </MessageBox>
    )
  );
}
