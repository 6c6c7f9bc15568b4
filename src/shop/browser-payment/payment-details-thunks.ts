/** The country and the phone number that the player has saved for payments in the browser. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import {
  shopPaymentDetailsDeleteError,
  shopPaymentDetailsDeleteStart,
  shopPaymentDetailsDeleteSuccess,
  shopPaymentDetailsFetchError,
  shopPaymentDetailsFetchReceive,
  shopPaymentDetailsFetchStart,
} from "../shop-actions.ts";
import { mapApiPaymentDetails } from "../shop-records.ts";

/**
 * Shared by both thunks, so that a deletion that ends while a fetch is on its way can make the
 * fetch's answer count as outdated.
 */
const answers = new AnswerOrder();

const fetch = (): AppThunk<Promise<void>> => async (dispatch) => {
  // Has to come before the request, since the order of asking is what the answer is judged by
  // later. An answer that may not be taken is dropped and the details are fetched anew.
  const takeAnswer = answers.ask();
  dispatch(shopPaymentDetailsFetchStart());
  try {
    const { paymentDetails } = await ApiClient.fetchPaymentDetails();
    if (takeAnswer())
      dispatch(shopPaymentDetailsFetchReceive({ paymentDetails: mapApiPaymentDetails(paymentDetails) }));
    else await dispatch(fetch());
  } catch {
    // A failure ends up in the store and not with the caller, whose promise still resolves.
    dispatch(shopPaymentDetailsFetchError());
  }
};

const deletePaymentDetails = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(shopPaymentDetailsDeleteStart());
  try {
    await ApiClient.deletePaymentDetails();
    answers.hear();
    dispatch(shopPaymentDetailsDeleteSuccess());
  } catch (error) {
    // When there was nothing left to delete, the player has what was wanted, so this counts as
    // success.
    const isGone = isApiError(error) && error.serverInfo.type === "nothing_to_delete";
    dispatch(isGone ? shopPaymentDetailsDeleteSuccess() : shopPaymentDetailsDeleteError());
  }
};

export const PaymentDetails = { fetch, deletePaymentDetails };
