/*
 * Runs the shop thunks against a real game server started for the tests, from the tap on a price
 * to the delivery. The server is shared by all tests, while beforeEach gives each one a new store
 * and a newly logged-in player, so balances and purchases start afresh. Tests steer the server
 * through its control and world, dispatch thunks, and read the outcome from the store or the
 * server. Where a purchase is dispatched without awaiting it, vi.waitFor must see its effect
 * before anything else is checked.
 */
import { afterAll, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectUnlockedGameIds } from "#lobby/state/user-games-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { mapApiCurrentUser } from "#profile/player-records.ts";
import { startGameServer } from "#server/listen.ts";
import type { Player } from "#server/people/players.ts";
import { loadAvailabilities } from "../availabilities/availabilities-thunks.ts";
import { activeSpecialDeal, openSpecialDeals } from "../deals/special-deal-selectors.ts";
import { activeGameDiscounts } from "../game-shop/game-discount-selectors.ts";
import { getSortedPricesForPurchasableGame } from "../game-shop/game-price-selectors.ts";
import { developmentStore } from "../providers/development-store.ts";
import { StorePurchaseFlow } from "../purchase/store-purchase-flow.ts";
import { shopCoinpacksReceive } from "../shop-actions.ts";
import { coinpack } from "../shop-fixture.ts";
import { selectShopPromotion } from "../shop-promotion-state.ts";
import { ShopPromotionActions } from "../shop-promotion-thunks.ts";
import { VoucherTarget } from "../shop-records.ts";
import { UserVouchers } from "../vouchers/user-vouchers-thunks.ts";
import { CoinpacksShop } from "./coinpacks-shop-thunks.ts";
import { GameShop } from "./game-shop-thunks.ts";
import { HotDealShop } from "./hot-deal-shop-thunks.ts";
import { PiggyBankShop } from "./piggy-bank-shop-thunks.ts";
import { SpecialDealShop } from "./special-deal-shop-thunks.ts";

// Vitest hoists this above the imports, so the thunks get a wait that resolves at once and their
// pauses cost no test time.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

let server: Awaited<ReturnType<typeof startGameServer>>;
beforeAll(async () => {
  server = await startGameServer();
  // The tests compare exact balances, which a bonus arriving on its own would shift.
  server.world.bonuses.comeByThemselves = false;
  // The address is known only once the server listens, and it must be set before the login in
  // beforeEach.
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
});
afterAll(() => server.stop());

let app: ReturnType<typeof createAppStore>;
let player: Player;
beforeEach(async () => {
  // The spies sit on shared objects such as ApiClient. Without this, a mocked answer of one test
  // would also be given in the next.
  vi.restoreAllMocks();
  app = createAppStore([]);
  // A fresh device identifier logs in as a new player, so nothing bought in an earlier test counts
  // here.
  const deviceIdentifier = crypto.randomUUID();
  const properties = { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true };
  const login = { deviceIdentifier, platform: "android", properties, locale: "en" } as const;
  const answer = await ApiClient.loginWithDeviceIdentifier(login);
  ApiClient.setAuthenticationToken(answer.authenticationToken);
  // Puts the starting balances into the store, from which gains reads them.
  app.dispatch(currentUserReceive(mapApiCurrentUser(answer)));
  // This is the server's own player object: changing its piggyBank changes what the next request
  // brings.
  player = server.world.players.onDevice(deviceIdentifier) as Player;
});

/**
 * A function, because each dispatch may replace the state; a value kept from before would be
 * stale.
 */
const shop = () => app.getState().get("shop");
const popups = () =>
  selectUi(app.getState())
    .get("popups")
    .map(({ type }) => type)
    .toArray();
const overlays = () =>
  selectUi(app.getState())
    .get("overlays")
    .map(({ type }) => type)
    .toArray();
/**
 * Subtracts the starting balance of 50,000 credits and 5 tickets. A player with 52,000 credits and
 * 5 tickets has gained 2,000 and 0.
 */
const gains = () => {
  const { credits, tickets } = selectCurrentUser(app.getState());
  return { credits: credits - 50_000, tickets: tickets - 5 };
};

