/*
 * Plays a payment through the bank against one server that both cases share, then opens the app
 * again with the same address. The first start must tell the result, the second nothing.
 */
import { expect, it } from "vitest";
import { createDevice, startServer } from "../purchase/device-fixture.ts";

const server = await startServer();

it.each([
  { answer: "authorised", told: ["vip-level-up", "purchase-success"], state: "completed" },
  { answer: "cancelled", told: ["purchase-processing-browser"], state: "cancelled" },
] as const)(
  "tells once of a payment that was $answer at the bank, however often its address is opened",
  async (each) => {
    const device = createDevice(server, "bank");
    const leavingApp = await device.start();
    await leavingApp.openShop();
    await leavingApp.buy();
    device.answerBank(each.answer);
    const app = await device.start();
    expect(app.popups().map(({ type }) => type)).toEqual(each.told);
    expect(server.world.purchases.of(device.player(), each.state)).toHaveLength(1);
    app.closePopups();

    const appFromHistory = await device.start();
    expect(appFromHistory.popups()).toEqual([]);
    // Nor in a browser that has forgotten everything but the player.
    localStorage.removeItem("PAYMENT_RESULTS_TOLD");
    // Without the stored list only the server's answer can keep the app silent. A delivered
    // purchase does so, while a cancelled one is told again.
    const otherApp = await device.start();
    expect(otherApp.popups().map(({ type }) => type)).toEqual(each.answer === "cancelled" ? each.told : []);
  },
);
