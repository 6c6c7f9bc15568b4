/*
 * Checks how the two phone stores turn their plugins' answers into prices, purchases and errors.
 * Each case puts a small fake plugin on a stubbed window, calls the provider's own methods and
 * compares the outcome. The fakes answer through callbacks for Google Play and through promises
 * for Huawei, as the providers expect. The window is restored after each test, but the providers'
 * modules stay loaded, so the initialized flag of Google Play carries over from one test to the
 * next.
 */
import { afterEach, describe, expect, it, vi } from "vitest";
import type { RootState } from "#core/store/root-state.ts";
import { UserCancelledError } from "#core/utils/user-cancelled-error.ts";
import type { BillingPlugin } from "#device/bridge.ts";
import { GooglePlayStoreError, StoreError } from "#shop/purchase/purchase-errors.ts";
import { googlePlayStore } from "./google-play-store.ts";
import { huaweiStore } from "./huawei-store.ts";

afterEach(() => vi.unstubAllGlobals());

/**
 * An empty state will do, as neither provider reads the second argument of purchase.
 */
const state = {} as RootState;
const coins = { id: 1, identifier: "coins" };

describe("Google Play", () => {
  const owned = { productId: "coins", receipt: "r", signature: "s", orderId: "o", purchaseToken: "t" };
  // The given plugin is spread last, so a test can replace the init that succeeds at once. Without
  // a version there is no GooglePlayInfo, and failures come as a plain StoreError.
  const install = (plugin: Partial<Record<keyof BillingPlugin, unknown>>, version?: string) =>
    vi.stubGlobal("window", {
      deviceBridge: { plugins: { billing: { init: (onSuccess: () => void) => onSuccess(), ...plugin } } },
      ...(version && { GooglePlayInfo: { getVersion: async () => version } }),
    });
  // Each call to getPurchases takes the next answer, so the number of answers also tells how many
  // reads are expected.
  const listing = (...answers: unknown[]) => ({
    getPurchases: (onSuccess: (answer: unknown) => void) => onSuccess(answers.shift()),
  });
  // Without arguments the purchase succeeds; otherwise they all go to onFailure, a code included.
  const buying = (...failure: unknown[]) => ({
    buy: (onSuccess: () => void, onFailure: (...failure: unknown[]) => void) =>
      failure.length ? onFailure(...failure) : onSuccess(),
  });

  it("sells at the store's prices, and leaves out what has none", async () => {
    // The price of the coins is a text, to show that it is converted: 4990000 millionths are 4.99.
    // The free product has a currency but no amount, and must vanish.
    const products = [
      { productId: "coins", price_amount_micros: "4990000", price_currency_code: "EUR" },
      { productId: "free", price_amount_micros: 0, price_currency_code: "EUR" },
    ];
    install({
      getAvailableProducts: (_: unknown, __: unknown, onSuccess: (list: unknown) => void) =>
        onSuccess(products),
    });
    expect(await googlePlayStore.fetchPrices([coins])).toEqual({ coins: { amount: 4.99, currency: "EUR" } });
  });

  it("asks once more when the store only says OK, and names a purchase by what the store has kept", async () => {
    // Three purchases that differ in what the store has kept: the account id wins, then the
    // payload, then there is no reference.
    const list = [
      { ...owned, accountId: "1", developerPayload: "2" },
      { ...owned, developerPayload: "2" },
      owned,
    ];
    install(listing("OK", list));
    const references = (await googlePlayStore.restorePurchase()).map((each) => each.purchaseReference);
    expect(references).toEqual(["1", "2", undefined]);
    // Both reads say OK, so the second one fails as a list. With a version at hand the error is a
    // GooglePlayStoreError.
    install(listing("OK", "OK"), "41.2");
    const failure = new GooglePlayStoreError("Products are not an array: OK", -1, "41.2");
    await expect(googlePlayStore.restorePurchase()).rejects.toThrow(failure);
  });

  // The cases in turn: the player turns back, the plugin refuses, the list holds other products,
  // and a record comes in place of the list. In the last one the receipt must be missing from the
  // message.
  it.each([
    [buying("BILLING: USER_CANCELED"), new UserCancelledError("BILLING: USER_CANCELED")],
    [buying("no line", 2), new StoreError("no line", -1)],
    [
      {
        ...buying(),
        ...listing([
          { ...owned, productId: "a" },
          { ...owned, productId: "b" },
        ]),
      },
      new StoreError("No purchased product found with identifier 'coins'. Identifiers: [a,b]", 10301),
    ],
    [
      { ...buying(), ...listing({ receipt: "secret", reason: "busy" }) },
      new StoreError('Products are not an array: {"reason":"busy"}', -1),
    ],
  ])("fails to buy with an error that the shop understands: case %#", async (plugin, error) => {
    install(plugin);
    // The catch turns the rejection into a value, so that the error and its code can be compared
    // one after the other. A purchase that went through would fail the comparison.
    const failure = await googlePlayStore.purchase(coins, state, "1").catch((reason) => reason);
    expect(failure).toEqual(error);
    expect(failure.code).toBe((error as StoreError).code);
  });

  // Four ends of consuming: the plugin's success, its word that the item is already consumed, the
  // event alone, and a real failure.
  it("takes an item for consumed at the first sign of it", async () => {
    let tellConsumed = (_: { orderId: string }) => {};
    const consume = (plugin: BillingPlugin["consumePurchase"]) => {
      install({
        init(onSuccess: () => void, _: unknown, options: { onPurchaseConsumed: typeof tellConsumed }) {
          // Keeps the handler that the provider gives to init, so that the test can send the event
          // itself.
          tellConsumed = options.onPurchaseConsumed;
          onSuccess();
        },
        consumePurchase: plugin,
      });
      // Initialized first, because the handler for the event reaches the plugin through init.
      return googlePlayStore.initialize().then(() => googlePlayStore.consume(owned));
    };
    await consume((onSuccess) => onSuccess());
    await consume((_, onFailure) => onFailure("ITEM_ALREADY_CONSUMED"));
    // The plugin calls neither callback here. The event for order "o" alone settles the promise,
    // as the provider has entered that order before asking.
    await consume(() => tellConsumed({ orderId: "o" }));
    await expect(consume((_, onFailure) => onFailure("busy"))).rejects.toThrow("busy");
  });
});

