/*
 * Checks that money the store has taken is neither lost nor credited twice, whatever breaks
 * between payment and delivery. A test typically disturbs the server or the store, lets the app
 * buy, come back or start anew, and then compares popups, credits, offers and the device's books.
 * The books are the main measure: as many packs as payments, and nothing still owned in the store.
 * Server and disputes outlive a single test, so the hook resets them, while device and app are
 * created afresh.
 */
import { beforeEach, expect, it, vi } from "vitest";
import type { Disturbance } from "#server/control.ts";
import { coinpack, createDevice, startServer } from "./device-fixture.ts";

const server = await startServer();

let device: ReturnType<typeof createDevice>;
let app: Awaited<ReturnType<typeof device.start>>;
beforeEach(async () => {
  // A disturbance without a number of times would otherwise reach into the next test.
  server.control.calm();
  // Empties the server's own array in place, so whoever holds it sees the change.
  server.world.purchases.disputes.length = 0;
  device = createDevice(server, "googlePlay");
  app = await device.start();
});
const credits = () => device.player().user.credits;
/** The first purchase also makes the player a VIP. */
const popupTypes = () => app.popups().flatMap(({ type }) => (type === "vip-level-up" ? [] : type));

it("keeps a payment that belongs to no purchase until people have been told of it", async () => {
  device.stores.take(coinpack.identifier, "");
  // Only the first report of the dispute fails. The payment must stay owned until a report has got
  // through, because once it is consumed the store no longer lists it and nobody would learn of
  // it.
  server.control.disturb("purchase_disputes", { refusal: { status: 500, info: {} }, times: 1 });
  await app.openShop();
  expect(device.stores.ownedCount()).toBe(1);
  expect(popupTypes()).toEqual([]);

  // The second opening finds the payment still owned, reports it, and only then may it be consumed
  // and the player be told.
  await app.openShop();
  expect(device.stores.ownedCount()).toBe(0);
  expect(server.world.purchases.disputes).toHaveLength(1);
  expect(popupTypes()).toEqual(["purchase-continuable"]);
});

it("brings what the store gives for its points, once", async () => {
  const before = credits();
  device.stores.take("google_play_points_coins", "");
  // Both returns find the same payment at the same time, and must end in one greeting.
  await Promise.all([app.comeBack(), app.comeBack()]);
  expect(popupTypes()).toEqual(["purchase-google-play"]);
  const [popup] = app.popups();
  const reference = popup?.type === "purchase-google-play" ? popup.data.purchaseReference : "";
  // The popup has no way out but this.
  server.control.disturb("/complete", { cut: true, times: 2 });
  // The failure doesn't reject here; it replaces the greeting by the popup that offers to try
  // again.
  await app.complete(reference);
  expect(popupTypes()).toEqual(["purchase-continuable"]);
  // The delay keeps the completion running while the shop opens and looks for undelivered
  // payments. The shop must neither offer this one nor deliver it a second time, so the credits
  // rise by 100,000 once.
  server.control.disturb("/complete", { delayMs: 300 });
  await Promise.all([app.complete(reference), app.openShop()]);
  expect(popupTypes()).toEqual(["purchase-success"]);
  expect(credits()).toBe(before + 100_000);
  expect(device.stores.ownedCount()).toBe(0);
});

it("doesn't offer the purchase that is just running when the store's own screen makes the app come back", async () => {
  await app.openShop();
  // Slows the answers about purchases, so that the app comes back while its own purchase is still
  // unfinished.
  server.control.disturb("GET v2/purchases/", { delayMs: 300 });
  const purchase = app.buy();
  // Owned in the store means paid and not yet consumed. That moment is short, hence a look every
  // millisecond instead of the usual interval.
  await vi.waitFor(() => expect(device.stores.ownedCount()).toBe(1), { interval: 1 });
  await Promise.all([purchase, app.comeBack()]);
  server.control.calm();
  await app.openShop();
  expect(app.offered()).toEqual([]);
  expect(popupTypes()).toEqual(["purchase-success"]);
});

