/*
 * Defines the balance action that carries the user's balances for a bundle purchase.
 */
import { createBalanceAction } from "#core/state/balance-action.ts";
import type { UserBalances } from "#profile/player-records.ts";

export const bundlePurchased = createBalanceAction<{ user: UserBalances }>(
  "highrollerBundles/bundlePurchased",
);
