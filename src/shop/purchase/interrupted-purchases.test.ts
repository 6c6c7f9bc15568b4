import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { startGameServer } from "#server/listen.ts";
import { coinpack, createPhone, type End, type StoreName } from "./phone-fixture.ts";

let server: Awaited<ReturnType<typeof startGameServer>>;
beforeAll(async () => {
  server = await startGameServer();
  server.world.bonuses.comeByThemselves = false;
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  vi.spyOn(console, "error").mockImplementation(() => {});
});
afterAll(() => server.stop());

/** What comes of the purchase: of one that is offered, the player may have got the goods already. */
type Outcome = "cancelled" | "offered" | "delivered";

const phoneStores: readonly StoreName[] = ["googlePlay", "huawei"];
const allStores: readonly StoreName[] = [...phoneStores, "development"];

const ends: [End, Outcome, readonly StoreName[]][] = [
  ["SHOP_OPEN_PURCHASE_RECEIVE", "cancelled", allStores],
  ["the store has taken the money", "offered", phoneStores],
  ["SHOP_PURCHASE_PROVIDER_SUCCESS", "offered", allStores],
  ["the store has consumed the item", "offered", phoneStores],
  ["SHOP_PURCHASE_CONSUME_SUCCESS", "offered", allStores],
  ["the server has delivered", "offered", allStores],
  ["SHOP_PURCHASE_COMPLETE_SUCCESS", "delivered", allStores],
  ["SHOP_PURCHASE_SUCCESS", "delivered", allStores],
  // The server has the money and could not deliver.
  ["SHOP_PURCHASE_CREATE_FAILURE_START", "offered", allStores],
];

it.each(ends.flatMap(([end, outcome, stores]) => stores.map((store) => ({ end, store, outcome }))))(
  "brings what was bought just once when the app was closed at $end, with the store $store",
  async ({ end, store, outcome }) => {
    const phone = createPhone(server, store);
    const closedApp = await phone.start(end);
    const creditsBefore = phone.player().user.credits;
    const countDelivered = () => (phone.player().user.credits - creditsBefore) / coinpack.credits;
    if (end === "SHOP_PURCHASE_CREATE_FAILURE_START") server.control.troublePurchases("undeliverable");
    await closedApp.openShop();
    await closedApp.buyUntilClosed();

    const app = await phone.start();
    await app.openShop();
    expect(app.offered()).toHaveLength(outcome === "offered" ? 1 : 0);
    await Promise.all(
      app.offered().flatMap((reference) => [app.complete(reference), app.complete(reference)]),
    );
    expect(countDelivered()).toBe(outcome === "cancelled" ? 0 : 1);
    expect(phone.ownedCount()).toBe(0);

    const laterApp = await phone.start();
    await laterApp.openShop();
    expect(laterApp.offered()).toEqual([]);
  },
);

it.each(
  phoneStores.flatMap((store) =>
    (
      [
        "the store has consumed the item",
        "SHOP_PURCHASE_CONSUME_SUCCESS",
        "the server has delivered",
      ] as const
    ).map((end) => ({ end, store })),
  ),
)(
  "completes what the store $store had kept also when the app is closed again at $end",
  async ({ end, store }) => {
    const phone = createPhone(server, store);
    const closedApp = await phone.start("the store has taken the money");
    const creditsBefore = phone.player().user.credits;
    await closedApp.openShop();
    await closedApp.buyUntilClosed();

    const secondApp = await phone.start(end);
    await secondApp.openShop();
    await secondApp.completeUntilClosed(`${secondApp.offered()}`);

    const app = await phone.start();
    await app.openShop();
    await app.complete(`${app.offered()}`);
    expect(phone.player().user.credits).toBe(creditsBefore + coinpack.credits);
  },
);

it.each([
  { end: "SHOP_OPEN_PURCHASE_RECEIVE", state: "opened", offeredToOthers: 0 },
  { end: "SHOP_PURCHASE_CONSUME_SUCCESS", state: "opened", offeredToOthers: 1 },
] as const)(
  "keeps the purchase of another account, which was closed at $end, for its owner",
  async ({ end, state, offeredToOthers }) => {
    const phone = createPhone(server, "googlePlay");
    const closedApp = await phone.start(end);
    await closedApp.openShop();
    await closedApp.buyUntilClosed();
    const owner = phone.player();
    const owners = phone.changeAccount();

    const app = await phone.start();
    const credits = phone.player().user.credits;
    await app.openShop();
    const [reference] = app.offered();
    expect(app.offered()).toHaveLength(offeredToOthers);
    if (reference) {
      const completion = app.complete(reference);
      await vi.waitFor(() => expect(app.question()).toBeDefined());
      app.question()?.cancel();
      await completion;
      expect(app.popups().map(({ type }) => type)).not.toContain("purchase-verifying");
    }
    expect(phone.player().user.credits).toBe(credits);
    expect(server.world.purchases.of(owner, state)).toHaveLength(1);

    phone.changeAccount(owners);
    const ownersApp = await phone.start();
    await ownersApp.openShop();
    expect(ownersApp.offered()).toHaveLength(offeredToOthers);
    expect(server.world.purchases.of(owner, "cancelled")).toHaveLength(1 - offeredToOthers);
  },
);

it.each([
  { resultCode: "Authorised", state: "opened" },
  { resultCode: "cancelled", state: "cancelled" },
] as const)("leaves a purchase $state that the payment page brings back as $resultCode", async (result) => {
  const phone = createPhone(server, "development");
  const closedApp = await phone.start("SHOP_OPEN_PURCHASE_RECEIVE");
  await closedApp.openShop();
  await closedApp.buyUntilClosed();
  const [reference] = server.world.purchases
    .of(phone.player(), "opened")
    .map(({ record }) => record.reference);
  vi.stubGlobal("location", { search: `?reference=${reference}&resultCode=${result.resultCode}` });

  const app = await phone.start();
  await app.openShop();
  expect(server.world.purchases.of(phone.player(), result.state)).toHaveLength(1);
});
