/**
 * A phone or a browser whose app can be closed at any point of a purchase, and opened again. The store, the game server
 * and what the device keeps go on living, and remember what was paid and delivered.
 */
import { afterAll, onTestFinished, vi } from "vitest";
import type { Disturbance } from "#server/control.ts";
import { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { coinpacks } from "#server/shop/goods.ts";
import { type Card, installPaymentPage } from "#shop/browser-payment/payment-page-fixture.ts";
import { createPhoneStores, type StoreFate, type StoreStep } from "#shop/providers/phone-stores-fixture.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import { shopPurchaseSuccess } from "./purchase-actions.ts";

export type StoreName = "googlePlay" | "huawei" | "paymentForm" | "bank" | "development";

/** On the way of a purchase. */
export type Step = "open" | "pay" | "consume" | "complete";

/**
 * What becomes of an answer. With "refused" nothing was done, and the money may take days; otherwise it was, whatever the
 * app hears of it.
 */
export type Fate = StoreFate | "<html>" | "takes days";

/** When the app is closed: before it hears the answer to a step, or after an action that the device has kept. */
export type End = Step | `SHOP_${string}`;

/** What the player buys. */
export const coinpack = coinpacks[2] as CoinpackRecord;

/** Done by the phone's store, and not by the game server. */
export const isStepOfStore = (store: StoreName, step: Step): step is StoreStep =>
  (store === "googlePlay" || store === "huawei") && (step === "pay" || step === "consume");

/** What a new account has. */
const CREDITS_AT_FIRST = 50_000;

const paymentDetails = { countryCode: "DE", countryCallingCode: "DE-49", phoneNumber: "151******78" };

/** As far as a step asks the game server. */
const requests: Record<Step, RegExp> = {
  open: /^POST v2\/purchases$/,
  pay: /^POST .*\/payment$/,
  consume: /^nobody$/,
  complete: /^POST .*(\/complete|redirect_purchases)$/,
};

const fatesOfRequests: Record<Fate, Disturbance> = {
  refused: { refusal: { status: 422, info: {} } },
  "no answer": { cut: true, afterwards: true },
  "": { answer: { text: "" }, afterwards: true },
  "{}": { answer: { text: "{}" }, afterwards: true },
  "<html>": { answer: { text: "<html>" }, afterwards: true },
  late: { delayMs: 60, afterwards: true },
  "takes days": { refusal: { status: 422, info: { type: "pending" } } },
};

/** From one start of the app to its end. */
function createRun() {
  let tell = () => {};
  const closed = new Promise<void>((resolve) => {
    tell = resolve;
  });
  const run = {
    isOver: false,
    closed,
    close() {
      run.isOver = true;
      tell();
    },
  };
  return run;
}

/** Then its app is at rest, and the next device may go on with its modules: to load them takes longest. */
let hasLastTestPassed = false;
let storeInUse: StoreName = "development";
const never = new Promise<never>(() => {});

/** For all devices of a test file. */
export async function startServer() {
  const server = await startGameServer();
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  // Troubles are reported, as they shall be.
  vi.spyOn(console, "error").mockImplementation(() => {});
  afterAll(server.stop);
  return server;
}

export function createDevice(server: Awaited<ReturnType<typeof startServer>>, storeName: StoreName) {
  vi.unstubAllGlobals();
  server.control.calm();
  // No promotion either, with which the shop sells more for the same price.
  server.world.bonuses.comeByThemselves = false;
  storeInUse = storeName;
  const isBrowser = storeName === "paymentForm" || storeName === "bank";
  let account: string = crypto.randomUUID();
  /** All that have played here. */
  const accounts = new Set<string>();
  let run = createRun();
  let end: End | undefined;
  const told: boolean[] = [];
  let isUnused = true;
  onTestFinished(({ task }) => {
    hasLastTestPassed = task.result?.state === "pass";
  });

  function reach(point: End, by: typeof run) {
    if (point !== end || by.isOver) return;
    end = undefined;
    by.close();
  }
  /** Whoever runs now hears of its answers; later on somebody else may. */
  const listen = () => {
    const listener = run;
    return (point: End) => {
      reach(point, listener);
      return listener.isOver ? never : undefined;
    };
  };

  const stores = createPhoneStores(listen);
  vi.stubGlobal("window", {
    deviceBridge: { plugins: { billing: stores.googlePlay } },
    HMSInAppPurchases: stores.huawei,
  });
  vi.stubGlobal("location", new URL(server.address));

  const usualCard: Card = storeName === "bank" ? "asks the bank" : "pays";
  const nextCards: Card[] = [];
  /** The page that the app has left for. */
  let bank: URL | undefined;
  let confirmationCount = 0;
  const openPage = (address: string) =>
    installPaymentPage({
      address,
      chooseCard: () => nextCards.shift() ?? usualCard,
      leave(next) {
        bank = new URL(next);
        run.close();
      },
    });
  if (isBrowser) openPage(server.address);

  const request = fetch;
  vi.stubGlobal("fetch", async (address: string, options: RequestInit) => {
    if (run.isOver) return never;
    const tell = listen();
    const answer = request(address, options);
    await answer.catch(() => {});
    const name = `${options.method} ${new URL(address).pathname.slice(1)}`;
    const steps = Object.keys(requests) as Step[];
    await tell(steps.find((step) => requests[step].test(name)) ?? "SHOP_");
    return answer;
  });
  const stored = new Map<string, string>();
  /** All else is put away while another account plays. */
  const placeOf = (key: string) => (key === "SHOP_INCOMPLETE_PURCHASES" ? key : `${key} of ${account}`);
  vi.stubGlobal("localStorage", {
    getItem: (key: string) => stored.get(placeOf(key)) ?? null,
    setItem: (key: string, value: string) => void stored.set(placeOf(key), value),
    removeItem: (key: string) => void stored.delete(placeOf(key)),
  });

  const playerOf = (identifier: string) => server.world.players.onDevice(identifier) as Player;
  const countPaid = () =>
    [...accounts].flatMap((identifier) =>
      (["paid", "completed"] as const).flatMap((state) =>
        server.world.purchases.of(playerOf(identifier), state),
      ),
    ).length;
  const countPayments: Record<StoreName, () => number> = {
    googlePlay: stores.paymentCount,
    huawei: stores.paymentCount,
    paymentForm: countPaid,
    // A transfer needs none.
    bank: () => Math.max(confirmationCount, countPaid()),
    development: countPaid,
  };

  return {
    stores,
    player: () => playerOf(account),

    /** Something happens to the next answer of this step. */
    disturb(step: Step, fate: Fate) {
      if (isStepOfStore(storeName, step) && fate !== "<html>" && fate !== "takes days")
        stores.disturb(step, fate);
      else if (fate === "refused" && step === "complete") server.control.troublePurchases("undeliverable");
      else if (fate === "refused" && step === "pay") nextCards.push("is refused");
      else if (fate === "takes days" && step === "pay") nextCards.push(fate);
      else server.control.disturb(requests[step], { ...fatesOfRequests[fate], times: 1 });
    },

    isAtBank: () => bank !== undefined,
    /** Which leads back to the app. */
    answerBank(resultCode: "authorised" | "cancelled") {
      const { reference = "", token = "" } = Object.fromEntries(bank?.searchParams ?? []);
      const proof = resultCode === "authorised" && { redirectResult: token };
      bank = undefined;
      if (proof) confirmationCount += 1;
      openPage(`${server.address}/?${new URLSearchParams({ reference, resultCode, ...proof })}`);
    },

    /** How often the player has paid, what has come of it, and what the phone's store still holds. */
    books() {
      const gains = [...accounts].map((account) => playerOf(account).user.credits - CREDITS_AT_FIRST);
      return {
        payments: countPayments[storeName](),
        packs: gains.reduce((sum, gain) => sum + gain, 0) / coinpack.credits,
        owned: stores.ownedCount(),
      };
    },

    /** The purchases that the players have heard of, each with whether it has made them VIPs. */
    told: () => told,

    /** Somebody else plays on the device from now on. Gives who did before. */
    changeAccount(to: string = crypto.randomUUID()) {
      const before = account;
      account = to;
      return before;
    },

    /** The app is closed there, once. */
    closeAt(point: End | undefined) {
      end = point;
    },

    /** Opens the app. Who is greedy takes what another account has paid. */
    async start({ isGreedy = false } = {}) {
      // What the closed app was about to do comes to nothing.
      await new Promise((resolve) => setTimeout(resolve));
      const own = createRun();
      run = own;
      // The last one still waits for what it was in the middle of, and knows what it has done.
      if (!isUnused || !hasLastTestPassed) vi.resetModules();
      isUnused = false;
      vi.doMock("#core/time/wait.ts", () => ({ wait: async () => {} }));
      vi.doMock("#shop/providers/choose-store.ts", mockStores);
      const { openApp } = await import("./app-fixture.ts");
      const app = await openApp({
        deviceIdentifier: account,
        coinpack,
        isGreedy,
        closed: own.closed,
        middleware: () => (next) => (action) => {
          if (own.isOver) return action;
          const result = next(action);
          reach((action as { type: End }).type, own);
          if (!own.isOver && shopPurchaseSuccess.match(action)) told.push(action.payload.vipLevelChanged);
          return result;
        },
      });
      accounts.add(account);
      playerOf(account).paymentDetails = paymentDetails;
      return { ...app, isOver: () => own.isOver };
    },
  };
}

async function mockStores() {
  const { googlePlayStore: googlePlay } = await import("#shop/providers/google-play-store.ts");
  const { huaweiStore: huawei } = await import("#shop/providers/huawei-store.ts");
  const { developmentStore: development } = await import("#shop/providers/development-store.ts");
  const { BrowserStoreProvider: paymentForm } = await import("#shop/browser-payment/browser-store.ts");
  const stores = { googlePlay, huawei, development, paymentForm, bank: paymentForm };
  return { selectStore: () => stores[storeInUse] };
}
