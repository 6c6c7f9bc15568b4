import { createAction } from "@reduxjs/toolkit";
import type { UserBalances } from "#core/data/player-records.ts";

export const bundlePurchased = createAction<{ user: UserBalances }>("highrollerBundles/bundlePurchased");
