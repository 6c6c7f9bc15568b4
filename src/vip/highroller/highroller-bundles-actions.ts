import { createBalanceAction } from "#core/data/balance-action.ts";
import type { UserBalances } from "#core/data/player-records.ts";

export const bundlePurchased = createBalanceAction<{ user: UserBalances }>(
  "highrollerBundles/bundlePurchased",
);
