/** The payment provider's form: a script from outside, which draws it and takes the card's data. */
import { loadScript } from "#core/utils/load-script.ts";

declare global {
  interface Window {
    AdyenCheckout?: new (
      options: PaymentFormOptions,
    ) => {
      create(type: "dropin", configuration: PaymentFormConfiguration): PaymentForm;
    };
  }
}

interface PaymentFormOptions {
  environment: string;
  locale: string | undefined;
  originKey: string;
  paymentMethodsResponse: unknown;
}

interface PaymentFormConfiguration {
  /** In the smallest unit of the currency. */
  amount: { value: unknown; currency: string | undefined };
  paymentMethodsConfiguration: { card: Record<string, boolean | string> };
  onSubmit: (submission: { data: unknown }, form: PaymentForm) => void;
  onError: (error: unknown) => void;
}

export interface PaymentForm {
  /** Draws the form into the element of the selector. */
  mount(selector: string): unknown;
  setStatus(status: "loading" | "success" | "error"): unknown;
  /** Leaves the page for what the player has to do elsewhere. */
  handleAction(action: object): unknown;
}

export const hasPaymentForm = () =>
  !!import.meta.env.VITE_PAYMENT_FORM_ADDRESS && !!import.meta.env.VITE_PAYMENT_FORM_KEY;

let loading: Promise<void> | undefined;

/** After a failure the next call tries again. */
export const loadPaymentForm = () => {
  loading ??= loadScript(import.meta.env.VITE_PAYMENT_FORM_ADDRESS ?? "").catch((error) => {
    loading = undefined;
    throw error;
  });
  return loading;
};

export function createPaymentForm(
  options: Pick<PaymentFormOptions, "locale" | "paymentMethodsResponse">,
  configuration: PaymentFormConfiguration,
) {
  if (!window.AdyenCheckout) throw new Error("The payment form is missing");
  const environment = import.meta.env.VITE_PAYMENT_FORM_ENVIRONMENT || "live";
  const originKey = import.meta.env.VITE_PAYMENT_FORM_KEY ?? "";
  return new window.AdyenCheckout({ environment, originKey, ...options }).create("dropin", configuration);
}
