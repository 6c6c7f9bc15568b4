/*
 * Follows a purchase through the browser's store to its end, with a fake checkout form, a fake
 * window and spied server calls. `pay` starts a purchase, submits the form in the player's place
 * and gives back a function that reads the outcome so far. `AdyenCheckout.create` keeps the
 * configuration it was given in a shared variable, which the next payment overwrites, so only the
 * latest form can be submitted. The tests of broken lines and slow scripts replace `setTimeout`
 * and move the clock themselves.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { shopOpenPurchaseReceive } from "#shop/purchase/purchase-actions.ts";
import { PaymentRefusedError, StoreError, UnclearPaymentError } from "#shop/purchase/purchase-errors.ts";
import type { PurchaseRecord } from "../shop-records.ts";
import { BrowserStoreProvider } from "./browser-store.ts";
import { cancelPayment } from "./open-payment.ts";
import { loadPaymentForm } from "./payment-form.ts";
import { BrowserPaymentHelpers } from "./payment-steps-thunks.ts";
import type { PaymentAnswer } from "./payments-api.ts";

const product = { identifier: "coins", id: 1, amount: 4.99, currency: "EUR" };
const purchase: PurchaseRecord = {
  reference: "r1",
  identifier: "coins",
  purchasableType: "coinpack",
  userId: 1,
  createdAt: "",
  amount: 4.99,
  currency: "EUR",
  adyenAmount: 499,
  adyenPaymentMethods: { paymentMethods: [] },
};

interface Configuration {
  amount: object;
  onSubmit(submission: { data: unknown }, form: unknown): void;
}
let configuration: Configuration;
const form = { mount: vi.fn(), setStatus: vi.fn(), handleAction: vi.fn() };
/**
 * Stands in for `window.top.location.replace`, so a test can tell whether the page would have been
 * left.
 */
const leave = vi.fn();

class AdyenCheckout {
  create(_type: string, given: Configuration) {
    configuration = given;
    return form;
  }
}

beforeEach(() => {
  // This puts the spied `ApiClient` methods back, and the next line empties the calls recorded by
  // `form` and `leave`, which outlive a single test. Otherwise a redirect in one test would break
  // `not.toHaveBeenCalled` in another.
  vi.restoreAllMocks();
  vi.clearAllMocks();
  const top = { location: { replace: leave } };
  // A real `EventTarget` is needed because one test sends a `pageshow` event through the window.
  vi.stubGlobal("window", Object.assign(new EventTarget(), { AdyenCheckout, top }));
  vi.stubGlobal("document", { querySelector: () => ({}) });
  vi.stubGlobal("location", new URL("http://127.0.0.1:4100/"));
});

/** What becomes of the payment; nothing while it waits for the player. */
async function pay(answer: PaymentAnswer | ApiError) {
  const { dispatch, getState } = createAppStore([]);
  dispatch(shopOpenPurchaseReceive({ purchase }));
  vi.spyOn(ApiClient, "makeAdyenPurchase").mockImplementation(async () => {
    if (answer instanceof ApiError) throw answer;
    return answer;
  });
  let outcome: unknown;
  // Both endings are stored as values, so a failed payment never becomes an unhandled rejection
  // and `outcome` stays undefined while the payment is open.
  BrowserStoreProvider.purchase(product, getState(), "r1").then(
    () => {
      outcome = "paid";
    },
    (error) => {
      outcome = error;
    },
  );
  // Called in the same turn as `purchase`, so the form must have been created before `purchase`
  // first waits. Otherwise the submission would reach the configuration of an earlier payment, or
  // none.
  configuration.onSubmit({ data: "card" }, form);
  // One round of the timer lets the mocked answers pass through all pending promises. Under fake
  // timers it ends only when the test moves the clock.
  await new Promise((resolve) => setTimeout(resolve));
  return () => outcome;
}

const noAnswer = new ApiError("no answer", 0);
/** The server cancels no purchase that has been paid, or has failed. */
const tooLate = new ApiError("", 422, { type: "unprocessable_purchase" });

