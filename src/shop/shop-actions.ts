/** The road of a purchase, from the tap on a price to what came of it. */
import { createAction } from "@reduxjs/toolkit";
import type { UserBalances } from "#core/data/player-records.ts";
import type { PurchaseRecord } from "#core/data/shop-records.ts";
import type { PopupFooterType, Price } from "#overlays/ui-records.ts";
import type { PurchaseOrigin, ShopType } from "./purchase-records.ts";

export const shopPurchaseStart = createAction<{ identifier: string; origin: PurchaseOrigin }>(
  "SHOP_PURCHASE_START",
);
/** A purchase that was paid for but not delivered goes on. */
export const shopContinuablePurchaseStart = createAction<{ purchaseReference: string }>(
  "SHOP_CONTINUABLE_PURCHASE_START",
);
export const shopPurchaseSuccess = createAction<{
  purchase: PurchaseRecord;
  origin: PurchaseOrigin;
  vipLevelChanged: boolean;
  user: UserBalances;
  footerType?: PopupFooterType;
}>("SHOP_PURCHASE_SUCCESS");

/** The player has turned back, at the payment provider or in the form of the payment details. */
export const shopPurchaseCancelled = createAction("SHOP_PURCHASE_CANCELLED");
export const shopPurchasePaymentDetailsCancelled = createAction("SHOP_PURCHASE_PAYMENT_DETAILS_CANCELLED");

export const shopPurchaseError = createAction<{
  identifier: string;
  error: unknown;
  /** The money may be gone: only people can sort it out. */
  shouldContactSupportOnError: boolean;
  purchaseReference: string;
  typeOrOrigin?: ShopType | PurchaseOrigin;
  isCountryCodeMismatchError?: boolean;
}>("SHOP_PURCHASE_ERROR");
export const shopPurchaseCardError = createAction<{ purchaseReference: string }>("SHOP_PURCHASE_CARD_ERROR");
export const shopPurchaseInvalidPaymentDetailError = createAction<{ purchaseReference: string }>(
  "SHOP_PURCHASE_INVALID_PAYMENT_DETAIL_ERROR",
);
/** The piggy bank isn't full enough to be opened. */
export const shopPurchaseErrorSpinCostTooHigh = createAction<{ requiredMinimumFillPercentage: number }>(
  "SHOP_PURCHASE_ERROR_SPIN_COST_TOO_HIGH",
);
export const purchaseLimitExceeded = createAction<{
  leftToSpend: number;
  limitCurrency: string;
  purchaseInformation: Price;
  /** "default_unregistered" is the limit of players without an e-mail profile. */
  limitType: string;
}>("PURCHASE_LIMIT_EXCEEDED");
export const shopAccountRequiredForPurchase = createAction("SHOP_ACCOUNT_REQUIRED_FOR_PURCHASE");
/** The programme of the partner apps must know the player first, and could not be reached. */
export const shopMirnInitializeError = createAction<{ error: unknown }>("SHOP_MIRN_INITIALIZE_ERROR");

export const shopSpecialDealPurchaseStart = createAction("SHOP_SPECIAL_DEAL_PURCHASE_START");
export const shopSpecialDealPurchaseError = createAction("SHOP_SPECIAL_DEAL_PURCHASE_ERROR");
export const shopSpecialDealCurrencyMismatch = createAction("SHOP_SPECIAL_DEAL_CURRENCY_MISMATCH");

export const shopPaymentDetailsDeleteStart = createAction("SHOP_PAYMENT_DETAILS_DELETE_START");
export const shopPaymentDetailsDeleteSuccess = createAction("SHOP_PAYMENT_DETAILS_DELETE_SUCCESS");
export const shopPaymentDetailsDeleteError = createAction("SHOP_PAYMENT_DETAILS_DELETE_ERROR");
