/*
 * Runs the setup of a shop on a real app store, with a replaced payment provider and a replaced
 * loader of products, and checks the status, the popups and the remembered currency. The loader
 * prices in euros until the state holds a provider currency, and the provider always answers in
 * dollars unless a test changes it. This mismatch makes the setup remember the store's currency
 * and load again. The loader notes the currency of each call, so the tests can tell how often it
 * was asked and with what.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { persistenceMiddleware } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { deviceKey, LocalStore } from "#core/storage/local-store.ts";
import { isText } from "#core/utils/shapes.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { StoreProvider } from "#shop/providers/store-provider.ts";
import { shopProviderCurrencyReceive } from "../shop-actions.ts";
import { selectShopStatus } from "../shop-state.ts";
import { CurrencyMismatchError } from "./purchase-errors.ts";
import type { Product, ShopType } from "./purchase-records.ts";
import { StorePurchaseFlow } from "./store-purchase-flow.ts";

/**
 * Mocks are lifted above the imports, so the object they use must be hoisted as well. The mock
 * reads the store at each call, which lets a test put another one on the shelf.
 */
const shelf = vi.hoisted(() => ({ store: {} as StoreProvider }));
vi.mock("../providers/choose-store.ts", () => ({ selectStore: () => shelf.store }));

const CURRENCY = deviceKey("SHOP_PROVIDER_CURRENCY", isText);

/** The store sells in dollars; the game server prices in euros until it is told otherwise. */
let app: ReturnType<typeof createAppStore>;
/**
 * One entry for each load, undefined when no currency was known yet.
 */
const asked: (string | undefined)[] = [];
const fetchProducts = () => async (_: unknown, getState: typeof app.getState) => {
  const currency = getState().get("shop").get("providerCurrency");
  asked.push(currency);
  return [{ id: 1, identifier: "coins", amount: 5, currency: currency ?? "EUR" }] satisfies Product[];
};
const initialize = (shopType: ShopType, fetch: () => never = fetchProducts as never) =>
  app.dispatch(StorePurchaseFlow.initialize(fetch, { shopType }));
const popups = () => selectUi(app.getState()).get("popups").toArray();

beforeEach(() => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(ApiClient, "fetchConfirmedPurchases").mockRejectedValue(new ApiError("", 500));
  // The middleware writes to the local storage what the state remembers, which the tests on the
  // currency read back.
  app = createAppStore([persistenceMiddleware]);
  LocalStore.removeKey(CURRENCY);
  asked.length = 0;
  // A test that strays into buying fails with this message instead of passing silently.
  const unused = async () => Promise.reject(new Error("not in this test"));
  shelf.store = {
    initialize: async () => {},
    restorePurchase: async () => [],
    purchase: unused,
    consume: unused,
    completePurchase: unused,
    // Answers for whatever products it is given, an empty list included.
    fetchPrices: async (products) =>
      Object.fromEntries(products.map(({ identifier }) => [identifier, { amount: 6, currency: "USD" }])),
  };
});

it("loads the products again in the store's currency, and remembers it", async () => {
  await initialize("COINPACKS");
  expect(selectShopStatus(app.getState(), "COINPACKS")).toBe("READY");
  // The first load brings euros, the store's price is in dollars, so the second load asks for
  // dollars and the currencies agree.
  expect(asked).toEqual([undefined, "USD"]);
  expect(LocalStore.getString(CURRENCY, undefined)).toBe("USD");

  // The currency is known from the start now, so one further load is enough.
  await initialize("HOT_DEAL");
  expect(asked).toEqual([undefined, "USD", "USD"]);
});

it("says each time, and at once, that nothing can be bought in a currency that the game server doesn't know", async () => {
  const fetch = () => async (_: unknown, getState: typeof app.getState) => {
    // The first load works and reveals the mismatch; only the repeated one, in the store's
    // currency, is refused.
    if (getState().get("shop").get("providerCurrency")) {
      throw new ApiError("", 422, { type: "currency_not_supported" });
    }
    return [{ id: 1, identifier: "coins", amount: 5, currency: "EUR" }];
  };
  // The rounds share one app, so what a failure leaves behind in the state must not silence or
  // delay the next one.
  for (const _ of ["first", "second", "third"]) {
    await initialize("COINPACKS", fetch as never);
    expect(selectShopStatus(app.getState(), "COINPACKS")).toBe("ERROR");
    const [popup, ...others] = popups();
    const data = { errorMessage: "Unavailable currency USD", shopType: "COINPACKS" };
    expect([popup, others]).toMatchObject([{ type: "known-handled-error", data }, []]);
    // Without this the popup of one round would be taken for that of the next.
    app.dispatch(UiActions.hidePopup("known-handled-error", data as never));
  }
});

it("leaves a special deal in another currency to its shop, and never compares the prices of games", async () => {
  await initialize("GAME");
  // One load, though euros and dollars differ here too.
  expect(asked).toEqual([undefined]);
  await expect(initialize("SPECIAL_DEAL")).rejects.toThrow(CurrencyMismatchError);
  // The setup rejects before it reports success or failure, so the status stays where the start
  // had put it, and the caller has to act.
  expect(selectShopStatus(app.getState(), "SPECIAL_DEAL")).toBe("INITIALIZING");
});

it("is ready without products", async () => {
  // Without a first product there is no currency to compare, and the check ends at once.
  await initialize("COINPACKS", (() => async () => []) as never);
  expect(selectShopStatus(app.getState(), "COINPACKS")).toBe("READY");
});

const known = (errorMessage: string) => ({
  type: "known-handled-error",
  data: { errorMessage, shopType: "INSTANT_DEAL" },
});
const deal = { type: "shop-hot-deal", data: { shopType: "INSTANT_DEAL" } };

it.each([
  [
    "a currency that isn't sold",
    new ApiError("", 422, { type: "currency_invalid" }),
    known("Unavailable currency GBP"),
  ],
  [
    "a store without a line",
    { errorCode: -1, errorMessage: "Service disconnected" },
    known("Service disconnected"),
  ],
  [
    "an old store",
    new Error("Please update Google Play"),
    { type: "google-play-version-purchase-error", data: {} },
  ],
  ["something unknown", new Error("What was that?"), undefined],
])("explains why a deal can't be sold: %s", async (_, error, popup) => {
  // Gives the message a currency to name, and the storage something to forget or to keep.
  app.dispatch(shopProviderCurrencyReceive({ currency: "GBP" }));
  // The deal is on screen before its shop fails, as the test also checks whether it is closed.
  app.dispatch(UiActions.showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }));
  // The products have loaded by then; it is the question for prices that fails.
  shelf.store.fetchPrices = () => Promise.reject(error);
  await initialize("INSTANT_DEAL");
  expect(selectShopStatus(app.getState(), "INSTANT_DEAL")).toBe("ERROR");
  const isDealClosed = popup?.type === "known-handled-error";
  // The explanation comes first, then the deal if it is still open. The store without a line
  // leaves only its message, the old store leaves its popup and the deal, and the unknown error
  // leaves the deal alone.
  expect(popups()).toEqual([...(popup ? [popup] : []), ...(isDealClosed ? [] : [deal])]);
  // The next attempt asks the game server without a currency, if that was the reason.
  const isForgotten = error instanceof ApiError;
  expect(LocalStore.getString(CURRENCY, undefined)).toBe(isForgotten ? undefined : "GBP");
});
