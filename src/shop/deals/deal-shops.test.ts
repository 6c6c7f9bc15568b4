/*
 * Buys deals from beginning to end against a server made for tests: hot deals, VIP upgrades and
 * special deals from voucher codes. One house is opened for the whole file, so the tests share its
 * server, store and player. They check the popups that are open afterwards, the deals left in the
 * store, and the player's level on the server.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { openHouse } from "#game/session/house-fixture.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { VipThunks } from "#vip/vip-thunks.ts";
import { developmentStore } from "../providers/development-store.ts";
import { selectShopHotDealCoinpack } from "../shop-state.ts";
import { SpecialDealShop } from "../variants/special-deal-shop-thunks.ts";
import { VoucherCodes } from "../vouchers/voucher-codes-thunks.ts";
import { DealShops } from "./deal-shops-thunks.ts";
import { activeSpecialDeal } from "./special-deal-selectors.ts";
import { selectVipUpgradeCoinpack } from "./vip-upgrade-selectors.ts";

vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));
// Whatever asks for a store gets the development store, so purchases don't depend on the platform.
vi.mock("../providers/choose-store.ts", () => ({ selectStore: () => developmentStore }));

const { server, store, open } = await openHouse();
const { dispatch, getState } = store;
server.world.bonuses.comeByThemselves = false;
const [player] = server.world.players.all();

// The player is shared, so codes redeemed in one test would still be known in the next.
beforeEach(() => player?.redeemedCodes.clear());

it.each([
  undefined,
  "INSTANT_DEAL",
  "ARCADE_ROOM_TICKET_DEAL",
  "HIGHROLLER_BUNDLE_TICKET_DEAL",
  "TIMED_BONUS_DEAL_FRIENDS",
  "TIMED_BONUS_DEAL_TIME",
] as const)("sells the hot deal on the occasion %s, and closes no other", async (shopType) => {
  // Several popups are asked for, so that a hot deal of another occasion is open besides the one
  // that is bought from.
  dispatch(UiActions.showPopup("shop-hot-deal"));
  dispatch(UiActions.showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }));
  dispatch(UiActions.showPopup("shop-hot-deal", shopType && { shopType }));
  const before = open().length;
  await dispatch(DealShops.initialize(shopType ?? "HOT_DEAL"));
  const deal = selectShopHotDealCoinpack(getState());
  expect(deal && (await dispatch(DealShops.purchase(shopType ?? "HOT_DEAL", deal)))).toBeUndefined();
  // One less than all that was open before: the purchase closes its own popup and leaves the other
  // hot deals.
  expect(open().filter((type) => type === "shop-hot-deal")).toHaveLength(before - 1);
  expect(open()).toContain("purchase-success");
});

it("takes the player to the next VIP level with the smallest coin pack that can", async () => {
  await dispatch(VipThunks.fetchLevels());
  // Sets the player back on the server, not in the store, which is why each turn below begins with
  // fetchStatus.
  Object.assign(player?.vip ?? {}, { points: 0 });
  Object.assign(player?.user ?? {}, { vipLevelKey: "none" });
  // The level to be reached and the VIP points of the pack: from 0 points a pack with 20 leads to
  // bronze, then one with 100 to silver.
  for (const next of [
    ["bronze", 20],
    ["silver", 100],
  ]) {
    await dispatch(VipThunks.fetchStatus());
    await dispatch(DealShops.initialize("VIP_UPGRADE"));
    const coinpack = selectVipUpgradeCoinpack(getState());
    if (coinpack) await dispatch(DealShops.purchase("VIP_UPGRADE", coinpack));
    expect([player?.user.vipLevelKey, coinpack?.vipPoints]).toEqual(next);
  }
});

it("sells a special deal once, and says so when it is over", async () => {
  await dispatch(VoucherCodes.createUserVoucherFromCode("BOTH"));
  const deal = activeSpecialDeal(getState());
  if (!deal) throw new Error("There is no deal");
  dispatch(UiActions.hidePopup("special-deal", { specialDeal: deal }));
  await dispatch(SpecialDealShop.purchase(deal));
  expect(open()).toContain("purchase-success");
  expect(activeSpecialDeal(getState())).toBeUndefined();
  // The store offers the deal no more, but the constant still holds it, and so the test can try to
  // buy it twice.
  await dispatch(SpecialDealShop.purchase(deal));
  expect(open()).toContain("deal-not-available");
});

it("offers a deal no more that was gone when the player wanted it", async () => {
  await dispatch(VoucherCodes.createUserVoucherFromCode("TICKETS"));
  const deal = activeSpecialDeal(getState());
  if (!deal) throw new Error("There is no deal");
  // Uses the vouchers up on the server alone, so the store still has the deal when the purchase
  // begins.
  for (const voucher of player?.vouchers ?? []) voucher.state = "USED";
  await dispatch(SpecialDealShop.purchase(deal));
  // Waits, as the deal may leave the store only after the purchase has returned.
  await vi.waitFor(() => expect(activeSpecialDeal(getState())).toBeUndefined());
});
