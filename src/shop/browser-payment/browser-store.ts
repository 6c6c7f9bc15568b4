/** The browser's store: the payment provider's form, for the prices of the game server. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { isTableOf, isText } from "#core/utils/shapes.ts";
import { listedPrices } from "#shop/providers/listed-prices.ts";
import type { StoreProvider } from "#shop/providers/store-provider.ts";
import { PaymentDetailsQuestion } from "./ask-payment-details-thunks.ts";
import { openPayment } from "./open-payment.ts";
import { loadPaymentForm } from "./payment-form.ts";
import { BrowserPaymentHelpers } from "./payment-steps-thunks.ts";

/** With which the player came back from the bank. */
const isBankAnswer = isTableOf(isText);

export const BrowserStoreProvider: StoreProvider = {
  /** The shop needn't wait for the form. */
  async initialize() {
    // A failure is dropped here because nobody is paying yet; a later call of `loadPaymentForm`
    // tries again.
    loadPaymentForm().catch(() => {});
  },

  fetchPrices: async (products) => listedPrices(products),

  prepare: BrowserPaymentHelpers.updatePaymentDetails,

  async purchase({ currency }, state, purchaseReference) {
    // Turns true only once `openPayment` has resolved, so `closeForm` is told false after every
    // kind of failure.
    let isPaid = false;
    try {
      await openPayment(currency, state, purchaseReference, BrowserPaymentHelpers.logFormError);
      isPaid = true;
      return {};
    } catch (error) {
      // The server has rejected the saved details themselves. Doubting them makes the next
      // question open its popup although details are saved; the error still goes on to the caller.
      if (isApiError(error) && error.serverInfo.type === "invalid_payment_detail")
        PaymentDetailsQuestion.doubt();
      throw error;
    } finally {
      BrowserPaymentHelpers.closeForm(isPaid);
    }
  },

  async consume() {},

  // A table of texts means that the player came back by a redirect, and the bank's answer is sent
  // instead of the purchase reference. Anything else, undefined included, is completed by
  // reference and receipt.
  completePurchase: ({ purchaseReference, deviceId, paymentData: { receipt, bankAnswer } }) =>
    isBankAnswer(bankAnswer)
      ? ApiClient.completeRedirectPurchase(bankAnswer, deviceId)
      : ApiClient.completePurchase({ purchaseReference, deviceId, receipt }),

  restorePurchase: async () => [],
};
