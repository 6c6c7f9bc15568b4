import { List, Map, Set } from "immutable";
import type {
  CoinpackRecord,
  HotDealRecord,
  PaymentDetailsRecord,
  PiggyBankRecord,
} from "#core/data/shop-records.ts";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { ContinuablePurchase, HotDealShopType, ShopType } from "./purchase-records.ts";

export type ShopInitializationStatus = "INITIALIZING" | "READY" | "ERROR";

/** The hot deals share one status. */
export type ShopStatusKey = Exclude<ShopType, HotDealShopType> | "HOT_DEAL";

export interface GameDiscountRecord {
  id: number;
  gameId: number;
  /** The product's id in the store. */
  identifier: string;
}

/** What is for sale, at which prices, and the purchases on their way. */
const initialState = Map<{
  initializationStatus: Record<ShopStatusKey, ShopInitializationStatus>;
  paymentDetailsInitializationStatus: ShopInitializationStatus;
  latestInitializingGameId: number | null;
  /** In the server's order. */
  coinpacks: List<CoinpackRecord>;
  games: { gameDiscounts: Map<number, GameDiscountRecord> };
  piggyBank: PiggyBankRecord | null;
  /** What the store asks, by the product's id there. */
  prices: Map<string, { amount: number; currency: string }>;
  hotDeal: HotDealRecord | null;
  paymentDetails: PaymentDetailsRecord | undefined;
  /** By purchase reference. */
  continuablePurchases: Map<string, ContinuablePurchase>;
  continuableShopType: ShopType | undefined;
  /** References of the purchases that this run has already offered to continue. */
  seenContinuablePurchases: Set<string>;
  /** The store's currency, when it differs from the game server's. */
  providerCurrency: string | undefined;
}>({
  initializationStatus: {
    COINPACKS: "INITIALIZING",
    GAME: "INITIALIZING",
    SPECIAL_DEAL: "INITIALIZING",
    HOT_DEAL: "INITIALIZING",
    PIGGY_BANK: "INITIALIZING",
    VIP_UPGRADE: "INITIALIZING",
  },
  paymentDetailsInitializationStatus: "INITIALIZING",
  latestInitializingGameId: null,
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

export const shopReducer = immutableReducer(initialState);

export const isPiggyBankFull = (state: RootState) => {
  const piggyBank = state.get("shop").get("piggyBank");
  return piggyBank !== null && piggyBank.savedCredits === piggyBank.maxCredits;
};