it("asks for the amount in the smallest unit, and for what the game server allows", async () => {
  await pay({ resultCode: "Authorised" });
  // The value is the purchase's `adyenAmount`, 499, and not its `amount` of 4.99.
  expect(configuration.amount).toEqual({ value: 499, currency: "EUR" });
  expect(ApiClient.makeAdyenPurchase).toHaveBeenCalledWith("r1", undefined, "card");
});

it.each<[PaymentAnswer | ApiError, outcome: unknown]>([
  [{ resultCode: "Authorised" }, "paid"],
  [{ resultCode: "Received" }, "paid"],
  [{ resultCode: "Pending" }, "paid"],
  [{ resultCode: "Refused" }, new PaymentRefusedError()],
  [{ resultCode: "Cancelled" }, new UserCancelledError()],
  [{ resultCode: "Error" }, new StoreError("Error", -1)],
  [{ action: { type: "redirect", url: "http://bank.example/" } }, expect.any(StoreError)],
  [{ action: { type: "redirect", url: "javascript:alert(1)" } }, expect.any(StoreError)],
  [{ action: { type: "redirect" } }, expect.any(StoreError)],
])("ends a payment by %o", async (answer, outcome) => {
  // The three redirects fail in the address check: one is plain http on a foreign origin, one has
  // a script scheme, and one has no URL and falls back to "about:blank". The check throws before
  // the browser is sent anywhere, which the next line confirms.
  expect((await pay(answer))()).toEqual(outcome);
  expect(leave).not.toHaveBeenCalled();
});

it("learns what has become of a payment when the line is back, and lets nothing be paid for it later", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  // Six attempts to cancel, each followed by a wait of 5 seconds, take 30 seconds, so a minute
  // outlasts them all.
  const settle = async () => {
    await vi.advanceTimersByTimeAsync(60_000);
  };
  try {
    // The first attempt to cancel gets no answer and the second is turned down. A purchase that
    // can't be cancelled any more counts as received, hence "paid".
    const cancel = vi.spyOn(ApiClient, "cancelPurchase").mockRejectedValueOnce(noAnswer);
    cancel.mockRejectedValueOnce(tooLate);
    // Not awaited yet: `pay` itself waits for a timer, which fires only once `settle` has moved
    // the clock.
    const paid = pay(noAnswer);
    await settle();
    expect((await paid)()).toBe("paid");

    // Here the payment itself is answered with `unprocessable_purchase`. That is taken as a sign
    // that an earlier sending got through, so it isn't thrown as a refusal but cleared up by the
    // attempt to cancel.
    cancel.mockRejectedValueOnce(tooLate);
    const sentTwice = pay(tooLate);
    await settle();
    expect((await sentTwice)()).toBe("paid");

    // The second attempt to cancel succeeds, so nothing can be paid any more and the purchase ends
    // with a plain store error.
    cancel.mockRejectedValueOnce(noAnswer).mockResolvedValueOnce();
    const unpaid = pay(noAnswer);
    await settle();
    expect((await unpaid)()).toBeInstanceOf(StoreError);

    // Without "Once" this stays the answer for all later calls; the values queued below still go
    // first.
    cancel.mockRejectedValue(noAnswer);
    const unclear = pay(noAnswer);
    await settle();
    expect((await unclear)()).toBeInstanceOf(UnclearPaymentError);

    // The player has waited long enough, but may have paid just now.
    const timeOut = new ApiError("time out", 0, {}, true);
    cancel.mockRejectedValueOnce(tooLate);
    const paidLate = pay(timeOut);
    await settle();
    expect((await paidLate)()).toBe("paid");

    // This attempt never ends, and the loop in `isGivenUp` would wait for it without limit. The
    // bound has to come from `findOut`, which must give up within the 5 seconds that pass here.
    cancel.mockReturnValueOnce(new Promise(() => {}));
    const silent = pay(timeOut);
    await vi.advanceTimersByTimeAsync(5000);
    expect((await silent)()).toBeInstanceOf(UnclearPaymentError);
  } finally {
    // Done even when an expectation fails, or the following tests would wait on a clock that
    // stands still.
    vi.useRealTimers();
  }
});

