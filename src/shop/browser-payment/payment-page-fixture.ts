/** The browser's page with the payment provider's form, into which the player enters a card at once. */
import { vi } from "vitest";

/** The game server knows what each does. */
const numbers = { pays: "1111", "is refused": "2222", "asks the bank": "3333", "takes days": "4444" };
export type Card = keyof typeof numbers;

interface Page {
  address: string;
  chooseCard: () => Card;
  /** For the bank's page. */
  leave: (address: string) => void;
}

interface Configuration {
  onSubmit(submission: { data: unknown }, form: object): void;
}

export function installPaymentPage({ address, chooseCard, leave }: Page) {
  class AdyenCheckout {
    create(_type: string, { onSubmit }: Configuration) {
      const submit = () => {
        const encryptedCardNumber = btoa(numbers[chooseCard()]);
        onSubmit({ data: { paymentMethod: { type: "scheme", encryptedCardNumber } } }, form);
      };
      const form = { mount: () => void setTimeout(submit), setStatus() {}, handleAction() {} };
      return form;
    }
  }
  const top = { location: { replace: leave } };
  vi.stubGlobal("window", Object.assign(new EventTarget(), { AdyenCheckout, top }));
  vi.stubGlobal("document", {
    querySelector: () => ({}),
    createElement: () => ({}),
    head: { append: (script: { onload(): void }) => script.onload() },
  });
  vi.stubGlobal("location", new URL(address));
}
