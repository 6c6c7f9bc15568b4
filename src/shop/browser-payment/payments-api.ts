import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isRecordOf } from "#core/utils/shapes.ts";
import type { PaymentDetailsRecord } from "../shop-records.ts";

/** What is to happen next: the player has to confirm on another page, or the payment has come to a result. */
export interface PaymentAnswer {
  action?: { type: string; method?: string; url?: string };
  resultCode?: string;
}

export const paymentsApi = {
  /** `data` is what the payment provider's form has made of the player's card. */
  makeAdyenPurchase: (purchaseReference: string, deviceId: number | undefined, data: unknown) =>
    sendRequest<PaymentAnswer>(
      "POST",
      path`v2/purchases/${purchaseReference}/payment`,
      { deviceId, data },
      {},
    ),

  /** All fields are empty when the player has saved none. */
  fetchPaymentDetails: () =>
    sendRequest("GET", path`v2/payment_details`, {}, { paymentDetails: isRecordOf<PaymentDetailsRecord> }),

  /** For the open purchase, and for later ones if they shall be saved. */
  updatePaymentDetails: (
    purchaseReference: string,
    paymentDetails: PaymentDetailsRecord,
    shouldSave: boolean,
  ) =>
    sendUntilHeard("PUT", path`v2/purchases/${purchaseReference}/payment_details`, {
      paymentDetails,
      shouldSave,
    }),

  deletePaymentDetails: () => sendUntilHeard("DELETE", path`v2/payment_details`),
};
