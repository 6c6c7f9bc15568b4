/** What a new start does with the purchases that the last one has left, and with what the store has sold meanwhile. */
import type { PurchaseRecord } from "#core/data/shop-records.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { getParams } from "#core/utils/app-utils.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { selectStore } from "#shop/providers/choose-store.ts";
import { continuablePurchases, incompletePurchases } from "./continuable-purchases-selectors.ts";
import { offerContinuablePurchases } from "./offer-purchases-thunks.ts";
import { isGooglePlayPurchase } from "./product-kinds.ts";
import { shopPurchaseProviderSuccess } from "./purchase-actions.ts";
import { cancelPurchase, reportPurchaseFailure } from "./purchase-failure-thunks.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { restoreStorePurchases } from "./undelivered-purchases-thunks.ts";

/** Those of other accounts wait until their owners are back. */
export const restoreIncompletePurchases = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const currentUserId = selectCurrentUserId(getState());
  const isOwn = ({ userId }: PurchaseRecord) => !userId || userId === currentUserId;
  const left = incompletePurchases(getState()).filter(
    ({ purchase }) => isOwn(purchase) && !PurchasesUnderWay.has(purchase.reference),
  );
  for (const { purchase, state, error } of left) {
    if (state === "CLIENT_FAILED") dispatch(reportPurchaseFailure(purchase.reference, error ?? {}));
  }
  const unpaid = left.filter(({ state }) => state === "INITIATED").map(({ purchase }) => purchase.reference);
  if (unpaid.length) await dispatch(giveUp(unpaid));
};

/** The app may have been closed between the payment and the store's answer: then it was paid after all. */
const giveUp =
  (references: readonly string[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const owned = await selectStore(getState()).restorePurchase();
      for (const purchaseReference of references) {
        const paymentData = owned.find((payment) => payment.purchaseReference === purchaseReference);
        if (paymentData) dispatch(shopPurchaseProviderSuccess({ purchaseReference, paymentData }));
        else if (purchaseReference !== findRedirectedPurchase()) dispatch(cancelPurchase(purchaseReference));
      }
    } catch (error) {
      // The next start asks the store again.
      dispatch(ErrorHandler.log(error));
    }
  };

/** The browser's payment page has just sent the player back with it. */
function findRedirectedPurchase() {
  const { reference, resultCode } = getParams(globalThis.location?.search ?? "");
  return resultCode === "cancelled" ? undefined : reference;
}

/** What the store gives for its points is brought to the player at once. Never rejects. */
export const handleGooglePlayPurchases = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    await dispatch(restoreStorePurchases());
    const hasPoints = continuablePurchases(getState()).some(({ purchase }) =>
      isGooglePlayPurchase(purchase.identifier),
    );
    if (hasPoints) dispatch(offerContinuablePurchases());
  } catch (error) {
    dispatch(ErrorHandler.log(error));
  }
};