it("sells a coin pack, and loads the packs again when they are sold in another way", async () => {
  await app.dispatch(CoinpacksShop.initializeCoinpacksShop());
  const smallest = shop().get("coinpacks").last();
  // If there were no pack, the test would still fail: gains would be 0 and the expected credits
  // undefined.
  if (smallest) app.dispatch(CoinpacksShop.purchaseCoinpack(smallest));
  // The purchase isn't awaited. The emptied list shows that it went through, and only then is the
  // balance read.
  await vi.waitFor(() => expect(shop().get("coinpacks").size).toBe(0));
  expect(gains().credits).toBe(smallest?.credits);

  await app.dispatch(CoinpacksShop.refreshCoinpacks());
  expect(shop().get("coinpacks").last()).toEqual(smallest);
});

it("asks the store for the prices of packs that it doesn't know yet", async () => {
  await app.dispatch(CoinpacksShop.initializeCoinpacksShop());
  // This pack appears only after the shop was set up, so its price can't have been loaded then and
  // must come from the refresh.
  vi.spyOn(ApiClient, "fetchCoinpacks").mockResolvedValue({ coinpacks: [coinpack("new")] });
  await app.dispatch(CoinpacksShop.refreshCoinpacks());
  expect(shop().get("prices").get("new")).toEqual({ amount: 1.99, currency: "EUR" });
});

it("shows the packs anew when one of them isn't sold any more", async () => {
  await app.dispatch(CoinpacksShop.initializeCoinpacksShop());
  // The product name is an ordinary one, but the id 999 belongs to no pack that the server sells.
  const outdated = coinpack("coinpack_2", { id: 999 });
  app.dispatch(shopCoinpacksReceive({ coinpacks: [outdated] }));
  app.dispatch(CoinpacksShop.purchaseCoinpack(outdated));
  // The list held just the outdated pack, so more than one means that it was loaded again.
  await vi.waitFor(() => expect(shop().get("coinpacks").size).toBeGreaterThan(1));
  expect(gains().credits).toBe(0);
});

it("closes a deal that was bought", async () => {
  // The popup has to be open first, or its absence at the end would prove nothing.
  app.dispatch(UiActions.showPopup("shop-hot-deal", { shopType: "INSTANT_DEAL" }));
  await app.dispatch(HotDealShop.initialize("INSTANT_DEAL"));
  const deal = shop().get("hotDeal")?.coinpack;
  if (deal) await app.dispatch(HotDealShop.purchase("INSTANT_DEAL", deal));
  expect(gains()).toEqual({ credits: deal?.dealCredits, tickets: deal?.dealTickets });
  expect(popups()).toContain("purchase-success");
  expect(popups()).not.toContain("shop-hot-deal");
});

it("sells a game for less while it is on sale, and then at its own price", async () => {
  server.control.startGameSale(18);
  // Brings the sale that has just begun on the server into the store, where activeGameDiscounts
  // finds it.
  await app.dispatch(loadAvailabilities());
  await app.dispatch(GameShop.initialize(18));
  const [discount] = activeGameDiscounts(app.getState());
  const game = selectGameById(18)(app.getState()) as GameRecord;
  expect(getSortedPricesForPurchasableGame(app.getState(), game)).toMatchObject([
    { price: { amount: 3.99 }, vipPoints: 40 },
    { price: { amount: 7.99 }, vipPoints: 80 },
  ]);

  // The spy only records; the calls still reach the server.
  const open = vi.spyOn(ApiClient, "openPurchase");
  // The first round buys with the discount's id, the second with -1, which matches no discount and
  // so leads to the game's own price.
  for (const [count, discountId] of [discount?.id, -1].entries()) {
    app.dispatch(GameShop.purchase(18, discountId));
    // The count starts at 0: the first round waits for one completed purchase, the second for two,
    // so the rounds can't overlap.
    await vi.waitFor(() => expect(server.world.purchases.of(player, "completed")).toHaveLength(count + 1));
  }
  // Though bought twice, the game is listed once.
  await vi.waitFor(() => expect(selectUnlockedGameIds(app.getState())).toEqual([18]));
  expect(
    open.mock.calls.map(([{ purchasableType, displayedAmount }]) => [purchasableType, displayedAmount]),
  ).toEqual([
    ["game_discount", 3.99],
    ["game", 7.99],
  ]);
});

