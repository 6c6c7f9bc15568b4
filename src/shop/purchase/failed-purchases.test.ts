/*
 * Drives an app on a simulated device against one test server, and checks what a player sees when
 * a purchase is refused and whether the paid one is still on offer afterwards. Each test gets a
 * new device and a freshly started app from the hook, while the server is shared by the whole run.
 * The refusals are set on the server just before the purchase, so they hit the next attempt. A
 * table typed by the trouble names supplies the cases, so a new kind of trouble doesn't compile
 * without an expected popup.
 */
import { beforeEach, expect, it, vi } from "vitest";
import type { PurchaseTrouble } from "#server/shop/purchases.ts";
import { createDevice, startServer } from "./device-fixture.ts";

const server = await startServer();

let device: ReturnType<typeof createDevice>;
let app: Awaited<ReturnType<typeof device.start>>;
beforeEach(async () => {
  device = createDevice(server, "googlePlay");
  app = await device.start();
  await app.openShop();
});

/**
 * An empty array vanishes in flatMap, so the list holds the other popups in their order and a
 * level-up can't upset an exact comparison.
 */
const popupTypes = () => app.popups().flatMap(({ type }) => (type === "vip-level-up" ? [] : type));

/** What the player is told, and whether the next shop offers to complete what was paid. */
const refusals: Record<PurchaseTrouble, [popup: string, isOffered: boolean]> = {
  "above-limit": ["purchase-exceeds-limit", false],
  "above-limit-of-guests": ["purchase-exceeds-default-unregistered-limit", false],
  "another-in-progress": ["purchase-continuable", false],
  "email-required": ["profile-connect", false],
  "not-redeemable": ["deal-not-available", false],
  "piggy-bank-too-empty": ["piggy-bank-fill-level-purchase-error", false],
  "card-invalid": ["purchase-continuable", false],
  // The phone's store has the money.
  "card-refused": ["purchase-continuable", false],
  "detail-invalid": ["purchase-continuable", false],
  "payment-failed": ["purchase-continuable", false],
  "retry-later": ["purchase-continuable", true],
  // Asked once more, the game server delivers.
  undeliverable: ["purchase-success", false],
};

it.each(Object.entries(refusals) as [PurchaseTrouble, [string, boolean]][])(
  "tells the player of the refusal %s, and never loses a payment",
  async (trouble, [popup, isOffered]) => {
    server.control.troublePurchases(trouble);
    // The attempt rejects for undeliverable too, although its popup then reports success.
    await expect(app.buy()).rejects.toThrow();
    await vi.waitFor(() => expect(popupTypes()).toEqual([popup]));
    // Opening the shop is part of what is retried, since the offer may only appear, or be gone, at
    // a later opening.
    await vi.waitFor(async () => {
      await app.openShop();
      expect(app.offered()).toHaveLength(isOffered ? 1 : 0);
    });
  },
);

it.each([
  ["card-refused", "purchase-card-error"],
  ["detail-invalid", "purchase-invalid-payment-detail-error"],
] as const)("lets a player who pays by card correct what %s means", async (trouble, popup) => {
  // Replaces what the hook has set up; popupTypes reads the variable app, so it follows to the new
  // one.
  device = createDevice(server, "paymentForm");
  app = await device.start();
  await app.openShop();
  server.control.troublePurchases(trouble);
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual([popup]);
});

it("leaves no purchase open when the partners' programme can't take the player", async () => {
  server.control.disturb("POST v2/mirn", { cut: true, times: 2 });
  await expect(app.buy()).rejects.toThrow();
  expect(popupTypes()).toEqual(["purchase-error"]);
  await app.buy();
  // Two attempts and one payment: the failed one ended before any money was taken.
  expect(device.books()).toEqual({ payments: 1, packs: 1, owned: 0 });
  expect(server.world.purchases.of(device.player(), "opened")).toEqual([]);
});
