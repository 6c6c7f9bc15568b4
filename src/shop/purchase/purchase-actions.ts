/** The road of a purchase, from the tap on a price to what came of it. */
import { createAction } from "@reduxjs/toolkit";
import { createBalanceAction } from "#core/state/balance-action.ts";
import type { PopupFooterType, Price } from "#overlays/ui-records.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { PurchaseRecord } from "../shop-records.ts";
import type {
  ContinuablePurchase,
  PaymentData,
  PurchaseFailure,
  PurchaseOrigin,
  ShopType,
} from "./purchase-records.ts";

type OfPurchase = { purchaseReference: string };

export const shopPurchaseStart = createAction<{ identifier: string; origin: PurchaseOrigin }>(
  "SHOP_PURCHASE_START",
);
/** The game server has opened it; nothing is paid yet. */
export const shopOpenPurchaseReceive = createAction<Pick<ContinuablePurchase, "purchase" | "vipStatus">>(
  "SHOP_OPEN_PURCHASE_RECEIVE",
);
/** The store has taken the money. */
export const shopPurchaseProviderSuccess = createAction<OfPurchase & { paymentData: PaymentData }>(
  "SHOP_PURCHASE_PROVIDER_SUCCESS",
);
/** The store has given the item up: it could be bought again. */
export const shopPurchaseConsumeSuccess = createAction<OfPurchase>("SHOP_PURCHASE_CONSUME_SUCCESS");
/** The game server waits for the money, which may take days. The player has done all. */
export const shopPurchasePending = createAction<Partial<OfPurchase>>("SHOP_PURCHASE_PENDING");
/** The game server has delivered, and the player hears of it. */
export const shopPurchaseSuccess = createBalanceAction<{
  purchase: PurchaseRecord;
  /** Unknown when the purchase was completed later than it was begun. */
  origin?: PurchaseOrigin;
  vipLevelChanged: boolean;
  user: UserBalances;
  footerType?: PopupFooterType;
}>("SHOP_PURCHASE_SUCCESS");

/** The player has turned back, at the payment provider or in the form of the payment details. */
export const shopPurchaseCancelled = createAction("SHOP_PURCHASE_CANCELLED");
export const shopPurchasePaymentDetailsCancelled = createAction("SHOP_PURCHASE_PAYMENT_DETAILS_CANCELLED");
/** The game server knows that the player has turned back. */
export const shopPurchaseCancelSuccess = createAction<OfPurchase>("SHOP_PURCHASE_CANCEL_SUCCESS");

export const shopPurchaseError = createAction<{
  identifier?: string;
  error: unknown;
  /** The money may be gone: only people can sort it out. */
  shouldContactSupportOnError: boolean;
  /** It is paid, and the player is offered to complete it. */
  isOffered?: boolean;
  /** Nobody knows yet whether it is paid. */
  isUnclear?: boolean;
  /** Absent when the purchase couldn't even be opened. */
  purchaseReference?: string;
  typeOrOrigin?: ShopType | PurchaseOrigin;
  isCountryCodeMismatchError?: boolean;
}>("SHOP_PURCHASE_ERROR");
export const shopPurchaseCardError = createAction<Partial<OfPurchase>>("SHOP_PURCHASE_CARD_ERROR");
export const shopPurchaseInvalidPaymentDetailError = createAction<Partial<OfPurchase>>(
  "SHOP_PURCHASE_INVALID_PAYMENT_DETAIL_ERROR",
);
/** The game server knows of the failure already. */
export const shopPurchaseServerHandledError = createAction<OfPurchase>("SHOP_PURCHASE_SERVER_HANDLED_ERROR");
/** The game server is told of a failure that it can't know of. */
export const shopPurchaseCreateFailureStart = createAction<OfPurchase & { error: PurchaseFailure }>(
  "SHOP_PURCHASE_CREATE_FAILURE_START",
);
export const shopPurchaseCreateFailureSuccess = createAction<OfPurchase>(
  "SHOP_PURCHASE_CREATE_FAILURE_SUCCESS",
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

// Purchases that were paid for but not delivered
export const shopPurchasesIncompleteRestore = createAction<{ incomplete: readonly ContinuablePurchase[] }>(
  "SHOP_PURCHASES_INCOMPLETE_RESTORE",
);
/** The game server lists them as paid. */
export const shopConfirmedPurchasesReceive = createAction<{ purchases: readonly PurchaseRecord[] }>(
  "SHOP_CONFIRMED_PURCHASES_RECEIVE",
);
/** The store still holds it, and the game server knows its reference. */
export const shopRestoredPurchaseReceive = createAction<{
  purchase: PurchaseRecord;
  paymentData: PaymentData;
}>("SHOP_RESTORED_PURCHASE_RECEIVE");
export const shopContinuablePurchaseShow = createAction<OfPurchase>("SHOP_CONTINUABLE_PURCHASE_SHOW");
export const shopContinuablePurchaseStart = createAction<OfPurchase>("SHOP_CONTINUABLE_PURCHASE_START");

export const shopSpecialDealPurchaseStart = createAction("SHOP_SPECIAL_DEAL_PURCHASE_START");
export const shopSpecialDealPurchaseError = createAction("SHOP_SPECIAL_DEAL_PURCHASE_ERROR");
export const shopSpecialDealCurrencyMismatch = createAction("SHOP_SPECIAL_DEAL_CURRENCY_MISMATCH");
