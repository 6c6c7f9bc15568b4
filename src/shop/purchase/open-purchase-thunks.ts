/** Opens a purchase at the game server, before anything is paid. */
import { initializeMirn } from "#accounts/connect/mirn-thunks.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { ShopSelectors } from "#shop/shop-selectors.ts";
import { UserVouchers } from "#shop/vouchers/user-vouchers-thunks.ts";
import { type ApiPurchase, mapApiPurchase } from "../shop-records.ts";
import { explainShopError } from "./explain-shop-error-thunks.ts";
import { getDisplayedCredits, getPurchasableType } from "./product-kinds.ts";
import {
  purchaseLimitExceeded,
  shopMirnInitializeError,
  shopOpenPurchaseReceive,
  shopPurchaseCancelled,
  shopPurchaseError,
  shopPurchaseErrorSpinCostTooHigh,
} from "./purchase-actions.ts";
import { isCurrencyError, MirnInitializationError, PurchaseLimitExceededError } from "./purchase-errors.ts";
import type { Product, PurchaseOrigin } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";

export interface WantedPurchase {
  product: Product;
  origin: PurchaseOrigin;
  /** Of the promotion under which it is sold. */
  shopPromotionId?: number;
  /** Of the voucher that has opened the offer. */
  userVoucherId?: number;
  /** The product is a discount on a game. */
  hasGameDiscount?: boolean;
}

/** Gives the purchase's reference. A refusal has been explained to the player when it rejects. */
export const openPurchase =
  (wanted: WantedPurchase): AppThunk<Promise<string>> =>
  async (dispatch, getState) => {
    const { product, origin } = wanted;
    const price = getState().get("shop").get("prices").get(product.identifier);
    try {
      if (!price?.currency || !price.amount) {
        const missing = `${price?.currency ? "" : " currency"}${price?.amount ? "" : " amount"}`;
        throw new Error(`Shop open purchase params not set:${missing}`);
      }
      const { purchase } = await ApiClient.openPurchase(describe(wanted, price, getState()));
      if (!purchase?.reference) throw new Error("Shop open purchase reference not available");
      PurchasesUnderWay.add(purchase.reference);
      const vipStatus = getState().get("vip").get("status")?.vipLevelKey;
      dispatch(shopOpenPurchaseReceive({ purchase: mapApiPurchase(purchase), vipStatus }));
      dispatch(updateVoucher(purchase));
      return purchase.reference;
    } catch (error) {
      throw dispatch(explainRefusal(error, { identifier: product.identifier, origin, price }));
    }
  };

function describe(wanted: WantedPurchase, price: { amount: number; currency: string }, state: RootState) {
  const { product, origin, hasGameDiscount = false, shopPromotionId, userVoucherId } = wanted;
  return {
    deviceId: selectCurrentUserDevice(state).id,
    origin,
    purchasableType: getPurchasableType(origin, hasGameDiscount, product.identifier),
    purchasableId: product.id,
    displayedAmount: price.amount,
    currency: price.currency,
    displayedCredits: getDisplayedCredits(product),
    locale: selectSystem(state).locale,
    productPosition: origin === "shop-coinpack" ? findPosition(product, state) : undefined,
    shopPromotionId,
    userVoucherId,
  };
}

/** From 1, among the coin packs that the shop shows: those with a price. */
function findPosition({ identifier }: Product, state: RootState) {
  const shown = ShopSelectors.validCoinpacks(state);
  return shown.findIndex((coinpack) => coinpack.identifier === identifier) + 1 || undefined;
}

/** What the voucher opens is bought now: only its state changes. */
export const updateVoucher =
  ({ userVoucher }: ApiPurchase): AppThunk =>
  (dispatch) => {
    if (!userVoucher) return;
    dispatch(
      UserVouchers.receiveUserVoucher({ apiUserVoucher: userVoucher, onlyUpdateVoucherInState: true }),
    );
  };

interface RefusedOpening {
  identifier: string;
  origin: PurchaseOrigin;
  price: { amount: number; currency: string } | undefined;
}

/** Gives the error with which the purchase ends. */
const explainRefusal =
  (error: unknown, { identifier, origin, price }: RefusedOpening): AppThunk<unknown> =>
  (dispatch) => {
    if (isCurrencyError(error)) {
      // The shop of a single game never compares it.
      dispatch(shopPurchaseCancelled());
      dispatch(explainShopError(error, "GAME", price?.currency));
      return error;
    }
    const status = isApiError(error) ? error.status : undefined;
    const { type, limit, leftToSpend, fillPercentageNeeded = 0 } = isApiError(error) ? error.serverInfo : {};
    if (type === "spin_cost_too_high") {
      dispatch(shopPurchaseErrorSpinCostTooHigh({ requiredMinimumFillPercentage: fillPercentageNeeded }));
      return error;
    }
    if (status === 422 && type === "above_limit" && limit && price) {
      dispatch(
        purchaseLimitExceeded({
          leftToSpend: Number(leftToSpend),
          limitCurrency: limit.currency,
          purchaseInformation: price,
          limitType: limit.type,
        }),
      );
      return new PurchaseLimitExceededError();
    }
    const shouldContactSupportOnError = status === 422 && type === "purchase_in_progress";
    dispatch(shopPurchaseError({ identifier, error, shouldContactSupportOnError, typeOrOrigin: origin }));
    return error;
  };

/** The programme of the partner apps wants to know a player before the first purchase. */
export const joinPartnerProgramme = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    await dispatch(initializeMirn());
  } catch (error) {
    dispatch(shopMirnInitializeError({ error }));
    throw new MirnInitializationError();
  }
};
