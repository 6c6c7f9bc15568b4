/** What the game server and the player hear of a purchase that has failed or was called off. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { isNumber, isRecord, isText } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { continuablePurchases, isKnownAsPaid } from "./continuable-purchases-selectors.ts";
import { offerPurchase } from "./offer-purchases-thunks.ts";
import {
  shopPurchaseCancelled,
  shopPurchaseCancelSuccess,
  shopPurchaseCardError,
  shopPurchaseCreateFailureStart,
  shopPurchaseCreateFailureSuccess,
  shopPurchaseError,
  shopPurchaseInvalidPaymentDetailError,
  shopPurchaseServerHandledError,
} from "./purchase-actions.ts";
import { isRefusal, PaymentRefusedError, UnclearPaymentError } from "./purchase-errors.ts";
import type { PurchaseFailure, PurchaseOrigin, ShopType } from "./purchase-records.ts";

/** The store's word for a payment that was called off, though the money may have gone. */
const CANCELLED_AFTER_PAYMENT = -1002;

interface FailedPurchase {
  error: unknown;
  identifier?: string;
  /** Absent when it couldn't even be opened. */
  purchaseReference?: string;
  typeOrOrigin?: ShopType | PurchaseOrigin;
  /** The money may be gone: only people can sort it out. */
  shouldContactSupportOnError?: boolean;
}

export const handlePurchaseError =
  (failure: FailedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { error, purchaseReference, typeOrOrigin } = failure;
    if (error instanceof UserCancelledError) {
      dispatch(shopPurchaseCancelled());
      dispatch(cancelPurchase(purchaseReference));
      if (error.errorCode !== CANCELLED_AFTER_PAYMENT) return;
      const popup = { purchaseReference, hasFailed: true, errorMessage: error.message, typeOrOrigin };
      dispatch(UiActions.showPopup("purchase-continuable", popup));
      return;
    }
    const { status, type } = isApiError(error) ? { status: error.status, ...error.serverInfo } : {};
    const mayBeCard = !hasReceipt(getState(), purchaseReference);
    if (mayBeCard && type === "invalid_payment_detail") {
      dispatch(shopPurchaseInvalidPaymentDetailError({ purchaseReference }));
    } else if (
      error instanceof PaymentRefusedError ||
      (mayBeCard && status === 422 && (type === "refused" || type === "purchase_refused"))
    ) {
      dispatch(shopPurchaseCardError({ purchaseReference }));
    } else if (status === 422 && type === "pending") {
      dispatch(UiActions.showPopup("purchase-processing-browser", { type }));
    } else await dispatch(explainFailure(failure));
  };

/** A phone's store has the money already, and from no card of ours: no other one would help. */
const hasReceipt = (state: RootState, purchaseReference = "") =>
  !!state.get("shop").get("continuablePurchases").get(purchaseReference)?.paymentData?.receipt;

const explainFailure =
  (failure: FailedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { error, identifier, purchaseReference = "", typeOrOrigin, shouldContactSupportOnError } = failure;
    const isPaid = isKnownAsPaid(getState(), purchaseReference);
    const waiting = isRefusal(error) ? undefined : findWaitingPurchase(failure, getState());
    // Of a payment only the store or the game server could tell, and neither has.
    const isUndecided = error instanceof UnclearPaymentError || (isApiError(error) && !isRefusal(error));
    const isUnclear = !isPaid && isUndecided;
    const { type, paymentError } = isApiError(error) ? error.serverInfo : {};
    if (purchaseReference && (paymentError || type === "card_invalid")) {
      dispatch(shopPurchaseServerHandledError({ purchaseReference }));
    } else if (purchaseReference && !isUnclear && waiting?.reference !== purchaseReference) {
      dispatch(reportPurchaseFailure(purchaseReference, describe(error)));
    }
    if (waiting) await dispatch(offerPurchase(waiting, typeOrOrigin));
    dispatch(
      shopPurchaseError({
        identifier,
        error,
        purchaseReference: failure.purchaseReference,
        typeOrOrigin,
        isOffered: !!waiting,
        isUnclear,
        shouldContactSupportOnError: shouldContactSupportOnError || isPaid,
      }),
    );
  };

/**
 * Who has paid must not be left with the advice to try again, and pay once more. The store may also hold an earlier
 * purchase of the same product, and sells no other until that has been completed.
 */
const findWaitingPurchase = ({ identifier, purchaseReference }: FailedPurchase, state: RootState) => {
  const paid = continuablePurchases(state).map(({ purchase }) => purchase);
  return (
    paid.find(({ reference }) => reference === purchaseReference) ??
    paid.find((purchase) => purchase.identifier === identifier)
  );
};

/** A store's plugin may fail with anything. */
function describe(error: unknown): Partial<PurchaseFailure> {
  if (isApiError(error)) return { message: error.serverInfo.type ?? error.message, code: error.status };
  const { message, code } = isRecord(error) ? error : {};
  return { message: isText(message) ? message : undefined, code: isNumber(code) ? code : undefined };
}

/** Until the server has heard of it, the next start tells it again. */
export const reportPurchaseFailure =
  (purchaseReference: string, { message, code = -1 }: Partial<PurchaseFailure>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const error = { message: message || "[Client] No error message found", code };
    dispatch(shopPurchaseCreateFailureStart({ purchaseReference, error }));
    const deviceId = selectCurrentUserDevice(getState()).id;
    try {
      await ApiClient.setPurchaseToFailed(purchaseReference, error.message, code, deviceId);
    } catch (refusal) {
      dispatch(ErrorHandler.log(refusal));
      if (!isPastChange(refusal)) return;
    }
    dispatch(shopPurchaseCreateFailureSuccess({ purchaseReference }));
  };

/** What is known as paid can only be completed. */
export const cancelPurchase =
  (purchaseReference: string | null | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!purchaseReference || isKnownAsPaid(getState(), purchaseReference)) return;
    try {
      await ApiClient.cancelPurchase(purchaseReference);
    } catch (refusal) {
      dispatch(ErrorHandler.log(refusal));
      if (!isPastChange(refusal)) return;
    }
    dispatch(shopPurchaseCancelSuccess({ purchaseReference }));
  };

/** It has come to its end at the server, or is paid there and will be offered. */
const isPastChange = (error: unknown) =>
  isApiError(error) && error.serverInfo.type === "unprocessable_purchase";
