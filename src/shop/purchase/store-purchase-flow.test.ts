/*
 * Buys a coin pack through the whole purchase flow against a game server started for this file,
 * and compares the player's credits before and after. The server runs once for all tests, while
 * each test gets a new app store and a fresh login. The login's token goes into the shared
 * ApiClient before the shop is initialized, and the shop must be READY before the purchase.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { ApiClient } from "#core/api/api-client.ts";
import { mapApiCurrentUser } from "#core/data/player-records.ts";
import { createAppStore } from "#core/store/store.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { coinpacks } from "#server/goods.ts";
import { startGameServer } from "#server/listen.ts";
import { selectShopStatus } from "../shop-state.ts";
import { StorePurchaseFlow } from "./store-purchase-flow.ts";

let server: Awaited<ReturnType<typeof startGameServer>>;
beforeAll(async () => {
  server = await startGameServer();
  // The last check is exact, so no other coins may come in while the test runs.
  server.world.bonuses.comeByThemselves = false;
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
});
afterAll(() => server.stop());

let store: ReturnType<typeof createAppStore>;
beforeEach(async () => {
  store = createAppStore([]);
  const login = { deviceIdentifier: "phone", platform: "android", properties: {}, locale: "en" };
  const answer = await ApiClient.loginWithDeviceIdentifier(login as never);
  ApiClient.setAuthenticationToken(answer.authenticationToken);
  store.dispatch(currentUserReceive(mapApiCurrentUser(answer)));
});

it("sells a coin pack", async () => {
  const before = selectCurrentUser(store.getState()).credits;
  const fetchProducts = () => async () => coinpacks;
  await store.dispatch(StorePurchaseFlow.initialize(fetchProducts, { shopType: "COINPACKS" }));
  expect(selectShopStatus(store.getState(), "COINPACKS")).toBe("READY");
  const [product] = coinpacks;
  if (!product) throw new Error();
  await store.dispatch(StorePurchaseFlow.purchase({ product, origin: "shop-coinpack" }));
  // With 1000 credits before and a pack of 500, exactly 1500 must be there.
  expect(selectCurrentUser(store.getState()).credits).toBe(before + product.credits);
});
