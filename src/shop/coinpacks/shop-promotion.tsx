/** What the shop looks like while it celebrates. */
import { useAppSelector } from "#core/store/hooks.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { selectShopPromotion } from "../shop-promotion-state.ts";
import classes from "./shop-promotion.module.css";

/**
 * The div is there with or without a promotion; only the picture in it depends on one.
 */
export function PromotionBackground() {
  const url = useAppSelector(selectShopPromotion)?.shopBackgroundImageUrl;
  return (
    <div className={classes.background}>
      {url && <CachedImage src={url} cachePath={ImageCachePaths.PROMOTION_SHOP_BACKGROUND_IMAGE} />}
    </div>
  );
}

/** Room above the packs, and the promotion's name in it. */
export function PromotionHeader() {
  // Without a promotion this is undefined, and no logo is drawn.
  const url = useAppSelector(selectShopPromotion)?.shopBackgroundLogoImageUrl;
  // The class tells the two cases apart, not the presence of the div, so there is room above the
  // packs even without a logo.
  return (
    <div className={classes[url ? "promotion-header" : "header"]}>
      {url && <CachedImage src={url} cachePath={ImageCachePaths.PROMOTION_SHOP_LOGO_IMAGE} />}
    </div>
  );
}