describe("Huawei", () => {
  const install = (plugin: object) => vi.stubGlobal("window", { HMSInAppPurchases: plugin });

  // Answers with a returnCode are fulfilled and those with an errorCode are rejected, so the table
  // covers both ways to fail, each with known codes and an unknown one.
  it.each([
    [{ returnCode: 60000 }, new UserCancelledError()],
    [{ returnCode: -1 }, new StoreError("ORDER_STATE_FAILED", -1)],
    [{ returnCode: 60051 }, new StoreError("ORDER_PRODUCT_OWNED", 60051)],
    [{ returnCode: 5 }, new StoreError("No Message", 5)],
    [{ errorCode: 723 }, new StoreError("ERR_INTENT_DATA_EMPTY", 723)],
    [{ errorCode: 722 }, new StoreError("ERR_CAN_NOT_LOG_IN", 722)],
    [{ errorCode: 9 }, new StoreError("Huawei Shop Error", 9)],
  ])("fails to buy after %o with an error that the shop understands", async (answer, error) => {
    install({
      // The field's name decides: { errorCode: 723 } rejects the call, { returnCode: 5 } is a
      // normal answer.
      createPurchaseIntent: async () => ("errorCode" in answer ? Promise.reject(answer) : answer),
    });
    const failure = await huaweiStore.purchase(coins, state, "1").catch((reason) => reason);
    expect(failure).toEqual(error);
    expect(failure.code).toBe((error as StoreError).code);
  });

  it("owns nothing without a list, and refuses to sell before the store is ready", async () => {
    // The answer has no list at all, which must read as an empty one. A returnCode of 1 isn't
    // success, so initialize rejects.
    install({ obtainOwnedPurchases: async () => ({}), isEnvReady: async () => ({ returnCode: 1 }) });
    expect(await huaweiStore.restorePurchase()).toEqual([]);
    await expect(huaweiStore.initialize()).rejects.toThrow("HMSInAppPurchases environment not ready");
  });

  it("fails to consume what the store doesn't confirm", async () => {
    // Any code but 0 means that the consumption isn't confirmed.
    install({ consumeOwnedPurchase: async () => ({ returnCode: 60052 }) });
    await expect(huaweiStore.consume({ receipt: "r" })).rejects.toThrow("CONSUME_FAILED");
  });
});
