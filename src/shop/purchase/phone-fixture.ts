/**
 * A phone whose app can be closed at any point of a purchase, and opened again. The store, the game server and the
 * device's storage go on living.
 */
import { vi } from "vitest";
import type { CoinpackRecord } from "#core/data/shop-records.ts";
import type { GooglePlayPurchase } from "#device/bridge.ts";
import type { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { coinpacks } from "#server/shop/goods.ts";

/**
 * The names come from the keys of the table of stores at the end of the file, so a store added
 * there can be chosen here at once.
 */
export type StoreName = keyof typeof stores;

/** An action that is in the state and on the device, or an answer that never reaches the app. */
export type End =
  | `SHOP_${string}`
  | "the store has taken the money"
  | "the store has consumed the item"
  | "the server has delivered";

/**
 * It never settles. Code of a closed app that awaits it stops there, and neither its success path
 * nor its error path runs.
 */
const never = new Promise<never>(() => {});
/** What the player buys. */
export const coinpack = coinpacks[2] as CoinpackRecord;

/**
 * The variables below outlive each app that start opens, which is how a purchase survives a closed
 * app. The globals are stubbed here once, so a second phone takes the place of the first one's
 * window, fetch and storage.
 */
export function createPhone(server: Awaited<ReturnType<typeof startGameServer>>, storeName: StoreName) {
  // No promotion either, with which the shop sells more for the same price.
  server.world.bonuses.comeByThemselves = false;
  let deviceIdentifier: string = crypto.randomUUID();
  // What is paid and not yet consumed. Only consume takes something out, so a purchase cut short
  // is still here at the next start.
  let owned: GooglePlayPurchase[] = [];
  // It only goes up, also after consuming, so order numbers and tokens stay unique: the first
  // payment gets order1 and token1, the second order2 and token2.
  let paymentCount = 0;
  /** The running app. */
  let life: { end?: End; isOver: boolean };
  let close = () => {};

  /** The store is busy with something else. */
  let isStoreBusy = false;

  // Callers change the books first and then ask here whether the app still runs to hear of it.
  // With the end "the store has consumed the item", the purchase is already gone from the list
  // when this returns false, and no callback follows. Without an end no point matches, and the app
  // runs on.
  function reach(point: End) {
    if (life.end === point) {
      life.isOver = true;
      close();
    }
    return !life.isOver;
  }

  function take(productId: string, accountId: string) {
    paymentCount += 1;
    const receipt = JSON.stringify({ productId, developerPayload: accountId });
    const ids = { orderId: `order${paymentCount}`, purchaseToken: `token${paymentCount}` };
    owned.push({ productId, accountId, receipt, signature: "signed", ...ids });
    return receipt;
  }

  // Whether it was there has to be read before the list is filtered. A second try for the same
  // purchase gives false, which the stores report as a failure.
  function consume(isMeant: (purchase: GooglePlayPurchase) => boolean) {
    const hadIt = owned.some(isMeant);
    owned = owned.filter((purchase) => !isMeant(purchase));
    return hadIt;
  }

  const billing = {
    init: (onSuccess: () => void) => onSuccess(),
    getAvailableProducts: (ids: string[], _: unknown, onSuccess: (products: object[]) => void) =>
      onSuccess(
        ids.map((productId) => ({ productId, price_amount_micros: 4_990_000, price_currency_code: "EUR" })),
      ),
    // The app gets a copy, because a later payment pushes into the list itself. A closed app gets
    // no call at all.
    getPurchases: (onSuccess: (purchases: object[]) => void) => life.isOver || onSuccess([...owned]),
    buy(
      onSuccess: () => void,
      onFailure: (reason: string) => void,
      id: string,
      options: { applicationUsername: string },
    ) {
      if (life.isOver) return;
      // An item has to be consumed before it can be bought again. This refusal comes before take,
      // so it costs no payment.
      if (owned.some(({ productId }) => productId === id)) return onFailure("ITEM_ALREADY_OWNED");
      take(id, options.applicationUsername);
      // The store's own screen takes a moment to go.
      if (reach("the store has taken the money")) setTimeout(onSuccess, 10);
    },
    consumePurchase(onSuccess: () => void, onFailure: (reason: string) => void, token: string) {
      if (life.isOver) return;
      // The refusal comes before anything is consumed, so the purchase stays owned and can be
      // consumed in a later try.
      if (isStoreBusy) return onFailure("SERVICE_BUSY");
      const isConsumed = consume(({ purchaseToken }) => purchaseToken === token);
      if (!reach("the store has consumed the item")) return;
      if (isConsumed) onSuccess();
      else onFailure("ITEM_ALREADY_CONSUMED");
    },
  };

  const huawei = {
    isEnvReady: async () => ({ returnCode: 0 }),
    obtainProductInfo: async ({ productList }: { productList: string[] }) => ({
      productInfoList: productList.map((productId) => ({
        productId,
        microsPrice: 4_990_000,
        currency: "EUR",
      })),
    }),
    async createPurchaseIntent(order: { productId: string; developerPayload: string }) {
      if (life.isOver) return never;
      const inAppPurchaseData = take(order.productId, order.developerPayload);
      if (!reach("the store has taken the money")) return never;
      return { returnCode: 0, inAppPurchaseData, inAppDataSignature: "signed" };
    },
    async consumeOwnedPurchase({ inAppPurchaseData }: { inAppPurchaseData: string }) {
      if (life.isOver) return never;
      // This store finds the purchase by the whole text of its receipt, where the other one goes
      // by the token. It pays no heed to the busy flag.
      const isConsumed = consume(({ receipt }) => receipt === inAppPurchaseData);
      return reach("the store has consumed the item") ? { returnCode: isConsumed ? 0 : 60053 } : never;
    },
    obtainOwnedPurchases: async () => ({
      inAppPurchaseDataList: owned.map(({ receipt }) => receipt),
      inAppSignature: owned.map(({ signature }) => signature),
    }),
  };

  const request = fetch;
  vi.stubGlobal("window", { deviceBridge: { plugins: { billing } }, HMSInAppPurchases: huawei });
  vi.stubGlobal("fetch", async (address: string, options: RequestInit) => {
    // The request remembers which app sent it. By the time the answer comes, life may belong to a
    // newer app, and a look at that one would hand the answer to code of the closed one.
    const asker = life;
    if (asker.isOver) return never;
    const answer = await request(address, options);
    // The server has already done its work here, so closing at this point leaves a delivery that
    // the app hasn't heard of.
    if (address.endsWith("/complete") && answer.ok) reach("the server has delivered");
    return asker.isOver ? never : answer;
  });
  const stored = new Map<string, string>();
  vi.stubGlobal("localStorage", {
    getItem: (key: string) => stored.get(key) ?? null,
    setItem: (key: string, value: string) => void stored.set(key, value),
    removeItem: (key: string) => void stored.delete(key),
  });

  return {
    /** What the store can tell of by itself. */
    pay: take,
    keepStoreBusy(isBusy: boolean) {
      isStoreBusy = isBusy;
    },
    ownedCount: () => owned.length,
    player: () => server.world.players.onDevice(deviceIdentifier) as Player,
    /** Somebody else plays on the phone from now on. */
    changeAccount(to: string = crypto.randomUUID()) {
      // The old identifier is returned so that the caller can switch back. A running app keeps the
      // one it was opened with; the change counts from the next start.
      const before = deviceIdentifier;
      deviceIdentifier = to;
      return before;
    },

    /** Opens the app, which will be closed at the given point. */
    async start(end?: End) {
      // What the closed app was about to do comes to nothing.
      await new Promise((resolve) => setTimeout(resolve));
      const own = { end, isOver: false };
      life = own;
      // The promise's executor runs at once, so close belongs to this app before any of its code
      // is loaded, and an end reached during opening counts too.
      const closed = new Promise<void>((resolve) => {
        close = resolve;
      });
      // Modules keep state, which a closed app would lose. After the reset the import below loads
      // them afresh, with the two mocks in place.
      vi.resetModules();
      vi.doMock("#core/time/wait.ts", () => ({ wait: async () => {} }));
      vi.doMock("#shop/providers/choose-store.ts", async () => {
        const store = await stores[storeName]();
        return { selectStore: () => store };
      });
      const { openApp } = await import("./app-fixture.ts");
      const app = await openApp(deviceIdentifier, coinpack, () => (next) => (action) => {
        // After the end, actions no longer reach the state. The action that is the end itself
        // still does, since next runs before reach.
        if (own.isOver) return action;
        const result = next(action);
        reach((action as { type: End }).type);
        return result;
      });
      // Buying isn't awaited, as it may never settle once the app is closed. The returned promise
      // resolves only at the end given to start.
      const buyUntilClosed = () => {
        app.buy().catch(() => {});
        return closed;
      };
      /** Until the app is closed. */
      const completeUntilClosed = (reference: string) => {
        app.complete(reference);
        return closed;
      };
      return { ...app, buyUntilClosed, completeUntilClosed };
    },
  };
}

/**
 * Each store is imported only when asked for, after the modules are reset, so it shares fresh
 * modules with the app that uses it.
 */
const stores = {
  googlePlay: async () => (await import("#shop/providers/google-play-store.ts")).googlePlayStore,
  huawei: async () => (await import("#shop/providers/huawei-store.ts")).huaweiStore,
  development: async () => (await import("#shop/providers/development-store.ts")).developmentStore,
};
