/**
 * What was paid is delivered once, nothing is paid twice, and the app says nothing about money that isn't so: in each
 * kind of store, at each step, whatever comes between. The stand-ins for the stores and the game server keep the books.
 */
import { expect, it } from "vitest";
import type { PopupEntry } from "#overlays/ui-records.ts";
import {
  createDevice,
  type End,
  type Fate,
  isStepOfStore,
  type Step,
  type StoreName,
  startServer,
} from "./device-fixture.ts";

const server = await startServer();

/** Where the app asks somebody else, and may hear what it likes, or nothing. */
const steps: Record<StoreName, Step[]> = {
  googlePlay: ["open", "pay", "consume", "complete"],
  huawei: ["open", "pay", "consume", "complete"],
  paymentForm: ["open", "pay", "complete"],
  bank: ["open", "pay", "complete"],
  development: ["open", "complete"],
};

/** The device has kept what the answer said. */
const kept: Record<Step, End> = {
  open: "SHOP_OPEN_PURCHASE_RECEIVE",
  pay: "SHOP_PURCHASE_PROVIDER_SUCCESS",
  consume: "SHOP_PURCHASE_CONSUME_SUCCESS",
  // The thanks haven't been drawn yet.
  complete: "SHOP_PURCHASE_SUCCESS",
};

interface Mishap {
  /** Of the answer to the step. */
  fate?: Fate;
  /** When the app is closed. */
  end?: (step: Step) => End;
  /** Somebody else plays on the device before the buyer comes back, and may take what was paid. */
  guest?: "honest" | "greedy";
}

const mishaps: Record<string, Mishap> = {
  "the answer is lost": { fate: "no answer" },
  "the answer is empty": { fate: "" },
  "the answer has another shape": { fate: "{}" },
  "the answer is a web page": { fate: "<html>" },
  "it is refused": { fate: "refused" },
  "the answer is late": { fate: "late" },
  "the money takes days": { fate: "takes days" },
  "the app is closed before the answer": { end: (step) => step },
  "the app is closed after the answer": { end: (step) => kept[step] },
  "another account plays meanwhile": { end: (step) => step, guest: "honest" },
  "another account takes it": { end: (step) => step, guest: "greedy" },
};

const OF_SERVERS: readonly (Fate | undefined)[] = ["<html>", "takes days"];

const cases = (Object.keys(steps) as StoreName[]).flatMap((store) =>
  steps[store].flatMap((step) =>
    Object.keys(mishaps)
      // Between an app and its phone's store there is no web, and nobody waits.
      .filter((mishap) => !OF_SERVERS.includes(mishaps[mishap]?.fate) || !isStepOfStore(store, step))
      .map((mishap) => ({ store, step, mishap })),
  ),
);

it.each(cases)("$store: $mishap at the step $step", async ({ store, step, mishap }) => {
  const { fate, end, guest } = mishaps[mishap] ?? {};
  const device = createDevice(server, store);
  device.closeAt(end?.(step));
  let app = await device.start();
  await app.openShop();
  if (fate !== undefined) device.disturb(step, fate);

  // The player wants one pack, and does what the app says until it is there.
  for (let round = 1; app.isOver() || device.books().packs === 0 || app.popups().length > 0; round++) {
    expect(round).toBeLessThan(9);
    if (app.isOver()) {
      if (device.isAtBank()) device.answerBank("authorised");
      if (guest) await playMeanwhile(device, guest);
      // Nobody may rely on a single answer.
      server.control.disturb("GET v2/purchases/confirmed", { cut: true, times: 1 });
      app = await device.start();
      await app.openShop();
      continue;
    }
    const [popup] = app.popups();
    if (popup) {
      expect(popup).toSatisfy(isTrue(device.books()));
      await app.follow(popup);
      if (popup.type === "purchase-processing-browser") {
        server.control.confirmPayment(device.player());
        app = await device.start();
      }
    } else if (device.books().packs === 0) {
      const buying = app.buy().catch(() => {});
      // The store's own screen makes the app come back, and the player looks around.
      if (fate === "late") await Promise.all([app.comeBack(), app.openShop()]);
      await buying;
    }
  }

  expect(device.books()).toMatchObject({ payments: 1, packs: 1, owned: 0 });
  expect(app.credits()).toBe(device.player().user.credits);
  const laterApp = await device.start();
  await laterApp.openShop();
  expect(laterApp.popups()).toEqual([]);
  expect(device.told()).toEqual([true]);
});

it.each(["googlePlay", "paymentForm"] as const)("%s: takes the money once for two taps", async (store) => {
  const device = createDevice(server, store);
  const app = await device.start();
  await app.openShop();
  await Promise.allSettled([app.buy(), app.buy()]);
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
});

async function playMeanwhile(device: Device, guest: Mishap["guest"]) {
  const owner = device.changeAccount();
  const app = await device.start({ isGreedy: guest === "greedy" });
  const before = app.credits();
  await app.openShop();
  for (const popup of app.popups()) await app.follow(popup);
  if (app.isOver()) await device.start();
  if (guest === "honest") {
    expect(device.player().user.credits).toBe(before);
    expect(app.popups()).toEqual([]);
  }
  device.changeAccount(owner);
}

type Device = ReturnType<typeof createDevice>;
type Books = ReturnType<Device["books"]>;

/** What the app may say, by what has happened to the money. */
const isTrue =
  ({ payments, packs }: Books) =>
  ({ type }: PopupEntry) => {
    const isWaiting = payments > packs;
    const truths: { [Type in PopupEntry["type"]]?: boolean } = {
      "purchase-success": packs === 1,
      "purchase-continuable": isWaiting,
      "purchase-error": !isWaiting,
      "purchase-card-error": !isWaiting,
      "vip-level-up": packs === 1,
      "purchase-processing-browser": true,
    };
    return truths[type] === true;
  };
