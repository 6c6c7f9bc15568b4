/*
 * Closes the app at a chosen step of a purchase, starts it again and checks that the payment still
 * leads to exactly one delivery, or that an unpaid purchase is given up by its owner. The device
 * outlives its apps, so each new start finds what the last one has left there. The last two tests
 * change the stored list of incomplete purchases as another window would, and check that the app
 * neither overwrites nor revives entries.
 */
import { expect, it, vi } from "vitest";
import { createDevice, startServer } from "./device-fixture.ts";

const server = await startServer();

// Two stores and three moments of closing give six cases.
it.each(
  (["googlePlay", "huawei"] as const).flatMap((store) =>
    (["consume", "SHOP_PURCHASE_CONSUME_SUCCESS", "complete"] as const).map((end) => ({ store, end })),
  ),
)("$store: completes what the store had kept also when the app is closed again at $end", async (each) => {
  const device = createDevice(server, each.store);
  device.closeAt("pay");
  const closedApp = await device.start();
  await closedApp.openShop();
  await closedApp.buy();

  device.closeAt(each.end);
  const secondApp = await device.start();
  await secondApp.openShop();
  await secondApp.complete(`${secondApp.offered()}`);

  const app = await device.start();
  await app.openShop();
  // Depending on where the second app was closed, there may be nothing left to offer; the books
  // must agree either way.
  for (const reference of app.offered()) await app.complete(reference);
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
});

it("offers what the server had the money for and could not deliver, though the app was closed while it said so", async () => {
  const device = createDevice(server, "huawei");
  device.closeAt("SHOP_PURCHASE_CREATE_FAILURE_START");
  const closedApp = await device.start();
  await closedApp.openShop();
  device.disturb("complete", "refused");
  await closedApp.buy();

  const app = await device.start();
  await app.openShop();
  await app.complete(`${app.offered()}`);
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
});

it("leaves a purchase that another account has opened to its owner, who gives it up", async () => {
  const device = createDevice(server, "googlePlay");
  // Closed once the purchase is opened, before any payment.
  device.closeAt("SHOP_OPEN_PURCHASE_RECEIVE");
  const closedApp = await device.start();
  await closedApp.openShop();
  await closedApp.buy();
  const buyer = device.player();
  const owner = device.changeAccount();
  // This start runs under the other account and must leave the purchase open; only the start after
  // the change back cancels it.
  await device.start();
  expect(server.world.purchases.of(buyer, "opened")).toHaveLength(1);
  device.changeAccount(owner);
  await device.start();
  expect(server.world.purchases.of(buyer, "cancelled")).toHaveLength(1);
});

const KEPT = "SHOP_INCOMPLETE_PURCHASES";

it("keeps what another window of the browser has left to complete", async () => {
  const app = await createDevice(server, "paymentForm").start();
  await app.openShop();
  const left = [{ purchase: { reference: "r1" }, type: "INCOMPLETE", state: "PROVIDER_SUCCESS" }];
  // Written after the app has started, so a copy read at the start would lack this entry and erase
  // it when saved.
  localStorage.setItem(KEPT, JSON.stringify(left));
  await app.buy();
  expect(JSON.parse(localStorage.getItem(KEPT) ?? "")).toEqual(left);
});

it("keeps nothing to thank for when another window has done that", async () => {
  const device = createDevice(server, "paymentForm");
  const app = await device.start();
  await app.openShop();
  device.disturb("complete", "late");
  device.closeAt("SHOP_PURCHASE_SUCCESS");
  const buying = app.buy();
  // The late answer leaves time to catch the app's own entry in the storage before the delivery
  // ends.
  await vi.waitFor(() => expect(localStorage.getItem(KEPT)).toContain("CONSUME_SUCCESS"));
  localStorage.setItem(KEPT, "[]");
  await buying;
  // The app must not write its entry back once the other window has removed it.
  expect(localStorage.getItem(KEPT)).toBe("[]");
});
