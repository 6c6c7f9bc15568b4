/*
 * Runs the question for payment details against a real app store, with the server calls replaced
 * by spies. `ask` stubs what the server has saved and starts the question; the tests follow it
 * through `isAsked`, which looks for the popup in the store, and end it by turning back or by
 * going on. All tests share one store, so each has to settle its question before the next one
 * begins.
 */
import { afterEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { selectUi } from "#overlays/ui-state.ts";
import type { PaymentDetailsRecord } from "../shop-records.ts";
import { PaymentDetailsQuestion } from "./ask-payment-details-thunks.ts";
import { allCountriesAppFirst, type Country } from "./country-table.ts";

const { dispatch, getState } = createAppStore([]);
const order = { product: { identifier: "coins", id: 1 }, purchaseReference: "r1", gameId: undefined };
const saved = { countryCode: "DE", countryCallingCode: "DE-49", phoneNumber: "151******78" };
const germany = allCountriesAppFirst().find(({ code }) => code === "DE") as Country;
const entered = { country: germany, callingCountry: germany, phoneNumber: "15112345678", shouldSave: true };

const isAsked = () =>
  selectUi(getState())
    .get("popups")
    .some(({ type }) => type === "purchase-payment-details");

async function ask(details: PaymentDetailsRecord) {
  vi.spyOn(ApiClient, "fetchPaymentDetails").mockResolvedValue({ paymentDetails: details });
  // The catch turns a rejection into a plain value, so that a test can await the error and compare
  // it.
  const answer = dispatch(PaymentDetailsQuestion.ask(order)).catch((error: unknown) => error);
  await new Promise((resolve) => setTimeout(resolve));
  return answer;
}
const turnBack = () => dispatch(PaymentDetailsQuestion.closePopupAndRejectPaymentDetailsPromise(order));

afterEach(() => vi.restoreAllMocks());

// In the last two cases only one of the codes is unusable: "RU" and "TR-90" are missing from the
// list, while the other half of the saved details still fits.
it.each<[string, PaymentDetailsRecord]>([
  ["nothing is saved", { countryCode: null, countryCallingCode: null, phoneNumber: null }],
  ["the saved country has left the list", { ...saved, countryCode: "RU" }],
  ["the saved calling code has left the list", { ...saved, countryCallingCode: "TR-90" }],
])("asks when %s, and hears when the player turns back", async (_, details) => {
  const answer = ask(details);
  await vi.waitFor(() => expect(isAsked()).toBe(true));
  turnBack();
  expect(await answer).toBeInstanceOf(UserCancelledError);
  expect(isAsked()).toBe(false);
});

it("asks again for saved details when a payment was refused for them, until the server takes new ones", async () => {
  await ask(saved);
  expect(isAsked()).toBe(false);

  PaymentDetailsQuestion.doubt();
  const answer = ask(saved);
  await vi.waitFor(() => expect(isAsked()).toBe(true));
  const update = vi.spyOn(ApiClient, "updatePaymentDetails");
  update.mockRejectedValueOnce(new ApiError("", 422, { type: "country_code_mismatch" }));
  expect(await dispatch(PaymentDetailsQuestion.continueBrowserPurchase(order, entered))).toBe("country");
  expect(isAsked()).toBe(true);

  update.mockClear().mockResolvedValueOnce();
  // Two taps in the same turn must lead to a single update. The `mockClear` before them drops the
  // refused call, so that only what these taps send is counted.
  const tap = () => dispatch(PaymentDetailsQuestion.continueBrowserPurchase(order, entered));
  expect(await Promise.all([tap(), tap()])).toEqual([undefined, undefined]);
  expect(update.mock.calls).toEqual([["r1", saved, true]]);
  expect(await answer).toBeUndefined();

  // The accepted update has also ended the doubt: the same saved details now pass without a popup.
  await ask(saved);
  expect(isAsked()).toBe(false);
});
