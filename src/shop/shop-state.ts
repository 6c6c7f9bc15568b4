/** What is for sale, at which prices, and the purchases on their way. */
import type { Action } from "@reduxjs/toolkit";
import { List, Map, Set } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  type ContinuablePurchases,
  continuablePurchasesReducer,
} from "./purchase/continuable-purchases-state.ts";
import {
  shopContinuablePurchaseShow,
  shopPurchaseSuccess,
  shopSpecialDealPurchaseError,
} from "./purchase/purchase-actions.ts";
import { type HotDealShopType, isHotDealShopType, type ShopType } from "./purchase/purchase-records.ts";
import {
  type Shop,
  shopCoinpacksReceive,
  shopGameDiscountReceive,
  shopGameDiscountRemove,
  shopHotDealReceive,
  shopInitializeError,
  shopInitializeStart,
  shopInitializeSuccess,
  shopPaymentDetailsClear,
  shopPaymentDetailsDeleteSuccess,
  shopPaymentDetailsFetchError,
  shopPaymentDetailsFetchReceive,
  shopPaymentDetailsFetchStart,
  shopPaymentDetailsUpdate,
  shopPiggyBankFetchError,
  shopPiggyBankReceive,
  shopPricesReceive,
  shopProviderCurrencyReceive,
  shopProviderCurrencyReset,
  shopProviderCurrencyRestore,
} from "./shop-actions.ts";
import { ShopLevelNotificationSlice } from "./shop-level-notification-state.ts";
import { ShopPromotionSlice } from "./shop-promotion-state.ts";
import type {
  CoinpackRecord,
  GameDiscountRecord,
  HotDealRecord,
  PaymentDetailsRecord,
  PiggyBankRecord,
} from "./shop-records.ts";

/** Set up, with products and prices; or it failed, and can be tried again. */
export type ShopInitializationStatus = "INITIALIZING" | "READY" | "ERROR";

/** The hot deals share one status. */
export type ShopStatusKey = Exclude<ShopType, HotDealShopType> | "HOT_DEAL";

/**
 * The outer Map is immutable, but some values in it are plain objects. These must be replaced, not
 * written to, or whoever compares references misses the change.
 */
type ShopFields = {
  /**
   * Indexed by the result of statusKeyOf, not by the shop type itself: a status set for one hot
   * deal holds for the others too.
   */
  initializationStatus: Record<ShopStatusKey, ShopInitializationStatus>;
  paymentDetailsInitializationStatus: ShopInitializationStatus;
  /** Only the shop of the game that the player looked at last has a say in the status. */
  latestInitializingGameId: number | undefined;
  /** In the server's order. */
  coinpacks: List<CoinpackRecord>;
  /**
   * Each update rebuilds this object with gameDiscounts alone, so a further field here would be
   * dropped unless the two updates below copy it.
   */
  games: { gameDiscounts: Map<number, GameDiscountRecord> };
  /**
   * Null until the first one comes, and again after a failed fetch.
   */
  piggyBank: PiggyBankRecord | null;
  /** What the store asks, by the product's id there. */
  prices: Map<string, { amount: number; currency: string }>;
  hotDeal: HotDealRecord | null;
  paymentDetails: PaymentDetailsRecord | undefined;
  /**
   * By purchase reference. A reducer of their own looks after them, see shopReducer.
   */
  continuablePurchases: ContinuablePurchases;
  /** The shop that was set up last. */
  continuableShopType: ShopType | undefined;
  /** References of the purchases that this run has already offered to continue. */
  seenContinuablePurchases: Set<string>;
  /** The store's currency, when it differs from the game server's. */
  providerCurrency: string | undefined;
};

const initialState = Map<ShopFields>({
  initializationStatus: {
    COINPACKS: "INITIALIZING",
    GAME: "INITIALIZING",
    SPECIAL_DEAL: "INITIALIZING",
    HOT_DEAL: "INITIALIZING",
    PIGGY_BANK: "INITIALIZING",
    VIP_UPGRADE: "INITIALIZING",
  },
  paymentDetailsInitializationStatus: "INITIALIZING",
  latestInitializingGameId: undefined,
  coinpacks: List(),
  games: { gameDiscounts: Map<number, GameDiscountRecord>() },
  piggyBank: null,
  prices: Map(),
  hotDeal: null,
  paymentDetails: undefined,
  continuablePurchases: Map(),
  continuableShopType: undefined,
  seenContinuablePurchases: Set(),
  providerCurrency: undefined,
});

type ShopState = typeof initialState;

const selectShop = (state: RootState) => state.get("shop");

export const selectShopStatus = (state: RootState, shopType: ShopType) =>
  selectShop(state).get("initializationStatus")[statusKeyOf(shopType)];

export const selectShopHotDealCoinpack = (state: RootState) => selectShop(state).get("hotDeal")?.coinpack;

export const selectShopHotDealPromotion = (state: RootState) => selectShop(state).get("hotDeal")?.promotion;

/**
 * Without a piggy bank the answer is false. Otherwise the two amounts must be equal: 500 of 500 is
 * full, 499 of 500 isn't.
 */
export const isPiggyBankFull = (state: RootState) => {
  const piggyBank = selectShop(state).get("piggyBank");
  return piggyBank !== null && piggyBank.savedCredits === piggyBank.maxCredits;
};