it("knows its own purchase though the store has lost the reference, while it runs and after a new start", async () => {
  await app.openShop();
  const purchase = app.buy();
  await vi.waitFor(() => expect(device.stores.ownedCount()).toBe(1), { interval: 1 });
  // From here on the running purchase can't be recognised by what the store says, only by what the
  // app itself knows.
  device.stores.loseReferences();
  await Promise.all([purchase, app.comeBack()]);

  // The second purchase is cut off at the payment, so the next start has to find it without a
  // reference from the store.
  device.closeAt("pay");
  app = await device.start();
  await app.openShop();
  await app.buy();
  device.stores.loseReferences();
  app = await device.start();
  await app.openShop();
  // The template turns the list of offers into text, which is a valid reference only if there is
  // exactly one.
  await app.complete(`${app.offered()}`);
  expect(device.books()).toEqual({ payments: 2, packs: 2, owned: 0 });
  // Had either payment not been matched to its purchase, it would have been reported here as
  // belonging to none.
  expect(server.world.purchases.disputes).toEqual([]);
});

it.each([
  ["a purchase", coinpack.identifier],
  ["what the store gave for its points", "google_play_points_coins"],
])("consumes %s without a word when the store lists it again after the delivery", async (_, productId) => {
  // Two ways to the same starting point: one product delivered, one popup of success, nothing
  // owned.
  if (productId === coinpack.identifier) {
    await app.openShop();
    await app.buy();
  } else {
    device.stores.take(productId, "");
    await app.comeBack();
    const [popup] = app.popups();
    if (popup?.type === "purchase-google-play") await app.complete(popup.data.purchaseReference);
  }
  const before = credits();
  expect(popupTypes()).toEqual(["purchase-success"]);
  device.stores.listAgain();
  await app.comeBack();
  // The one popup is still that of the delivery, so the repeated listing has added none.
  expect([popupTypes(), device.stores.ownedCount()]).toEqual([["purchase-success"], 0]);
  device.stores.listAgain();
  app = await device.start();
  await app.openShop();
  // A new start begins without popups, so here silence is an empty list; unchanged credits show
  // that nothing was delivered twice.
  expect([popupTypes(), device.stores.ownedCount(), credits()]).toEqual([[], 0, before]);
});

it("offers again what the store could not consume, however often it fails, and however the player tries", async () => {
  await app.openShop();
  const before = credits();
  device.stores.disturb("consume", "refused");
  await expect(app.buy()).rejects.toThrow();
  const [reference] = app.offered();
  device.stores.disturb("consume", "refused");
  await app.complete(`${reference}`);
  // Nothing is credited while the store refuses to consume, or the same payment could be delivered
  // once more later.
  expect(credits()).toBe(before);

  app.closePopups();
  // A new tap on the product leads back to the paid purchase: the same reference is offered, not a
  // second one.
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-continuable"]);
  expect(app.offered()).toEqual([reference]);
  await app.complete(`${reference}`);
  expect(credits()).toBe(before + coinpack.credits);
});

it("gives nobody the advice to try again who may have paid, and finds the payment when the store answers", async () => {
  await app.openShop();
  // With its list closed the store can't say whether the player has paid, so the popup must not
  // suggest buying again.
  device.stores.closeList(true);
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-unclear"]);

  device.stores.closeList(false);
  app.closePopups();
  // The tap rejects as a purchase, yet it brings the earlier payment to its delivery: the books
  // show one payment for two attempts.
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-success"]);
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
});

it("says no more that nobody knows, once the server has told that it was paid, though it can't deliver yet", async () => {
  device = createDevice(server, "paymentForm");
  app = await device.start();
  await app.openShop();
  device.disturb("pay", "no answer");
  // Matches requests whose path ends in cancel. As long as the purchase can't be called off for
  // certain, its payment remains open.
  server.control.disturb(/cancel$/, { cut: true, times: 6 });
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-unclear"]);

  app.closePopups();
  server.control.troublePurchases("undeliverable");
  await expect(app.buy()).rejects.toThrow();
  // The server now knows of the money, so the doubt gives way to an offer to complete.
  expect(popupTypes()).toEqual(["purchase-continuable"]);
  await app.complete(`${app.offered()}`);
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
});

it("takes no more money for what the server can't deliver, and offers to complete it", async () => {
  await app.openShop();
  // The trouble outlasts the first attempt, so the second tap meets it as well and must still not
  // lead to another payment.
  server.control.troublePurchases("undeliverable", 3);
  await expect(app.buy()).rejects.toThrow();
  app.closePopups();
  await expect(app.buy()).rejects.toThrow();
  await app.complete(`${app.offered()}`);
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
});