it("leaves for the bank, and can't be called off from then on, unless the player turns back there", async () => {
  const url = "https://bank.example/confirm";
  const outcome = await pay({ action: { type: "redirect", method: "GET", url } });
  expect(leave).toHaveBeenCalledWith(url);
  cancelPayment();
  // Gives a rejection caused by `cancelPayment` the chance to show itself before the outcome is
  // read.
  await Promise.resolve();
  expect(outcome()).toBeUndefined();

  // A POST can't be made by replacing the location, so the action is handed to the form. Its http
  // address is allowed because it has the page's own origin.
  const action = { type: "redirect", method: "POST", url: "http://127.0.0.1:4100/bank" };
  const turnedBack = await pay({ action });
  expect(form.handleAction).toHaveBeenCalledWith(action);
  // Browsers send `pageshow` when a page is shown again, for example after going back from the
  // bank. The payment then ends as cancelled.
  window.dispatchEvent(new Event("pageshow"));
  await vi.waitFor(() => expect(turnedBack()).toEqual(new UserCancelledError()));
});

it("doesn't wait for ever for a form that can't be loaded, and tries again the next time", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  try {
    // Collects each script that is appended. The first never calls `onload`, so only the time
    // limit can end that attempt.
    const scripts: { onload?(): void }[] = [];
    const head = { append: (script: object) => scripts.push(script) };
    vi.stubGlobal("document", { createElement: () => ({ remove() {} }), head });
    const failure = loadPaymentForm().catch((error: unknown) => error);
    await vi.advanceTimersByTimeAsync(30_000);
    expect(await failure).toBeInstanceOf(Error);
    const next = loadPaymentForm();
    // The second script exists only if the failed attempt was forgotten. Had its promise been
    // kept, there would be no `scripts[1]`, and awaiting `next` would throw the old error.
    scripts[1]?.onload?.();
    await next;
  } finally {
    vi.useRealTimers();
  }
});

it("lets the player turn back when nothing comes of the payment", async () => {
  // An action that is no redirect, without a result code, makes `carryOutPayment` give undefined:
  // neither paid nor failed, so the purchase stays open until it is called off.
  const outcome = await pay({ action: { type: "voucher" } });
  expect(outcome()).toBeUndefined();
  cancelPayment();
  await vi.waitFor(() => expect(outcome()).toEqual(new UserCancelledError()));
});

it("keeps the form of a purchase open when that of the last one could not be shown", async () => {
  const { dispatch, getState } = createAppStore([]);
  const paymentDetails = { countryCode: "DE", countryCallingCode: "DE-49", phoneNumber: "151******78" };
  vi.spyOn(ApiClient, "fetchPaymentDetails").mockResolvedValue({ paymentDetails });
  const head = { append: (script: { onload(): void }) => script.onload() };
  vi.stubGlobal("document", { querySelector: () => null, createElement: () => ({}), head });
  async function begin(purchaseReference: string) {
    await dispatch(
      BrowserPaymentHelpers.updatePaymentDetails({ product, purchaseReference, gameId: undefined }),
    );
    const end = BrowserStoreProvider.purchase(product, getState(), purchaseReference);
    // The promise is wrapped in an object because an async function that returns a bare promise
    // waits for it: `begin` would then not come back before the purchase had ended.
    return { end: end.catch((error: unknown) => error) };
  }
  const last = await begin("r1");
  const next = await begin("r2");
  expect(await last.end).toBeInstanceOf(UserCancelledError);
  // The end of "r1" also runs `closeForm` in the store's `finally`. The single popup left shows
  // that this late clean-up didn't take away the form of "r2".
  expect(
    selectUi(getState())
      .get("popups")
      .map(({ type }) => type)
      .toArray(),
  ).toEqual(["purchase-payment-method"]);
  cancelPayment();
  expect(await next.end).toBeInstanceOf(UserCancelledError);
});
