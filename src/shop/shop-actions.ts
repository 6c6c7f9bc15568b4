/** What the shops sell, at which prices, and how far each has been set up. */
import { createAction } from "@reduxjs/toolkit";
import type { ShopType, StorePrices } from "./purchase/purchase-records.ts";
import type {
  CoinpackRecord,
  GameDiscountRecord,
  HotDealRecord,
  PaymentDetailsRecord,
  PiggyBankRecord,
} from "./shop-records.ts";

/** `gameId` belongs to the shop of one game. */
export type Shop = { shopType: ShopType; gameId?: number };

/**
 * The payload names the shop, so whoever handles the start, success or error can tell which one of
 * several shops it concerns.
 */
export const shopInitializeStart = createAction<Shop>("SHOP_INITIALIZE_START");
export const shopInitializeSuccess = createAction<Shop>("SHOP_INITIALIZE_SUCCESS");
/**
 * `error` has the type `unknown` because a caught value can be anything; it has to be narrowed
 * before a message is read from it.
 */
export const shopInitializeError = createAction<Shop & { error: unknown }>("SHOP_INITIALIZE_ERROR");

/**
 * Prices are looked up by a product's `identifier`. `ShopSelectors.validCoinpacks` leaves out each
 * coin pack without an entry here, so until prices have come the list to sell is empty.
 */
export const shopPricesReceive = createAction<{ prices: StorePrices }>("SHOP_PRICES_RECEIVE");

export const shopProviderCurrencyRestore = createAction<{ currency: string }>(
  "SHOP_PROVIDER_CURRENCY_RESTORE",
);
export const shopProviderCurrencyReceive = createAction<{ currency: string }>(
  "SHOP_PROVIDER_CURRENCY_RECEIVE",
);
/**
 * Takes no payload, unlike the restore and the receive, which both carry a currency.
 */
export const shopProviderCurrencyReset = createAction("SHOP_PROVIDER_CURRENCY_RESET");

/**
 * The order of the list matters: `ShopSelectors.validCoinpacks` filters it and doesn't sort it.
 */
export const shopCoinpacksReceive = createAction<{ coinpacks: readonly CoinpackRecord[] }>(
  "SHOP_COINPACKS_RECEIVE",
);
export const shopHotDealReceive = createAction<{ hotDeal: HotDealRecord }>("SHOP_HOT_DEAL_RECEIVE");
export const shopPiggyBankReceive = createAction<{ piggyBank: PiggyBankRecord }>("SHOP_PIGGY_BANK_RECEIVE");
/** Something has gone into the piggy bank; and the player has watched it. */
export const piggyBankFill = createAction("PIGGY_BANK_FILL");
export const piggyBankFillSeen = createAction("PIGGY_BANK_FILL_SEEN");
export const shopPiggyBankFetchError = createAction("SHOP_PIGGY_BANK_FETCH_ERROR");
export const shopGameDiscountReceive = createAction<{ gameDiscount: GameDiscountRecord }>(
  "SHOP_GAME_DISCOUNT_RECEIVE",
);
/**
 * Carries nothing but an `id`. A `GameDiscountRecord` has an `id` and a `gameId`, which are
 * different numbers.
 */
export const shopGameDiscountRemove = createAction<{ id: number }>("SHOP_GAME_DISCOUNT_REMOVE");

/**
 * Start and error come without payload; only the receive brings a record.
 */
export const shopPaymentDetailsFetchStart = createAction("SHOP_PAYMENT_DETAILS_FETCH_START");
export const shopPaymentDetailsFetchError = createAction("SHOP_PAYMENT_DETAILS_FETCH_ERROR");
export const shopPaymentDetailsFetchReceive = createAction<{ paymentDetails: PaymentDetailsRecord }>(
  "SHOP_PAYMENT_DETAILS_FETCH_RECEIVE",
);
/**
 * The same payload as the fetch's receive under a type of its own, so that a reducer can tell the
 * two apart.
 */
export const shopPaymentDetailsUpdate = createAction<{ paymentDetails: PaymentDetailsRecord }>(
  "SHOP_PAYMENT_DETAILS_UPDATE",
);
export const shopPaymentDetailsClear = createAction("SHOP_PAYMENT_DETAILS_CLEAR");
export const shopPaymentDetailsDeleteStart = createAction("SHOP_PAYMENT_DETAILS_DELETE_START");
export const shopPaymentDetailsDeleteSuccess = createAction("SHOP_PAYMENT_DETAILS_DELETE_SUCCESS");
export const shopPaymentDetailsDeleteError = createAction("SHOP_PAYMENT_DETAILS_DELETE_ERROR");
