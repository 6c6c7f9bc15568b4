/*
 * Switches between the plain logo and the picture of a promotion, depending on whether the store
 * holds a URL for the latter. Only the picture gets the parent's action; this component doesn't
 * know where it leads.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { LobbySelectors } from "#lobby/state/lobby-selectors.ts";
import { logoImageUrl } from "#shop/shop-promotion-state.ts";
import { Logo } from "#ui-kit/avatars/logo.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import classes from "./logo-container.module.css";

/** The app's logo, or that of what the shop celebrates now. */
export function LogoContainer({ onPromotionAction }: { onPromotionAction: () => void }) {
  // Used by both branches, as a prop of Logo and as a class name here, so the two names have to
  // exist in both places.
  const look = useAppSelector(LobbySelectors.isLobbyModeHighroller) ? "lobby-dark" : "lobby";
  const promotionLogoUrl = useAppSelector(logoImageUrl);
  if (!promotionLogoUrl) return <Logo styleCSS={look} />;
  return (
    <div className={classes[look]}>
      <TouchClick nodeName="div" onAction={onPromotionAction}>
        <CachedImage src={promotionLogoUrl} cachePath={ImageCachePaths.PROMOTION_LOGO_BACKGROUND_IMAGE} />
      </TouchClick>
    </div>
  );
}
