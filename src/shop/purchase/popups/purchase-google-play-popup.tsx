/*
 * Shows the contents of a purchase that waits in the shop's state, and resumes it through the
 * purchase flow when the player presses the button. It passes no handler for closing and doesn't
 * hide itself when the button is pressed.
 */
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { StorePurchaseFlow } from "../store-purchase-flow.ts";
import classes from "./purchase-google-play-popup.module.css";
import { PurchaseItemsContent } from "./purchase-items-content.tsx";

/** What the player has got for points in the store is ready to be collected. */
export default function PurchaseGooglePlayPopup({ purchaseReference }: PopupProps<"purchase-google-play">) {
  const dispatch = useAppDispatch();
  const purchases = useAppSelector((state) => state.get("shop").get("continuablePurchases"));
  // The purchase may be missing from the list. Its contents are left out then, but the button
  // still works, because resuming needs only the reference.
  const purchase = purchases.get(purchaseReference)?.purchase;
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-vip"
      buttonTextKey="popups.purchaseSuccess.googlePlayPoints.button"
      onAction={() => dispatch(StorePurchaseFlow.resumeContinuablePurchase(purchaseReference))}
    >
      <div className={classes.content}>
        <div className={classes["google-play-icon"]}>
          <Markup text="popups.purchaseSuccess.googlePlayPoints.headline" />
        </div>
        {purchase && <PurchaseItemsContent {...purchase} />}
      </div>
    </PopupShellNew>
  );
}
