/** What the shops can sell, as their screens and a purchase need it. */
import { createSelector } from "@reduxjs/toolkit";
import type { Price } from "#core/i18n/text-builders.ts";
import type { RootState } from "#core/store/root-state.ts";
import { activeSpecialDeal } from "./deals/special-deal-selectors.ts";
import type { Product } from "./purchase/purchase-records.ts";
import type { CoinpackRecord } from "./shop-records.ts";

const selectCoinpacks = (state: RootState) => state.get("shop").get("coinpacks");
const selectPrices = (state: RootState) => state.get("shop").get("prices");

/** In the server's order. What the store has no price for is neither shown nor sold. */
const validCoinpacks = createSelector([selectCoinpacks, selectPrices], (coinpacks, prices) =>
  coinpacks.filter(({ identifier }) => prices.has(identifier)).toArray(),
);

/** What the player gets: a deal's credits take the place of the usual ones. */
export const getCoinpackCredits = ({ credits, dealCredits }: CoinpackRecord) => dealCredits || credits;

/** The place of each coin pack, from the smallest, whatever the order in which they are listed. */
const coinpackOrderIndices = createSelector(
  [validCoinpacks],
  (coinpacks): ReadonlyMap<string, number> =>
    new Map(
      [...coinpacks]
        .sort((one, other) => getCoinpackCredits(one) - getCoinpackCredits(other))
        .map(({ identifier }, index) => [identifier, index]),
    ),
);

/** Of several equal ones, the first. */
const findCoinpackPrice = (isBetter: (price: Price, than: Price) => boolean) =>
  createSelector([validCoinpacks, selectPrices], (coinpacks, prices) =>
    coinpacks
      .flatMap(({ identifier }) => prices.get(identifier) ?? [])
      .reduce<Price | undefined>((best, price) => (!best || isBetter(price, best) ? price : best), undefined),
  );

/** By the product's id in the store, which is all that the store tells of a payment. */
const productsByIdentifier = createSelector(
  [
    selectCoinpacks,
    (state: RootState) => state.get("shop").get("piggyBank"),
    (state: RootState) => state.get("shop").get("hotDeal"),
    activeSpecialDeal,
  ],
  (coinpacks, piggyBank, hotDeal, specialDeal): ReadonlyMap<string, Product> =>
    new Map(
      [...coinpacks, piggyBank, hotDeal?.coinpack, specialDeal].flatMap((product) =>
        product ? [[product.identifier, product]] : [],
      ),
    ),
);

export const ShopSelectors = {
  validCoinpacks,
  coinpackOrderIndices,
  lowestCoinpackPrice: findCoinpackPrice((price, than) => price.amount < than.amount),
  highestCoinpackPrice: findCoinpackPrice((price, than) => price.amount > than.amount),
  productsByIdentifier,
};
