/** Sets a shop up: the store, what was paid and not delivered, the products, and what the store asks for them. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import {
  type Shop,
  shopInitializeError,
  shopInitializeStart,
  shopInitializeSuccess,
  shopPricesReceive,
  shopProviderCurrencyReceive,
} from "../shop-actions.ts";
import { explainShopError } from "./explain-shop-error-thunks.ts";
import { offerContinuablePurchases } from "./offer-purchases-thunks.ts";
import { CurrencyMismatchError, isCurrencyError } from "./purchase-errors.ts";
import type { Product, ShopType } from "./purchase-records.ts";
import { collectUndeliveredPurchases } from "./undelivered-purchases-thunks.ts";

/** Loads what the shop sells, priced in the store's currency as far as it is known. */
export type FetchProducts = () => AppThunk<Promise<readonly Product[]>>;

let isStoreReady = false;

/** Settles when the shop is ready or has failed. Rejects only for a special deal that is priced in another currency. */
export const initializeShop =
  (fetchProducts: FetchProducts, shop: Shop): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(shopInitializeStart(shop));
    try {
      if (!isStoreReady) await selectStore(getState()).initialize();
      isStoreReady = true;
      // At the same time, or the player would wait for one silence after the other.
      const [products] = await Promise.all([
        dispatch(fetchProducts()),
        shop.shopType !== "SPECIAL_DEAL" && dispatch(offerUndeliveredPurchases(shop.shopType)),
      ]);
      await dispatch(fetchPrices(products));
      await dispatch(checkCurrency(fetchProducts, shop, products));
      dispatch(shopInitializeSuccess(shop));
    } catch (error) {
      if (error instanceof CurrencyMismatchError) throw error;
      dispatch(shopInitializeError({ ...shop, error: dispatch(explainShopError(error, shop.shopType)) }));
    }
  };

const offerUndeliveredPurchases =
  (shopType: ShopType): AppThunk<Promise<void>> =>
  async (dispatch) => {
    await dispatch(collectUndeliveredPurchases());
    dispatch(offerContinuablePurchases(shopType));
  };

const fetchPrices =
  (products: readonly Product[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(shopPricesReceive({ prices: await selectStore(getState()).fetchPrices(products) }));
  };

/** The player pays in the store's currency, so the server shall price its products in it, too. */
const checkCurrency =
  (fetchProducts: FetchProducts, { shopType }: Shop, [first]: readonly Product[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const currency = first && getState().get("shop").get("prices").get(first.identifier)?.currency;
    if (shopType === "GAME" || !currency || !first.currency || currency === first.currency) return;
    dispatch(shopProviderCurrencyReceive({ currency }));
    if (shopType === "SPECIAL_DEAL") throw new CurrencyMismatchError();
    try {
      await dispatch(fetchPrices(await dispatch(fetchProducts())));
    } catch (error) {
      // Nothing could be bought here: each purchase would fail.
      if (isCurrencyError(error)) throw error;
      dispatch(ErrorHandler.log(error));
    }
  };
