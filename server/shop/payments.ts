/** Payments in the browser: what the provider's form and a player's bank would do, and what is kept for the next time. */
import { randomUUID } from "node:crypto";
import { readFile } from "node:fs/promises";
import type { paymentsApi } from "#shop/browser-payment/payments-api.ts";
import type { PaymentDetailsRecord } from "#shop/shop-records.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";

/** The form's script, and the page of the bank to which some cards lead; nothing for any other path. */
export async function paymentFileAt(pathname: string) {
  const name = /^\/payment-form\/(form\.js|bank\.html)$/.exec(pathname)?.[1];
  return name && readFile(new URL(`./payment-form/${name}`, import.meta.url));
}

/** By the first digit of the card's number. */
const cards: Record<string, string> = { 1: "pays", 3: "asks the bank", 4: "takes days" };

const findCard = (data: unknown) => {
  const { paymentMethod } = data as { paymentMethod: { encryptedCardNumber: string } };
  return cards[atob(paymentMethod.encryptedCardNumber).charAt(0)];
};

const NO_DETAILS: PaymentDetailsRecord = { countryCode: null, countryCallingCode: null, phoneNumber: null };

export const paymentOperations: Operations = {
  "POST v2/purchases/:reference/payment"({
    world,
    params,
    body,
    origin,
  }): AnswerOf<typeof paymentsApi.makeAdyenPurchase> {
    const purchase = world.purchases.find(`${params.reference}`);
    if (purchase.state !== "opened") refuse(422, "unprocessable_purchase");
    const card = findCard(body.data);
    if (card === "pays") {
      world.purchases.pay(purchase);
      return { resultCode: "Authorised" };
    }
    if (card !== "asks the bank") {
      const isComing = card === "takes days";
      purchase.state = isComing ? "pending" : "failed";
      return { resultCode: isComing ? "Pending" : "Refused" };
    }
    purchase.bankToken = randomUUID();
    const question = new URLSearchParams({
      reference: purchase.record.reference,
      token: purchase.bankToken,
    });
    return {
      action: { type: "redirect", method: "GET", url: `${origin}/payment-form/bank.html?${question}` },
    };
  },

  /** Only who has been at the bank knows the token. */
  "POST v2/redirect_purchases"({ world, player, body }) {
    const { reference, redirectResult } = body.parameters as { reference: string; redirectResult?: string };
    const purchase = world.purchases.find(reference);
    if (!purchase.bankToken || purchase.bankToken !== redirectResult) refuse(422, "refused");
    world.purchases.pay(purchase);
    return world.purchases.deliver(purchase, player);
  },

  "GET v2/payment_details": ({ player }): AnswerOf<typeof paymentsApi.fetchPaymentDetails> => ({
    paymentDetails: player.paymentDetails ?? NO_DETAILS,
  }),

  /** Who plays from one country doesn't live in another. */
  "PUT v2/purchases/:reference/payment_details"({ player, body }) {
    const details = body.paymentDetails as PaymentDetailsRecord;
    const { countryCode } = player.user;
    const isPlausible =
      details.countryCode === countryCode && details.countryCallingCode?.startsWith(`${countryCode}-`);
    if (!isPlausible) refuse(422, "country_code_mismatch");
    if (!details.phoneNumber) refuse(422, "invalid_payment_detail");
    player.paymentDetails = body.shouldSave ? details : undefined;
  },

  "DELETE v2/payment_details"({ player }) {
    if (!player.paymentDetails) refuse(422, "nothing_to_delete");
    player.paymentDetails = undefined;
  },
};
