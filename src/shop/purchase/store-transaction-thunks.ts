/** Payments that the device's store reports by itself: begun outside the app, or allowed later by somebody else. */
import { ApiClient } from "#core/api/api-client.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { activeSpecialDeal } from "#shop/deals/special-deal-selectors.ts";
import { selectShopPromotionId } from "#shop/shop-promotion-state.ts";
import { ShopSelectors } from "#shop/shop-selectors.ts";
import { selectShopHotDealCoinpack, selectShopHotDealPromotion } from "#shop/shop-state.ts";
import { bringPurchase } from "./bring-purchase-thunks.ts";
import { incompletePurchases } from "./continuable-purchases-selectors.ts";
import { openPurchase } from "./open-purchase-thunks.ts";
import { isIdentifierGameProduct } from "./product-kinds.ts";
import {
  shopPurchaseConsumeSuccess,
  shopPurchaseError,
  shopPurchaseProviderSuccess,
} from "./purchase-actions.ts";
import { handlePurchaseError } from "./purchase-failure-thunks.ts";
import type { Product, ShopType, StoreTransaction } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { reinitializeShop } from "./reinitialize-shop-thunks.ts";

/**
 * Takes one report from the store and returns at once; the work goes on in receive. A report is
 * dropped when an incomplete purchase of the same product is INITIATED or under way here, even
 * though its reference differs from the transaction's identifier.
 */
export const handleStoreTransaction =
  (transaction: StoreTransaction): AppThunk =>
  (dispatch, getState) => {
    const { productId, transactionIdentifier } = transaction;
    // The purchase that is running here takes care of it.
    const isExpected = incompletePurchases(getState()).some(
      ({ purchase, state }) =>
        purchase.identifier === productId &&
        (state === "INITIATED" || PurchasesUnderWay.has(purchase.reference)),
    );
    // The store may report it more than once.
    if (isExpected || PurchasesUnderWay.has(transactionIdentifier)) return;
    // Added before any waiting, so a second report that comes during the first finds it. It stays
    // after success too, and is dropped just when receive rejects, for instance because the
    // dispute could not be sent: then a later report is tried again.
    PurchasesUnderWay.add(transactionIdentifier);
    dispatch(receive(transaction)).catch((error) => {
      PurchasesUnderWay.drop(transactionIdentifier);
      dispatch(ErrorHandler.log(error));
    });
  };

/**
 * Decides between buying and disputing. Game products are disputed at once; any other product is
 * looked up, if need be after the shops have loaded.
 */
const receive =
  (transaction: StoreTransaction): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { productId } = transaction;
    if (isIdentifierGameProduct(getState(), productId)) {
      return dispatch(dispute(transaction, "Can not create Game Purchase"));
    }
    // A function, because the state has to be read anew after the shops were set up: a product
    // missing at first may be there then.
    const find = () => ShopSelectors.productsByIdentifier(getState()).get(productId);
    if (!find()) {
      try {
        // One shop that rejects is enough to end in a dispute, even if another has loaded the
        // product.
        await Promise.all(SHOPS_WITH_PRODUCTS.map((shopType) => dispatch(reinitializeShop(shopType))));
      } catch {
        return dispatch(dispute(transaction, "Shop initialize failed"));
      }
    }
    const product = find();
    await dispatch(product ? buy(product, transaction) : dispute(transaction, "Product not found"));
  };

const SHOPS_WITH_PRODUCTS: readonly ShopType[] = ["COINPACKS", "PIGGY_BANK", "HOT_DEAL", "SPECIAL_DEAL"];

/**
 * Opens a purchase on the server for a payment that already exists, then brings it like any other.
 * Both failure paths end in handlePurchaseError, so they don't reject for that reason and the
 * transaction stays marked as under way.
 */
const buy =
  (product: Product, transaction: StoreTransaction): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { identifier } = product;
    const deviceId = selectCurrentUserDevice(getState()).id;
    const failure = { identifier, shouldContactSupportOnError: true };
    const wanted = { product, origin: "purchase-queue", ...findOffer(identifier, getState()) } as const;
    let purchaseReference: string;
    try {
      purchaseReference = await dispatch(openPurchase(wanted));
    } catch (error) {
      // Without a purchase there is no reference to attach the payment to, so the transaction
      // itself is sent as a dispute. It isn't awaited: the player hears of the error even if this
      // request fails, which is just logged.
      ApiClient.createPurchaseDispute(deviceId, transaction).catch(
        (refusal) => void dispatch(ErrorHandler.log(refusal)),
      );
      await dispatch(handlePurchaseError({ ...failure, error }));
      return;
    }
    try {
      const paymentData = {
        transactionId: transaction.transactionIdentifier,
        receipt: transaction.encReceipt,
      };
      // So that the proof of payment outlives the app.
      dispatch(shopPurchaseProviderSuccess({ purchaseReference, paymentData }));
      // Follows the proof of payment and comes before the delivery; the store itself is not asked
      // to consume anything here.
      dispatch(shopPurchaseConsumeSuccess({ purchaseReference }));
      await dispatch(bringPurchase(purchaseReference));
    } catch (error) {
      // resumeContinuablePurchase returns at once for a reference that is under way, so it has to
      // be released before the purchase can be tried again.
      PurchasesUnderWay.drop(purchaseReference);
      await dispatch(handlePurchaseError({ ...failure, error, purchaseReference }));
      return;
    }
    // Read after the delivery, so it is the overlay open at that moment that counts. With none, or
    // one that shopBehind doesn't list, the type is undefined and reinitializeShop does nothing.
    const shown = overlay(getState())?.type;
    await dispatch(reinitializeShop(shown && shopBehind[shown]));
  };

const shopBehind: { readonly [Type in OverlayType]?: ShopType } = {
  shop: "COINPACKS",
  "shop-game": "GAME",
  "piggy-bank": "PIGGY_BANK",
};

/** What the purchase is sold under. */
function findOffer(identifier: string, state: RootState) {
  // The first match wins: a pack that is both the hot deal and in the normal list gets the hot
  // deal's promotion id, not the shop's. At most one of promotion and voucher is passed on.
  if (selectShopHotDealCoinpack(state)?.identifier === identifier) {
    return { shopPromotionId: selectShopHotDealPromotion(state)?.id };
  }
  const specialDeal = activeSpecialDeal(state);
  if (specialDeal?.identifier === identifier) return { userVoucherId: specialDeal.voucherId };
  const isCoinpack = ShopSelectors.coinpackOrderIndices(state).has(identifier);
  return isCoinpack ? { shopPromotionId: selectShopPromotionId(state) } : {};
}

/** Nothing here can bring the player what was paid: people will. */
const dispute =
  (transaction: StoreTransaction, message: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Awaited first: if the request fails, this rejects and no error is shown to the player, and
    // handleStoreTransaction lets the transaction be reported again.
    await ApiClient.createPurchaseDispute(selectCurrentUserDevice(getState()).id, transaction);
    dispatch(
      shopPurchaseError({
        identifier: transaction.productId,
        error: new Error(message),
        shouldContactSupportOnError: true,
        purchaseReference: undefined,
      }),
    );
  };
