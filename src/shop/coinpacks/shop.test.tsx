// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, expect, it, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { bonusReady, bonusReceive } from "#bonuses/bonus-actions.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { ApiError } from "#core/api/request.ts";
import { shouldShowShopTimedBonusNotification } from "#overlays/ui-selectors.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { coinpack } from "../shop-fixture.ts";
import { ShopPromotionSlice } from "../shop-promotion-state.ts";
import type { CoinpackRecord } from "../shop-records.ts";
import Shop from "./shop.tsx";
import { ShopTimedBonus } from "./shop-timed-bonus.tsx";

// Code that pauses through this module goes on at once.
vi.mock("#core/time/wait.ts", () => ({ wait: async () => {} }));

// Takes away what a test has put on the page, so that the next one doesn't find it there.
afterEach(() => document.body.replaceChildren());

const BILLION = 1_000_000_000;

/** What the server sells, by turns; a missing answer is a failure. */
async function openShop(...answers: (CoinpackRecord[] | undefined)[]) {
  vi.spyOn(ApiClient, "fetchConfirmedPurchases").mockResolvedValue({ purchases: [] });
  // Each fetch takes the next answer off the list. If that is undefined, or none is left, the
  // ApiError brings the shop into its error state.
  vi.spyOn(ApiClient, "fetchCoinpacks").mockImplementation(async () => {
    const coinpacks = answers.shift();
    if (!coinpacks) throw new ApiError("", 500);
    return { coinpacks };
  });
  const { store } = createFreeStore((state) => state);
  const { page } = show(
    <Provider store={store}>
      <Shop overlayType="shop" isInEnterTransition={false} />
    </Provider>,
  );
  // Either outcome brings such a button: that of a pack, or the one in the error box. Buttons with
  // "round" in their class are passed over, so that they don't end the wait.
  await act(() => vi.waitFor(() => expect(page.querySelector("button:not([class*=round])")).toBeTruthy()));
  // A function, so that each call reads the page as it is by then.
  const rows = () =>
    [...page.querySelectorAll("[class*=coin-pack-row]")].map((row) => ({
      picture: /coin-pack-(\d)/.exec(row.innerHTML)?.[1],
      amounts: [...row.querySelectorAll("[class*=amounts] > *")].map((amount) => amount.textContent),
      price: row.querySelector("button")?.textContent,
    }));
  return { store, page, rows };
}

// Pictures go by the rank of the credits, rows by the order received: 900, 500 and a billion give
// 2, 1 and 3. In the second case the numbers stop at 4, which the three largest of the six packs
// share.
it.each([
  {
    packs: "in any order",
    sold: [{ credits: 900 }, { credits: 500 }, { credits: BILLION }],
    pictures: ["2", "1", "3"],
  },
  {
    packs: "of long amounts beside tickets",
    sold: [1, 2, 3, 4, 5, BILLION].map((credits) => ({ credits, dealTickets: credits === 1 ? 5 : 0 })),
    pictures: ["1", "2", "3", "4", "4", "4"],
  },
])("shows larger piles for larger packs $packs", async ({ sold, pictures }) => {
  const { rows } = await openShop(sold.map((pack, index) => coinpack(`pack${index}`, pack)));
  expect(rows().map(({ picture }) => picture)).toEqual(pictures);
});

it("shows what a deal adds, and fills the shelves again when the promotion changes", async () => {
  const usual = coinpack("pack", { credits: 1000 });
  // The first answer has the deal, 1500 credits instead of 1000; the second is the same pack
  // without it.
  const { store, page, rows } = await openShop([{ ...usual, dealCredits: 1500, dealDiscount: 50 }], [usual]);
  expect(rows()).toEqual([{ picture: "1", amounts: ["1.000", "1.500"], price: "€ 1,99" }]);
  // The reset leaves the shelves empty, so the shop shows its loader and fetches the second
  // answer.
  act(() => void store.dispatch(ShopPromotionSlice.actions.reset()));
  expect(page.querySelector("[class*=loader]")).toBeTruthy();
  // Each try first lets React finish pending work in an empty act, and then reads the rows.
  await vi.waitFor(async () => {
    await act(async () => {});
    expect(rows()[0]?.amounts).toEqual(["1.000"]);
  });
});

it("can be asked again when it couldn't be loaded", async () => {
  // Keeps the expected failure out of the test's output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  const { page, rows } = await openShop(undefined, [coinpack("pack")]);
  expect(rows()).toEqual([]);
  // This is the button of the error box: a press starts the loading again, which gets the second
  // answer.
  act(() => page.querySelector<HTMLElement>("button:not([class*=round])")?.click());
  await act(() => vi.waitFor(() => expect(rows()).toHaveLength(1)));
});

it("has its gift pointed out when that is ready, also to players who have seen it counting down", () => {
  const { store } = createFreeStore((state) => state);
  const wait = { secondsRemaining: 60, claimableAtDeviceTime: 0 };
  const gift = { id: 7, type: "shop_timed", claimState: "UNCLAIMABLE", credits: 100, ...wait } as const;
  store.dispatch(bonusReceive({ bonus: gift }));
  // Reads the bonus afresh, since ShopTimedBonus knows just the one it is given, and leaves at
  // once.
  const visit = () => {
    const bonus = BonusSelectors.shopTimed(store.getState()) ?? gift;
    show(
      <Provider store={store}>
        <ShopTimedBonus bonus={bonus} />
      </Provider>,
    ).leave();
  };
  // A visit during the countdown must not count as having seen the ready bonus: the notification
  // is due after bonusReady, and goes with the second visit.
  visit();
  store.dispatch(bonusReady({ bonusId: 7 }));
  expect(shouldShowShopTimedBonusNotification(store.getState())).toBe(true);
  visit();
  expect(shouldShowShopTimedBonusNotification(store.getState())).toBe(false);
});