// A purchase that is still pending must be settled before another is opened. If the bank pays, the
// first one is completed and one opening is enough. If it refuses, that one is over and a second
// is opened.
it.each([
  { bank: "pays", answer: {}, opened: 1 },
  { bank: "refuses", answer: { refusal: { status: 422, info: { type: "refused" } } }, opened: 2 },
] as const)("sells no game twice, at whichever price, before the bank $bank", async ({ answer, opened }) => {
  server.control.startGameSale(18);
  await app.dispatch(loadAvailabilities());
  await app.dispatch(GameShop.initialize(18));
  const [discount] = activeGameDiscounts(app.getState());
  const open = vi.spyOn(ApiClient, "openPurchase");
  // Until calm is called, each attempt to complete a purchase is answered as pending.
  server.control.disturb(/complete$/, { refusal: { status: 422, info: { type: "pending" } } });
  for (const discountId of [discount?.id, undefined]) {
    app.dispatch(GameShop.purchase(18, discountId));
    await vi.waitFor(() => expect(popups()).toEqual(["purchase-processing-browser"]));
    // Closes the popup, so that the next round waits for a new one and not for this.
    app.dispatch(UiActions.hidePopup("purchase-processing-browser", { type: "pending" }));
  }
  server.control.calm();
  // Limited to one request: in the refused case the pending purchase fails, and the one opened
  // after it can be completed.
  server.control.disturb(/complete$/, { ...answer, times: 1 });
  app.dispatch(GameShop.purchase(18));
  await vi.waitFor(() => expect(popups()).toContain("purchase-success"));
  expect(open).toHaveBeenCalledTimes(opened);
});

it("opens a game that was bought, though the answers to what follows are lost", async () => {
  await app.dispatch(GameShop.initialize(18));
  // Set after the shop is ready, so that the cuts hit the requests that follow the purchase and
  // not the set-up.
  server.control.disturb(/unlocked_games|user_game$/, { cut: true, times: 2 });
  app.dispatch(GameShop.purchase(18));
  await vi.waitFor(() => expect(popups()).toContain("purchase-success"));
  expect(selectUnlockedGameIds(app.getState())).toEqual([18]);
});

it("tells once that a piggy bank is full, and nothing of one that the player has looked into", async () => {
  // Replaces the bank on the server; the id decides whether it counts as one that the player was
  // told about.
  const fill = (id: number) => {
    player.piggyBank = { id, savedCredits: 2_000_000 };
  };
  // One credit below the 2,000,000 of a full bank, so nothing is shown yet.
  player.piggyBank.savedCredits = 1_999_999;
  await app.dispatch(PiggyBankShop.loadPiggyBank());
  expect(overlays()).toEqual([]);
  fill(1);
  await app.dispatch(PiggyBankShop.loadPiggyBank());
  expect(overlays()).toEqual(["piggy-bank-full"]);
  app.dispatch(UiActions.hideOverlay("piggy-bank-full"));
  // Same bank, same id 1: it is still full, but isn't announced again.
  await app.dispatch(PiggyBankShop.loadPiggyBank());
  expect(overlays()).toEqual([]);

  await app.dispatch(PiggyBankShop.initializePiggyBankShop());
  await app.dispatch(PiggyBankShop.purchasePiggyBank());
  expect(gains().credits).toBe(2_000_000);
  expect(shop().get("piggyBank")).toMatchObject({ id: 2, savedCredits: 0 });
  // Bank 2 has not been announced, so only the visit to its shop in the next step can keep the
  // overlay away.
  fill(2);
  await app.dispatch(PiggyBankShop.initializePiggyBankShop());
  await app.dispatch(PiggyBankShop.loadPiggyBank());
  expect(overlays()).toEqual([]);
});

it("never cancels a piggy bank that was paid for, though it stands locked until it is delivered", async () => {
  player.piggyBank.savedCredits = 2_000_000;
  await app.dispatch(PiggyBankShop.initializePiggyBankShop());
  // Has no limit of times, so the purchase ends without an answer to its completion, and the bank
  // stays locked.
  server.control.disturb("/complete", { cut: true });
  await app.dispatch(PiggyBankShop.purchasePiggyBank());
  server.control.calm();
  // Loads the bank again, now with the reference of the purchase that is still open.
  await app.dispatch(PiggyBankShop.initializePiggyBankShop());
  const reference = `${shop().get("piggyBank")?.purchaseReferenceInInitiatedState}`;
  // Must leave the paid purchase alone, or the resumption below would have nothing to deliver.
  await app.dispatch(PiggyBankShop.cancelPiggyBankPurchase(reference));
  await app.dispatch(StorePurchaseFlow.resumeContinuablePurchase(reference));
  expect(gains().credits).toBe(2_000_000);
});

