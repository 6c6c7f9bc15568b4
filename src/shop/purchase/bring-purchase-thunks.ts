/** The second half of each purchase's road: what was paid is consumed in the store, and the game server delivers. */
import { isApiError } from "#core/api/request.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { findVipStatus } from "#profile/player-records.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import { readKnownStatus } from "#vip/vip-storage.ts";
import { deliverPurchase } from "./deliver-purchase-thunks.ts";
import {
  shopOpenPurchaseReceive,
  shopPurchaseConsumeSuccess,
  shopPurchasePending,
  shopPurchaseProviderSuccess,
  shopPurchaseServerHandledError,
} from "./purchase-actions.ts";
import { UNPAID } from "./purchase-errors.ts";
import type { ContinuablePurchase, PaymentData, PurchaseOrigin } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { consumeInStore } from "./store-payments-thunks.ts";

/** Each step does no harm when it is done again: a purchase whose answer got lost is taken up where it stands. */
export const bringPurchase =
  (purchaseReference: string, { origin, paymentData }: Known = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const found = getState().get("shop").get("continuablePurchases").get(purchaseReference);
    if (found) await dispatch(consume(found));
    // The server may push the new status before it has answered.
    const vipStatus = findVipStatus(found?.vipStatus) ?? selectVipStatus(getState());
    const completed = await selectStore(getState()).completePurchase({
      purchaseReference,
      paymentData: paymentData ?? found?.paymentData ?? {},
      deviceId: selectCurrentUserDevice(getState()).id,
    });
    await dispatch(deliverPurchase(completed, { origin, vipStatus }));
  };

/** With the start of the app, a purchase may be completed before the server has told the status. */
const selectVipStatus = (state: RootState) =>
  state.get("vip").get("status")?.vipLevelKey ?? readKnownStatus();

interface Known {
  /** Unknown when the purchase is completed later than it was begun. */
  origin?: PurchaseOrigin;
  /** When the device has kept none. */
  paymentData?: PaymentData;
}

/** Whatever the store may still hold. From then on this device knows best: the store has forgotten the payment. */
const consume =
  ({ purchase, type, state, paymentData }: ContinuablePurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isBegunHere = type === "INCOMPLETE";
    if (isBegunHere && state !== "PROVIDER_SUCCESS") return;
    const { reference: purchaseReference } = purchase;
    if (!isBegunHere) dispatch(shopOpenPurchaseReceive({ purchase, vipStatus: selectVipStatus(getState()) }));
    if (paymentData) {
      dispatch(shopPurchaseProviderSuccess({ purchaseReference, paymentData }));
      await dispatch(consumeInStore(paymentData));
    }
    dispatch(shopPurchaseConsumeSuccess({ purchaseReference }));
  };

/** Nobody waits for it: the player hears what has become of it, and nothing while nobody knows. Never rejects. */
export const bringByItself =
  (purchaseReference: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (PurchasesUnderWay.has(purchaseReference)) return;
    const found = getState().get("shop").get("continuablePurchases").get(purchaseReference);
    PurchasesUnderWay.add(purchaseReference);
    try {
      await dispatch(bringPurchase(purchaseReference));
    } catch (error) {
      PurchasesUnderWay.drop(purchaseReference);
      const type = isApiError(error) ? error.serverInfo.type : undefined;
      if (type === "pending" && found?.state !== "PENDING")
        dispatch(shopPurchasePending({ purchaseReference }));
      // The money was on its way, and hasn't come.
      const isRefused = found?.state === "PENDING" && UNPAID.test(`${type}`);
      if (isRefused || type === "unprocessable_purchase")
        dispatch(shopPurchaseServerHandledError({ purchaseReference }));
    }
  };
