/*
 * Offers one of two ways out for a paid purchase, chosen by hasFailed: resuming it through the
 * purchase flow, or writing to support. The purchase itself is looked up in the shop's state by
 * its reference, and its details are drawn only if it is found. Both ways close the popup after
 * dispatching their action, and the close button only closes it.
 */
import { contactSupport } from "#accounts/settings/support-thunks.ts";
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PriceTag } from "#ui-kit/amounts/price-tag.tsx";
import { PopupTemplateVip } from "#ui-kit/popups/popup-template-vip.tsx";
import { WarningWithInfo } from "#ui-kit/status/warning-with-info.tsx";
import type { PurchaseRecord } from "../../shop-records.ts";
import { StorePurchaseFlow } from "../store-purchase-flow.ts";
import { GamePurchaseContent } from "./game-purchase-content.tsx";
import classes from "./purchase-continuable-popup.module.css";
import { PurchaseItemsContent } from "./purchase-items-content.tsx";

/** Something was paid and has not arrived: the player can complete it, or only support can help. */
export default function PurchaseContinuablePopup(props: PopupProps<"purchase-continuable">) {
  const { purchaseReference, hasFailed, errorMessage, typeOrOrigin } = props;
  const dispatch = useAppDispatch();
  const purchases = useAppSelector((state) => state.get("shop").get("continuablePurchases"));
  // This can be undefined, as the reference is optional and the list may not hold it. The popup
  // still works then, without date, price and contents.
  const purchase = purchases.get(purchaseReference ?? "")?.purchase;
  const close = () => {
    const data = { purchaseReference, hasFailed, errorMessage, typeOrOrigin };
    dispatch(UiActions.hidePopup("purchase-continuable", data));
  };
  // Support gets the reference and the error even when the purchase isn't in the state; only its
  // type is undefined then.
  const askSupport = () => {
    const purchasableType = purchase?.purchasableType;
    const data = { errorMessage, purchasableType, purchaseReference, typeOrOrigin };
    dispatch(contactSupport("PURCHASE_ERROR", data));
    close();
  };
  // Without a reference there is nothing to resume, so the button does nothing and the popup stays
  // open. Whoever opens it without one should set hasFailed, which leads to support instead.
  const complete = () => {
    if (!purchaseReference) return;
    dispatch(StorePurchaseFlow.resumeContinuablePurchase(purchaseReference));
    close();
  };
  return (
    <PopupTemplateVip
      onActionCloseBtn={close}
      buttonTextKey={
        hasFailed ? "popups.openPurchaseOpen.support.btn" : "popups.openPurchaseOpen.close.close"
      }
      onAction={hasFailed ? askSupport : complete}
    >
      <div className={classes.content}>
        <div className={classes["warning-hl"]}>
          <WarningWithInfo message={t("popups.openPurchase.title")} />
        </div>
        {purchase && <Purchase {...purchase} />}
        <p className={classes.description}>
          {t(hasFailed ? "popups.openPurchaseOpen.support.text" : "popups.openPurchaseOpen.close.text")}
        </p>
        {errorMessage && <p className={classes.description}>Error: {errorMessage}</p>}
      </div>
    </PopupTemplateVip>
  );
}

/**
 * The rest of the record goes on to whichever content is chosen. A game id brings the game card
 * with its points; without one, credits, tickets and points are listed.
 */
const Purchase = ({ createdAt, gameId, amount, currency, ...items }: PurchaseRecord) => (
  <div className={classes.purchase}>
    <div className={classes["price-tag-position"]}>
      <p className={classes.time}>{formatDate(readServerDate(createdAt))}</p>
      <PriceTag styleCSS="price-tag-outline" price={{ amount, currency }} />
    </div>
    {gameId ? <GamePurchaseContent gameId={gameId} {...items} /> : <PurchaseItemsContent {...items} />}
  </div>
);
