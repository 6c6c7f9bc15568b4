/** The payment that waits for the player, and its form. */
import type { RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { selectCurrentUserDevice } from "#profile/current-user-state.ts";
import { carryOutPayment } from "./carry-out-payment.ts";
import { createPaymentForm, type PaymentForm } from "./payment-form.ts";

/** Of the element that the form is drawn into. */
export const PAYMENT_FORM_ID = "adyen-payment";
const PLACE = `#${PAYMENT_FORM_ID}`;

interface Payment {
  form: PaymentForm;
  fail: (reason: unknown) => void;
  /** What the player has confirmed can't be taken back here. */
  isUnderWay: boolean;
}

let current: Payment | undefined;

/** Settles when the player has paid. */
export async function openPayment(
  currency: string | undefined,
  state: RootState,
  purchaseReference: string,
  onFormError: (error: unknown) => void,
) {
  const { adyenAmount, adyenPaymentMethods } =
    state.get("shop").get("continuablePurchases").get(purchaseReference)?.purchase ?? {};
  const deviceId = selectCurrentUserDevice(state).id;
  try {
    await new Promise<void>((resolve, fail) => {
      const submit = async (data: unknown, form: PaymentForm) => {
        if (payment.isUnderWay) return;
        payment.isUnderWay = true;
        form.setStatus("loading");
        try {
          const outcome = await carryOutPayment({ purchaseReference, deviceId, data }, form);
          payment.isUnderWay = outcome !== undefined;
          // Whoever turns back at the bank may find the page as it was.
          if (outcome === "elsewhere")
            window.addEventListener("pageshow", () => fail(new UserCancelledError()), { once: true });
          if (outcome !== "paid") return;
          form.setStatus("success");
          resolve();
        } catch (error) {
          form.setStatus("error");
          fail(error);
        }
      };
      const form = createPaymentForm(
        { locale: selectSystem(state).locale, paymentMethodsResponse: adyenPaymentMethods },
        {
          amount: { value: adyenAmount, currency },
          paymentMethodsConfiguration: { card: CARD },
          onSubmit: ({ data }, form) => void submit(data, form),
          onError: onFormError,
        },
      );
      const payment: Payment = { form, fail, isUnderWay: false };
      current = payment;
      drawPaymentForm();
    });
  } finally {
    current = undefined;
  }
}

const CARD = {
  hasHolderName: false,
  holderNameRequired: false,
  enableStoreDetails: true,
  hideCVC: false,
  name: "Credit or debit card",
};

/** Into its popup; once more when something else has covered that for a while. */
export function drawPaymentForm() {
  if (!current || !document.querySelector(PLACE)) return;
  try {
    current.form.mount(PLACE);
    if (current.isUnderWay) current.form.setStatus("loading");
  } catch (error) {
    current.fail(error);
  }
}

/** The player closes the form. */
export function cancelPayment() {
  if (!current?.isUnderWay) current?.fail(new UserCancelledError());
}
