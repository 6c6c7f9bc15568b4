/** The second half of each purchase's road: what was paid is consumed in the store, and the game server delivers. */
import { isApiError, isServerOut } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { wait } from "#core/time/wait.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import type { CompletedPurchase } from "#shop/providers/store-provider.ts";
import { deliverPurchase } from "./deliver-purchase-thunks.ts";
import {
  shopOpenPurchaseReceive,
  shopPurchaseCompleteSuccess,
  shopPurchaseConsumeSuccess,
  shopPurchaseProviderSuccess,
} from "./purchase-actions.ts";
import type { ContinuablePurchase, PaymentData, PurchaseOrigin } from "./purchase-records.ts";
import { consumeInStore } from "./store-payments-thunks.ts";

/** Each step does no harm when it is done again: a purchase whose answer got lost is taken up where it stands. */
export const bringPurchase =
  (purchaseReference: string, { origin, paymentData }: Known = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const found = getState().get("shop").get("continuablePurchases").get(purchaseReference);
    if (found) await dispatch(consume(found));
    const paid = { purchaseReference, paymentData: paymentData ?? found?.paymentData ?? {} };
    const completed = await dispatch(complete(paid));
    dispatch(shopPurchaseCompleteSuccess({ purchaseReference: completed.purchase.reference }));
    await dispatch(deliverPurchase(completed, origin));
  };

interface Known {
  /** Unknown when the purchase is completed later than it was begun. */
  origin?: PurchaseOrigin;
  /** When the device has kept none. */
  paymentData?: PaymentData;
}

/** Whatever the store may still hold. */
const consume =
  ({ purchase, type, state, paymentData }: ContinuablePurchase): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!paymentData || (type === "INCOMPLETE" && state === "CONSUME_SUCCESS")) return;
    const { reference: purchaseReference } = purchase;
    // Once it is consumed, the store forgets the payment: from then on only this device knows of it.
    if (type !== "INCOMPLETE") {
      dispatch(shopOpenPurchaseReceive({ purchase }));
      dispatch(shopPurchaseProviderSuccess({ purchaseReference, paymentData }));
    }
    await dispatch(consumeInStore(paymentData));
    dispatch(shopPurchaseConsumeSuccess({ purchaseReference }));
  };

/** The server may have delivered though its answer got lost. Asked once more, it gives the same one. */
const complete =
  (paid: { purchaseReference: string; paymentData: PaymentData }): AppThunk<Promise<CompletedPurchase>> =>
  (_, getState) => {
    const ask = () =>
      selectStore(getState()).completePurchase({
        ...paid,
        deviceId: selectCurrentUserDevice(getState()).id,
      });
    return ask().catch(async (error) => {
      if (!isApiError(error) || !isServerOut(error) || error.hasTimedOut) throw error;
      await wait(NEXT_ATTEMPT_MS);
      return ask();
    });
  };

const NEXT_ATTEMPT_MS = 1000;