it("sells nothing for which the player gets less than the shop has shown, and shows what there is now", async () => {
  server.control.startShopTheme("golden_autumn", 1);
  await app.dispatch(ShopPromotionActions.fetchShopPromotion());
  await app.dispatch(CoinpacksShop.initializeCoinpacksShop());
  const before = shop().get("coinpacks").first();
  expect(before?.dealCredits).toBeGreaterThan(before?.credits ?? 0);
  // The promotion runs out on the server while the store still shows it, which is the state that
  // this test needs. It may take longer than the default waiting time.
  await vi.waitFor(() => expect(server.world.shopPromotions.currentFor(player)).toEqual([]), 3000);
  // Buys the pack as it was shown, with dealCredits that the server no longer grants.
  if (before) app.dispatch(CoinpacksShop.purchaseCoinpack(before));
  await vi.waitFor(() => expect(popups()).toEqual(["offer-over"]));
  await vi.waitFor(() => expect(shop().get("coinpacks").first()?.dealCredits).toBeUndefined());
  expect(selectShopPromotion(app.getState())).toBeUndefined();
  expect(gains().credits).toBe(0);
  // The purchase was opened before the difference came to light, so it has to be cancelled on the
  // server too.
  await vi.waitFor(() => expect(server.world.purchases.of(player, "cancelled")).toHaveLength(1));
});

/** Gives what it can be bought for. */
async function openSpecialDeal() {
  // The voucher comes first: a deal counts as open only together with the voucher that opened it.
  server.control.giveVoucher(VoucherTarget.SPECIAL_DEAL_TICKET, 2, player);
  await app.dispatch(UserVouchers.fetchUserVouchers());
  await app.dispatch(SpecialDealShop.fetchById(2));
  const prices = { special_deal_2: { amount: 2.99, currency: "EUR" } };
  // This is the answer to every price request until a test sets another.
  return vi.spyOn(developmentStore, "fetchPrices").mockResolvedValue(prices);
}

it("sells a special deal once for two taps, though the store answers the second one late", async () => {
  const fetchPrices = await openSpecialDeal();
  const [deal] = openSpecialDeals(app.getState());
  const prices = await fetchPrices([]);
  // The first request is answered at once. The second is held back until the sale is done, so a
  // second tap that got that far would go on with a deal already sold.
  fetchPrices.mockResolvedValueOnce(prices).mockImplementationOnce(async () => {
    await vi.waitFor(() => expect(popups()).toContain("purchase-success"));
    return prices;
  });
  const buy = async () => deal && app.dispatch(SpecialDealShop.purchase(deal));
  const open = vi.spyOn(ApiClient, "openPurchase");
  // Both taps are dispatched before either has finished.
  await Promise.all([buy(), buy()]);
  // One opening and 25 tickets; a second sale would make it 50.
  expect([open.mock.calls.length, gains().tickets]).toEqual([1, 25]);
});

it("shows a special deal anew in the store's currency before it is sold", async () => {
  const fetchPrices = await openSpecialDeal();
  // Reads the deal anew for each tap and gives the currency in which it was shown before the
  // purchase.
  const buy = async () => {
    const deal = activeSpecialDeal(app.getState());
    if (deal) await app.dispatch(SpecialDealShop.purchase(deal));
    return deal?.currency;
  };
  // The deal was loaded in EUR, and the store now asks USD.
  fetchPrices.mockResolvedValue({ special_deal_2: { amount: 3.99, currency: "USD" } });
  expect(await buy()).toBe("EUR");
  // The first tap sells nothing and only shows the deal again.
  expect([popups(), gains().tickets]).toEqual([["special-deal"], 0]);
  expect(await buy()).toBe("USD");
  expect(gains().tickets).toBe(25);
  expect(activeSpecialDeal(app.getState())).toBeUndefined();
});
