/** What a new start does with the purchases that the last one has left, and with what the store has sold meanwhile. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { bringByItself } from "./bring-purchase-thunks.ts";
import {
  continuablePurchases,
  incompletePurchases,
  isOwnPurchase,
} from "./continuable-purchases-selectors.ts";
import { offerContinuablePurchases } from "./offer-purchases-thunks.ts";
import { isGooglePlayPurchase } from "./product-kinds.ts";
import { cancelPurchase, reportPurchaseFailure } from "./purchase-failure-thunks.ts";
import type { ContinuablePurchase } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { restoreStorePurchases } from "./undelivered-purchases-thunks.ts";

/** Those of other accounts wait until their owners are back. */
export const restoreIncompletePurchases = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const findLeft = () =>
    incompletePurchases(getState()).filter(
      ({ purchase }) => isOwnPurchase(getState(), purchase) && !PurchasesUnderWay.has(purchase.reference),
    );
  if (!findLeft().length) return;
  // The app may have been closed between the payment and the store's answer: then it was paid after all.
  const isStoreOut = await dispatch(restoreStorePurchases()).then(
    () => false,
    () => true,
  );
  // The next start asks the store again.
  const clear = findLeft().filter(({ state }) => !isStoreOut || state !== "INITIATED");
  await Promise.all(clear.map((purchase) => dispatch(settle(purchase))));
};

const settle = ({ purchase: { reference }, state, error }: ContinuablePurchase) => {
  if (state === "INITIATED") return cancelPurchase(reference);
  return state === "CLIENT_FAILED" ? reportPurchaseFailure(reference, error ?? {}) : bringByItself(reference);
};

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
