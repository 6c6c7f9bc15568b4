/** Things for sale, for tests and the gallery. */
import type { CoinpackRecord } from "#core/data/shop-records.ts";

export const coinpack = (identifier: string, more: Partial<CoinpackRecord> = {}): CoinpackRecord => ({
  ...{ id: 1, identifier, credits: 1000, vipPoints: 10, amount: 1.99, currency: "EUR" },
  ...more,
});
