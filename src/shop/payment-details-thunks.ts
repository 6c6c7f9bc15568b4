/*
 * Deletes the saved payment details through the API and reports start, success or error to the
 * store.
 */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import {
  shopPaymentDetailsDeleteError,
  shopPaymentDetailsDeleteStart,
  shopPaymentDetailsDeleteSuccess,
} from "./shop-actions.ts";

const deletePaymentDetails = (): AppThunk<Promise<void>> => async (dispatch) => {
  dispatch(shopPaymentDetailsDeleteStart());
  try {
    await ApiClient.deletePaymentDetails();
    dispatch(shopPaymentDetailsDeleteSuccess());
  } catch (error) {
    // With nothing to delete, the wanted state is there already, so it counts as success. Other
    // failures end in the error action.
    const isGone = isApiError(error) && error.serverInfo.type === "nothing_to_delete";
    dispatch(isGone ? shopPaymentDetailsDeleteSuccess() : shopPaymentDetailsDeleteError());
  }
};

export const PaymentDetails = { deletePaymentDetails };
