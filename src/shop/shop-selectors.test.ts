/*
 * Runs the shop's selectors on a real store that is filled by dispatching the receive actions, so
 * reducers and selectors are tested together. One test follows coin packs before and after their
 * prices come; the other looks products up without any prices.
 */
import { expect, it } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { shopCoinpacksReceive, shopPiggyBankReceive, shopPricesReceive } from "./shop-actions.ts";
import { coinpack } from "./shop-fixture.ts";
import { ShopSelectors } from "./shop-selectors.ts";

const euros = (amount: number) => ({ amount, currency: "EUR" });

it("sells only what has a price in the store, ranked by what the player gets", () => {
  const store = createAppStore([]);
  const coinpacks = [
    coinpack("big", { credits: 900 }),
    coinpack("unpriced", { credits: 1 }),
    coinpack("deal", { credits: 100, dealCredits: 500 }),
    coinpack("no deal", { credits: 500, dealCredits: 0 }),
    coinpack("small", { credits: 200 }),
  ];
  store.dispatch(shopCoinpacksReceive({ coinpacks }));
  // Without prices no pack is valid, and the search over an empty list gives `undefined`.
  expect(ShopSelectors.highestCoinpackPrice(store.getState())).toBeUndefined();

  const prices = {
    big: euros(9),
    deal: euros(5),
    "no deal": { amount: 9, currency: "USD" },
    small: euros(2),
  };
  store.dispatch(shopPricesReceive({ prices }));
  const state = store.getState();
  const { validCoinpacks, coinpackOrderIndices, lowestCoinpackPrice, highestCoinpackPrice } = ShopSelectors;
  expect(validCoinpacks(state).map(({ identifier }) => identifier)).toEqual([
    "big",
    "deal",
    "no deal",
    "small",
  ]);
  // Ranked by 200, 500, 500 and 900 credits. A `dealCredits` of 0 falls back to `credits`, which
  // makes "no deal" equal to "deal"; the sort is stable, so they keep their listed order.
  expect([...coinpackOrderIndices(state).keys()]).toEqual(["small", "deal", "no deal", "big"]);
  // "big" and "no deal" both cost 9. Only a strictly higher amount replaces the best so far, so
  // the first one stays; currencies aren't compared.
  expect([lowestCoinpackPrice(state), highestCoinpackPrice(state)]).toEqual([euros(2), euros(9)]);
});

it("finds every product by its name in the store, also without a price", () => {
  const store = createAppStore([]);
  const piggyBank = {
    id: 3,
    identifier: "piggy",
    amount: 4,
    currency: "EUR",
    vipPoints: 1,
    savedCredits: 1,
    maxCredits: 2,
    enabled: true,
  };
  store.dispatch(shopCoinpacksReceive({ coinpacks: [coinpack("unpriced")] }));
  store.dispatch(shopPiggyBankReceive({ piggyBank }));
  expect([...ShopSelectors.productsByIdentifier(store.getState()).keys()]).toEqual(["unpriced", "piggy"]);
});
