/** Finds what was paid and not delivered: the game server knows of some payments, the store of others. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import type { OwnedPurchase } from "#shop/providers/store-provider.ts";
import { mapApiPurchase } from "../shop-records.ts";
import { bringByItself } from "./bring-purchase-thunks.ts";
import {
  continuablePurchases,
  incompletePurchases,
  isKnownAsPaid,
  isOwnPurchase,
} from "./continuable-purchases-selectors.ts";
import { joinPartnerProgramme } from "./open-purchase-thunks.ts";
import { isGooglePlayPurchase } from "./product-kinds.ts";
import {
  shopConfirmedPurchasesReceive,
  shopPurchaseProviderSuccess,
  shopRestoredPurchaseReceive,
} from "./purchase-actions.ts";
import { type ContinuablePurchase, isDelivered } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { consumeInStore, isPaymentFor } from "./store-payments-thunks.ts";

/** Rejects when the store doesn't answer. */
export const collectUndeliveredPurchases = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  await Promise.all([
    dispatch(fetchConfirmedPurchases()),
    dispatch(restoreStorePurchases()),
    ...continuablePurchases(getState()).map((purchase) => dispatch(bringIfDelivered(purchase))),
  ]);
};

/** The server had delivered when its answer got lost: nothing is left to complete, but the player has to hear of it. */
const bringIfDelivered =
  ({ purchase, type }: ContinuablePurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { reference } = purchase;
    if (type !== "INCOMPLETE" || PurchasesUnderWay.has(reference)) return;
    const answer = await ApiClient.fetchPurchaseByReference(reference).catch(() => undefined);
    if (!answer || !isDelivered(answer.purchase)) return;
    if (isOwnPurchase(getState(), purchase)) await dispatch(bringByItself(reference));
    else PurchasesUnderWay.add(reference);
  };

export const fetchConfirmedPurchases = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const answer = await ApiClient.fetchConfirmedPurchases().catch(() => undefined);
  const purchases = (answer?.purchases ?? []).filter(
    ({ reference }) => !PurchasesUnderWay.has(reference) && !isKnownAsPaid(getState(), reference),
  );
  dispatch(shopConfirmedPurchasesReceive({ purchases: purchases.map(mapApiPurchase) }));
};

/** The app may come back while a shop opens. One payment that fails doesn't hold up the others. */
export const restoreStorePurchases = (): AppThunk<Promise<void>> =>
  asOneWish("restore purchases of the store", async (dispatch, getState) => {
    const owned = await selectStore(getState()).restorePurchase();
    await Promise.all(
      owned.map((payment) =>
        dispatch(restore(payment)).catch((error) => void dispatch(ErrorHandler.log(error))),
      ),
    );
  });

const restore =
  (payment: OwnedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { productId, purchaseReference } = payment;
    if (isGooglePlayPurchase(productId)) return dispatch(receivePointsPurchase(payment));
    const begun = incompletePurchases(getState()).find(({ purchase }) => isPaymentFor(purchase)(payment));
    if (begun) {
      const { reference } = begun.purchase;
      // What is running here hears of it by itself.
      if (isKnownAsPaid(getState(), reference) || PurchasesUnderWay.has(reference)) return;
      dispatch(shopPurchaseProviderSuccess({ purchaseReference: reference, paymentData: payment }));
      return;
    }
    if (!purchaseReference) return dispatch(disputePayment(payment));
    const { purchase } = await ApiClient.fetchPurchaseByReference(purchaseReference);
    // The store lists it once more, and would sell no other of its kind.
    if (isDelivered(purchase)) return dispatch(consumeInStore(payment));
    if (PurchasesUnderWay.has(purchaseReference)) return;
    dispatch(shopRestoredPurchaseReceive({ purchase: mapApiPurchase(purchase), paymentData: payment }));
  };

/** What the store gives for its points was not begun here: the game server opens a purchase for it afterwards. */
const receivePointsPurchase =
  (payment: OwnedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await dispatch(joinPartnerProgramme()).catch(() => {});
    try {
      const deviceId = selectCurrentUserDevice(getState()).id;
      const { purchase } = await ApiClient.createGooglePlayPointsPurchase(payment, deviceId);
      if (purchase?.reference && !isDelivered(purchase)) {
        dispatch(shopConfirmedPurchasesReceive({ purchases: [mapApiPurchase(purchase)] }));
      }
    } catch (error) {
      const type = isApiError(error) && error.status === 422 ? error.serverInfo.type : undefined;
      // Perhaps the server can do something with it another time.
      if (type === "unprocessable_entity") return;
      if (type !== "purchase_refused") throw error;
    }
    await dispatch(consumeInStore(payment));
  };

/** Nobody can tell what it was for. The store's record is the only proof: it stays until people have it. */
const disputePayment =
  (payment: OwnedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await ApiClient.createPurchaseDispute(selectCurrentUserDevice(getState()).id, payment);
    await dispatch(consumeInStore(payment));
    dispatch(
      UiActions.showPopup("purchase-continuable", {
        purchaseReference: payment.purchaseReference,
        hasFailed: true,
        errorMessage: undefined,
        typeOrOrigin: undefined,
      }),
    );
  };