const change = immutableReducer(initialState, (on) => {
  // Another kind of shop leaves the game id alone, so a game that is still loading can finish
  // while the coin packs start. If game 7 starts and then game 9, the id is 9, and finish ignores
  // what comes for 7.
  on(shopInitializeStart, (shop, { shopType, gameId }) =>
    setStatus(shop, shopType, "INITIALIZING")
      .set("latestInitializingGameId", shopType === "GAME" ? gameId : shop.get("latestInitializingGameId"))
      .set("continuableShopType", shopType),
  );
  // Success and failure pass the same check in finish: a late error of an earlier game can't spoil
  // the shop of the current one either.
  on(shopInitializeSuccess, (shop, initialized) => finish(shop, initialized, "READY"));
  on(shopInitializeError, (shop, initialized) => finish(shop, initialized, "ERROR"));
  // No game id is involved, so this goes past finish and sets the status directly.
  on(shopSpecialDealPurchaseError, (shop) => setStatus(shop, "SPECIAL_DEAL", "ERROR"));

  on(shopCoinpacksReceive, (shop, { coinpacks }) => shop.set("coinpacks", List(coinpacks)));
  // They are sold under other conditions now: the shop asks for them again.
  on(
    [
      ShopPromotionSlice.actions.receive,
      ShopPromotionSlice.actions.reset,
      ShopLevelNotificationSlice.actions.shopLevelReached,
      shopPurchaseSuccess,
    ],
    (shop) => shop.set("coinpacks", List()),
  );
  on(shopHotDealReceive, (shop, { hotDeal }) => shop.set("hotDeal", hotDeal));
  on(shopPiggyBankReceive, (shop, { piggyBank }) => shop.set("piggyBank", piggyBank));
  // An old amount isn't kept after a failure. Until the next one comes, isPiggyBankFull gives
  // false and there is no product to buy.
  on(shopPiggyBankFetchError, (shop) => shop.set("piggyBank", null));
  // Stored by the discount's id, not the game's: two discounts for one game stand side by side,
  // and one that is received again replaces its older self.
  on(shopGameDiscountReceive, (shop, { gameDiscount }) =>
    shop.update("games", ({ gameDiscounts }) => ({
      gameDiscounts: gameDiscounts.set(gameDiscount.id, gameDiscount),
    })),
  );
  on(shopGameDiscountRemove, (shop, { id }) =>
    shop.update("games", ({ gameDiscounts }) => ({ gameDiscounts: gameDiscounts.delete(id) })),
  );

  // Prices add up over all shops of this run. If a and b are known and b and c come, a stays, b is
  // overwritten and c is added. The coin packs' refresh relies on finding earlier prices here.
  on(shopPricesReceive, (shop, { prices }) => shop.update("prices", (known) => known.merge(prices)));
  // Both do the same to the state. They are two actions because the storage writes the currency to
  // the device on receive only; a restored one is there already.
  on([shopProviderCurrencyRestore, shopProviderCurrencyReceive], (shop, { currency }) =>
    shop.set("providerCurrency", currency),
  );
  on(shopProviderCurrencyReset, (shop) => shop.set("providerCurrency", undefined));

  on(shopContinuablePurchaseShow, (shop, { purchaseReference }) =>
    shop.update("seenContinuablePurchases", (seen) => seen.add(purchaseReference)),
  );

  on(shopPaymentDetailsFetchStart, (shop) => shop.set("paymentDetailsInitializationStatus", "INITIALIZING"));
  on(shopPaymentDetailsFetchError, (shop) => shop.set("paymentDetailsInitializationStatus", "ERROR"));
  // Status and details change in one step, so nobody sees READY while the details of this answer
  // are still to come.
  on(shopPaymentDetailsFetchReceive, (shop, { paymentDetails }) =>
    shop.set("paymentDetailsInitializationStatus", "READY").set("paymentDetails", paymentDetails),
  );
  on(shopPaymentDetailsUpdate, (shop, { paymentDetails }) => shop.set("paymentDetails", paymentDetails));
  // The status stays as it is, so READY together with undefined details is a regular state.
  on([shopPaymentDetailsClear, shopPaymentDetailsDeleteSuccess], (shop) =>
    shop.set("paymentDetails", undefined),
  );
});

/**
 * Both reducers see each action. The inner one gets only its purchases, and Map.update gives back
 * the same map if they haven't changed.
 */
export const shopReducer = (shop: ShopState | undefined, action: Action) =>
  change(shop, action).update("continuablePurchases", (purchases) =>
    continuablePurchasesReducer(purchases, action),
  );

/**
 * INSTANT_DEAL becomes HOT_DEAL, while GAME stays GAME. Reading and writing both go through here,
 * which keeps them on the same entry.
 */
const statusKeyOf = (shopType: ShopType): ShopStatusKey =>
  isHotDealShopType(shopType) ? "HOT_DEAL" : shopType;

/**
 * Copies the record and replaces one entry, so that the previous state stays intact.
 */
const setStatus = (shop: ShopState, shopType: ShopType, status: ShopInitializationStatus) =>
  shop.update("initializationStatus", (all) => ({ ...all, [statusKeyOf(shopType)]: status }));

/**
 * With 9 as the latest game, an answer for 7 returns the very same shop and changes nothing. Other
 * shop types have no such check.
 */
const finish = (shop: ShopState, { shopType, gameId }: Shop, status: ShopInitializationStatus) =>
  shopType === "GAME" && gameId !== shop.get("latestInitializingGameId")
    ? shop
    : setStatus(shop, shopType, status);
