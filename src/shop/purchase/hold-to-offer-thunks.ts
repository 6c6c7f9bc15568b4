/** A promotion may end between the look at a price and the tap on it. */
import type { AppThunk } from "#core/store/root-state.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PurchaseRecord } from "../shop-records.ts";
import { getDisplayedCredits } from "./product-kinds.ts";
import { shopPurchaseCancelled } from "./purchase-actions.ts";
import { OfferOverError } from "./purchase-errors.ts";
import { cancelPurchase } from "./purchase-failure-thunks.ts";
import type { Product } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";

/** The opened purchase tells what it brings. Rejects when that is less than was shown: the player decides anew. */
export const holdToOffer =
  (product: Product, purchaseReference: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const opened = getState().get("shop").get("continuablePurchases").get(purchaseReference);
    if (!opened || !bringsLess(opened.purchase, product)) return;
    PurchasesUnderWay.drop(purchaseReference);
    dispatch(cancelPurchase(purchaseReference));
    dispatch(shopPurchaseCancelled());
    dispatch(UiActions.showPopup("offer-over"));
    throw new OfferOverError();
  };

const bringsLess = ({ credits, tickets, vipPoints }: PurchaseRecord, product: Product) =>
  isLess(credits, getDisplayedCredits(product)) ||
  isLess(tickets, product.dealTickets) ||
  isLess(vipPoints, product.vipPoints);

/** The server needn't tell everything. */
const isLess = (given: unknown, shown: number | null | undefined) =>
  isNumber(given) && isNumber(shown) && given < shown;
