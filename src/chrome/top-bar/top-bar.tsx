/*
 * Arranges the bar in three parts and decides which notifications appear on it. The parts select
 * what they need from the store themselves; the values read here serve only the gift and the
 * new-level tag. Both notifications are siblings of the elements they belong to, so those need not
 * know of them.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { shouldShowShopTimedBonusNotification } from "#overlays/ui-selectors.ts";
import { LevelSelectors } from "#profile/level-selectors.ts";
import { selectShouldShowShopLevelNotification } from "#shop/shop-level-notification-state.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import { HeaderBackground } from "#ui-kit/title-bars/header-background.tsx";
import { DealsButton } from "./deals-button.tsx";
import { LeftSideContent } from "./left-side-content.tsx";
import { LogoContainer } from "./logo-container.tsx";
import { RightSideContent } from "./right-side-content.tsx";
import { ShopButton } from "./shop-button.tsx";
import { ShopLevelNotification } from "./shop-level-notification.tsx";
import { ShopTimedBonusNotification } from "./shop-timed-bonus-notification.tsx";
import classes from "./top-bar.module.css";

/** The player's money and progress, and the ways to more of both. */
export function TopBar() {
  const dispatch = useAppDispatch();
  const hasGift = useAppSelector(shouldShowShopTimedBonusNotification);
  // Holds the new-level tag back: with a shop level pending and the level-up still due, nothing
  // shows, and once it is no longer due the tag appears by itself.
  const isLevelUpDue = useAppSelector(LevelSelectors.isLevelUpDue);
  const hasNewShopLevel = useAppSelector(selectShouldShowShopLevelNotification);
  // Shared by the shop button and the promotion logo, so both open the coin packs.
  const openShop = () => dispatch(ShopOverlayActions.showCoinpacks());
  return (
    <HeaderBackground>
      <div className={classes.left}>
        <LeftSideContent />
        <div className={classes.shop}>
          <ShopButton onAction={openShop} />
          {hasGift && <ShopTimedBonusNotification />}
        </div>
      </div>
      <div className={classes.center}>
        {hasNewShopLevel && !isLevelUpDue && <ShopLevelNotification />}
        <LogoContainer onPromotionAction={openShop} />
      </div>
      <div className={classes.right}>
        <div className={classes.deals}>
          <DealsButton />
        </div>
        <RightSideContent />
      </div>
    </HeaderBackground>
  );
}
