/*
 * Shows a finished purchase in one of two layouts, chosen by whether the record carries a game id.
 * A game gets its opened package, its title and the VIP points; anything else gets the list of
 * credits, tickets and points. Both share the heading, the footer and the button, which hands the
 * whole purchase record to the acknowledging thunk.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { ShopOverlayActions } from "#shop/shop-overlay-thunks.ts";
import rewards from "#styles/popups/shared-bonus-and-claim-success.module.css";
import { PopupFooter } from "#ui-kit/popups/footers/popup-footer.tsx";
import { shouldShowPopupFooter } from "#ui-kit/popups/footers/popup-footer-selectors.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { OpenedPackage } from "./opened-package.tsx";
import { PurchaseItemsContent } from "./purchase-items-content.tsx";
import classes from "./purchase-success-popup.module.css";
import { PurchasedVipPoints } from "./purchased-vip-points.tsx";

/** Everything that was paid is in the player's account. */
export default function PurchaseSuccessPopup({ purchase, footerType }: PopupProps<"purchase-success">) {
  const dispatch = useAppDispatch();
  const hasFooter = useAppSelector((state) => shouldShowPopupFooter(footerType, state));
  // Hooks must run in the same order on each render, so the lookup happens without a game too,
  // with 0 as its id. Only the game layout reads the result, and its title stays empty while the
  // game isn't found.
  const game = useAppSelector(selectGameById(purchase.gameId ?? 0));
  const controls = {
    footer: hasFooter && <PopupFooter footerType={footerType} useGameDescription={!!purchase.gameId} />,
    buttonTextKey: "common.ok",
    onAction: () => dispatch(ShopOverlayActions.acknowledgePurchaseSuccess(purchase)),
  } as const;
  const title = <h1>{t("vip.purchase.successful.title")}</h1>;
  // An id of 0 counts as no game, just like null or undefined.
  return purchase.gameId ? (
    <PopupShellNew styles={classes} styleCSS="popup-green-rays" {...controls}>
      {title}
      <div className={classes["content-with-image"]}>
        <OpenedPackage gameId={purchase.gameId} />
        <div className={classes.title}>{game?.title}</div>
        <PurchasedVipPoints vipPoints={purchase.vipPoints} />
      </div>
    </PopupShellNew>
  ) : (
    <PopupShellNew
      styles={rewards}
      styleCSS="popup-green-rays-coins"
      sideDecorationCSS="coins-inside"
      {...controls}
    >
      <div className={rewards.vspace}>
        {title}
        <div className={classes.content}>
          <PurchaseItemsContent {...purchase} />
        </div>
      </div>
    </PopupShellNew>
  );
}
