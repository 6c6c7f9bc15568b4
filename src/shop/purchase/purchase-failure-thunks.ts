/** What the game server and the player hear of a purchase that has failed or was called off. */
import type { Action } from "@reduxjs/toolkit";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { isNumber, isRecord, isText } from "#core/utils/shapes.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { bringByItself } from "./bring-purchase-thunks.ts";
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
  shopPurchasePending,
  shopPurchaseServerHandledError,
} from "./purchase-actions.ts";
import { isRefusal, PaymentRefusedError, UNPAID, UnclearPaymentError } from "./purchase-errors.ts";
import type { PurchaseFailure, PurchaseOrigin, ShopType } from "./purchase-records.ts";
import { PurchasesUnderWay } from "./purchases-under-way.ts";
import { fetchConfirmedPurchases } from "./undelivered-purchases-thunks.ts";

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
      (mayBeCard && status === 422 && UNPAID.test(`${type}`))
    ) {
      dispatch(shopPurchaseCardError({ purchaseReference }));
    } else if (status === 422 && type === "pending") {
      dispatch(shopPurchasePending({ purchaseReference }));
    } else await dispatch(explainFailure(failure));
  };

/** A phone's store has the money already, and from no card of ours: no other one would help. */
const hasReceipt = (state: RootState, purchaseReference = "") =>
  !!state.get("shop").get("continuablePurchases").get(purchaseReference)?.paymentData?.receipt;

const explainFailure =
  (failure: FailedPurchase): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { error, identifier, purchaseReference = "", typeOrOrigin, shouldContactSupportOnError } = failure;
    const paid = continuablePurchases(getState()).map(({ purchase }) => purchase);
    const current = paid.find(({ reference }) => reference === purchaseReference);
    const isPaid = current !== undefined;
    // A store that still holds an earlier one of the same product sells no other.
    const earlier = paid.find((purchase) => purchase.identifier === identifier);
    // Who has paid must not be left with the advice to try again.
    const waiting = isRefusal(error) ? undefined : (current ?? earlier);
    // Of a payment only the store or the game server could tell, and neither has.
    const isUndecided = error instanceof UnclearPaymentError || (isApiError(error) && !isRefusal(error));
    const isUnclear = !isPaid && isUndecided;
    const { type, paymentError } = isApiError(error) ? error.serverInfo : {};
    if (purchaseReference && (paymentError || type === "card_invalid")) {
      dispatch(shopPurchaseServerHandledError({ purchaseReference }));
    } else if (purchaseReference && !isUnclear && waiting?.reference !== purchaseReference) {
      const report = dispatch(reportPurchaseFailure(purchaseReference, describe(error)));
      // It may be delivered after all.
      if (isPaid) await report;
    }
    if (waiting) await dispatch(offerPurchase(waiting, typeOrOrigin));
    dispatch(
      shopPurchaseError({
        identifier,
        error,
        purchaseReference: failure.purchaseReference,
        typeOrOrigin,
        isOffered: !!waiting || PurchasesUnderWay.has(purchaseReference),
        isUnclear,
        shouldContactSupportOnError: shouldContactSupportOnError || isPaid,
      }),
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
    const answer = ApiClient.setPurchaseToFailed(purchaseReference, error.message, code, deviceId);
    await dispatch(end(purchaseReference, answer, shopPurchaseCreateFailureSuccess({ purchaseReference })));
  };

/** What is known as paid can only be completed. A quick new tap waits for the last purchase's end, and asks for no second. */
export const cancelPurchase = (purchaseReference: string | null | undefined): AppThunk<Promise<void>> =>
  asOneWish(`cancel purchase ${purchaseReference}`, async (dispatch, getState) => {
    if (!purchaseReference || isKnownAsPaid(getState(), purchaseReference)) return;
    const answer = ApiClient.cancelPurchase(purchaseReference);
    await dispatch(end(purchaseReference, answer, shopPurchaseCancelSuccess({ purchaseReference })));
  });

/** What the server doesn't end is paid, or has ended before: it says which when it is asked to deliver. */
const end =
  (purchaseReference: string, answer: Promise<void>, ended: Action): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await answer;
      dispatch(ended);
    } catch (error) {
      dispatch(ErrorHandler.log(error));
      if (!isRefusal(error)) return;
      await dispatch(bringByItself(purchaseReference));
      // What it can't deliver now, either, is offered to the player.
      if (!PurchasesUnderWay.has(purchaseReference)) await dispatch(fetchConfirmedPurchases());
    }
  };
