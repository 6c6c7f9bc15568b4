import type { Product, StorePrices } from "#shop/purchase/purchase-records.ts";

/** Of a store that asks what the game server asks. */
export const listedPrices = (products: readonly Product[]): StorePrices =>
  Object.fromEntries(
    products.flatMap(({ identifier, amount, currency }) =>
      amount && currency ? [[identifier, { amount, currency }]] : [],
    ),
  );
