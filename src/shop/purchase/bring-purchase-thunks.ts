/** The second half of each purchase's road: what was paid is consumed in the store, and the game server delivers. */
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import { readKnownStatus } from "#vip/vip-storage.ts";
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
    // The server may push the new status before it has answered.
    const vipStatus = selectVipStatus(getState());
    const completed = await selectStore(getState()).completePurchase({
      purchaseReference,
      paymentData: paymentData ?? found?.paymentData ?? {},
      deviceId: selectCurrentUserDevice(getState()).id,
    });
    dispatch(shopPurchaseCompleteSuccess({ purchaseReference: completed.purchase.reference }));
    await dispatch(deliverPurchase(completed, { origin, vipStatus }));
  };

/** A purchase that is completed with the start of the app may come before the server has told the status. */
const selectVipStatus = (state: RootState) =>
  state.get("vip").get("status")?.vipLevelKey ?? readKnownStatus();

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