it("offers to complete the purchase when the line goes right after the store has sold it", async () => {
  await app.openShop();
  const purchase = app.buy();
  await vi.waitFor(() => expect(device.stores.ownedCount()).toBe(1), { interval: 1 });
  // Cut only after the sale, and without an end: the offer has to come from what the app knows by
  // itself.
  server.control.disturb("v2/", { cut: true });
  device.stores.disturb("consume", "refused");
  await expect(purchase).rejects.toThrow();
  expect([popupTypes(), app.offered().length]).toEqual([["purchase-continuable"], 1]);
});

it("lets no word on a payment come over the reels, and tells after the game", async () => {
  await app.openShop();
  const before = credits();
  // While a game runs popups are held back, but the credits are not: the app's own balance rises
  // during the game.
  app.playGame(true);
  app.reportTransaction({
    productId: coinpack.identifier,
    transactionIdentifier: "1",
    encReceipt: "receipt",
  });
  // The coins are there at once.
  await vi.waitFor(() => expect(app.credits()).toBe(before + coinpack.credits));
  await app.comeBack();
  expect(popupTypes()).toEqual([]);
  app.playGame(false);
  await app.comeBack();
  await vi.waitFor(() => expect(popupTypes()).toEqual(["purchase-success"]));
});

it("sells the same once more while the money for the last one is on its way, and brings both", async () => {
  device = createDevice(server, "paymentForm");
  app = await device.start();
  await app.openShop();
  // The payment is neither done nor failed. The attempt rejects, but the player is told that it is
  // being processed.
  device.disturb("pay", "takes days");
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-processing-browser"]);
  await app.openShop();
  app.closePopups();
  // The pending purchase must not block this one, nor be taken for it.
  await app.buy();
  app = await device.start();
  // The first payment is still unconfirmed, so the new start has nothing to tell.
  expect(popupTypes()).toEqual([]);
  server.control.confirmPayment(device.player());
  app = await device.start();
  expect(popupTypes()).toEqual(["purchase-success"]);
  expect(device.books()).toEqual({ payments: 2, packs: 2, owned: 0 });
});

it("buys once for two quick taps", async () => {
  await app.openShop();
  const before = credits();
  // The second tap may reject or not; what counts is that one pack is credited.
  await Promise.allSettled([app.buy(), app.buy()]);
  expect(credits()).toBe(before + coinpack.credits);
});

it.each<Disturbance>([
  { cut: true },
  { refusal: { status: 502, info: {} } },
  { refusal: { status: 401, info: { type: "unauthorized" } } },
  { refusal: { status: 403, info: { type: "terms_and_conditions_required" } } },
])("offers to complete what was paid when the server has decided nothing: %o", async (how) => {
  await app.openShop();
  const before = credits();
  // Stays in force until calm is called further down, so the first attempt to complete after the
  // restart fails too.
  server.control.disturb("/complete", how);
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-continuable"]);
  const [reference] = app.offered();
  // As another device of the player knows it.
  localStorage.removeItem("SHOP_INCOMPLETE_PURCHASES");
  // With the local record gone, the purchase can be found again only through what the server knows
  // of the payment.
  server.control.confirmPayment(device.player());
  app = await device.start();
  await app.openShop();
  app.closePopups();
  await app.complete(`${reference}`);
  // A failed completion must leave the offer in place under the same reference.
  expect(app.offered()).toEqual([reference]);
  server.control.calm();
  await app.complete(`${reference}`);
  expect(credits()).toBe(before + coinpack.credits);
});

it.each([
  { productId: coinpack.identifier, outcome: "purchase-success", paid: 1 },
  { productId: "game_4711", outcome: "purchase-continuable", paid: 0 },
])("turns the store's reports of $productId into one $outcome", async ({ productId, outcome, paid }) => {
  await app.openShop();
  const before = credits();
  // Both reports carry the same transaction, as when a store repeats itself, and must count as
  // one.
  for (let times = 0; times < 2; times++)
    app.reportTransaction({ productId, transactionIdentifier: productId, encReceipt: "receipt" });
  await vi.waitFor(() => expect(popupTypes()).toEqual([outcome]));
  expect(credits()).toBe(before + paid * coinpack.credits);
  // A coin pack is credited and leaves 1 - 1 = 0 disputes. The unknown product credits nothing and
  // leaves 1 - 0 = 1, despite two reports.
  expect(server.world.purchases.disputes).toHaveLength(1 - paid);
});
