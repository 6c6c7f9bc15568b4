/** What the player does on the popups of a payment. The purchase waits for it. */
import { ErrorHandler } from "#core/errors/error-handler.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { Order } from "../purchase/purchase-records.ts";
import { PaymentDetailsQuestion } from "./ask-payment-details-thunks.ts";
import { cancelPayment } from "./open-payment.ts";
import { loadPaymentForm } from "./payment-form.ts";

/** What the payment form, which knows nothing of the app, asks of it. */
let closeForm = (_isPaid: boolean) => {};
let logFormError = (_error: unknown) => {};

/** Opens the popup of the payment form. The one that asks for patience gives way to it until the player has paid. */
const updatePaymentDetails =
  (order: Order): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The form of an earlier one could not be shown. Its end must not take away the popup of this one.
    cancelPayment();
    await loadPaymentForm();
    await dispatch(PaymentDetailsQuestion.ask(order));
    closeForm = (isPaid) => {
      dispatch(UiActions.hidePopup("purchase-payment-method"));
      if (isPaid) dispatch(UiActions.showPopup("purchase-verifying"));
    };
    logFormError = (error) => dispatch(ErrorHandler.log(error));
    dispatch(UiActions.showPopup("purchase-payment-method"));
    dispatch(UiActions.hidePopup("purchase-verifying"));
  };

export const BrowserPaymentHelpers = {
  updatePaymentDetails,
  closeForm: (isPaid: boolean) => closeForm(isPaid),
  logFormError: (error: unknown) => logFormError(error),
};
