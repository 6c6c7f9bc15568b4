/** Coin packs: the shop that is always open. */
import { ApiClient } from "#core/api/api-client.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { shopCoinpacksReceive } from "../shop-actions.ts";
import { selectShopPromotionId } from "../shop-promotion-state.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import { selectShopStatus } from "../shop-state.ts";
import { buy } from "./buy-thunks.ts";

/**
 * Stores the packs and returns them as well: the setup takes the list as its products, and the
 * refresh checks it against the known prices.
 */
const fetchCoinpacks = (): AppThunk<Promise<CoinpackRecord[]>> => async (dispatch, getState) => {
  const { coinpacks } = await ApiClient.fetchCoinpacks(getState().get("shop").get("providerCurrency"));
  dispatch(shopCoinpacksReceive({ coinpacks }));
  return coinpacks;
};

const initializeCoinpacksShop = () => StorePurchaseFlow.initialize(fetchCoinpacks, { shopType: "COINPACKS" });

const purchaseCoinpack =
  (coinpack: CoinpackRecord): AppThunk =>
  (dispatch, getState) => {
    // Read when the player buys, so the purchase carries the promotion that is in the state at
    // that moment.
    const shopPromotionId = selectShopPromotionId(getState());
    dispatch(buy({ product: coinpack, origin: "shop-coinpack", shopPromotionId }, initializeCoinpacksShop));
  };

/** In the open shop. What the store hasn't been asked for yet, or an error, needs the whole way. */
const refreshCoinpacks = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // They are on their way.
  if (selectShopStatus(getState(), "COINPACKS") === "INITIALIZING") return;
  // A failure becomes undefined, which fails the check below just as a missing price does.
  const coinpacks = await dispatch(fetchCoinpacks()).catch(() => undefined);
  // If packs a and b come and only a has a price, the shop is set up anew. If both have one, the
  // new list is enough and the status never leaves its current value.
  const prices = getState().get("shop").get("prices");
  if (!coinpacks?.every(({ identifier }) => prices.has(identifier)))
    await dispatch(initializeCoinpacksShop());
};

export const CoinpacksShop = {
  fetchCoinpacks,
  initializeCoinpacksShop,
  purchaseCoinpack,
  refreshCoinpacks,
};
