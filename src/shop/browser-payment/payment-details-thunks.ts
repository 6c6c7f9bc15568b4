/** The country and the phone number that the player has saved for payments in the browser. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { mapApiPaymentDetails } from "#core/data/shop-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import {
  shopPaymentDetailsDeleteError,
  shopPaymentDetailsDeleteStart,
  shopPaymentDetailsDeleteSuccess,
  shopPaymentDetailsFetchError,
  shopPaymentDetailsFetchReceive,
  shopPaymentDetailsFetchStart,
} from "../shop-actions.ts";

const fetch = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(shopPaymentDetailsFetchStart());
  try {
    const { paymentDetails } = await ApiClient.fetchPaymentDetails();
    dispatch(shopPaymentDetailsFetchReceive({ paymentDetails: mapApiPaymentDetails(paymentDetails) }));
  } catch {
    dispatch(shopPaymentDetailsFetchError());
  }
};

const deletePaymentDetails = (): AppThunk<Promise<void>> =>
  asOneWish("delete payment details", async (dispatch) => {
    dispatch(shopPaymentDetailsDeleteStart());
    try {
      await ApiClient.deletePaymentDetails();
      dispatch(shopPaymentDetailsDeleteSuccess());
    } catch (error) {
      const isGone = isApiError(error) && error.serverInfo.type === "nothing_to_delete";
      dispatch(isGone ? shopPaymentDetailsDeleteSuccess() : shopPaymentDetailsDeleteError());
    }
  });

export const PaymentDetails = { fetch, deletePaymentDetails };
