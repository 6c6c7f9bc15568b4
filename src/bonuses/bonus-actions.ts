import { createAction } from "@reduxjs/toolkit";
import type { BonusRecipeRecord } from "#core/data/bonus-records.ts";
import type { UserBalances } from "#core/data/player-records.ts";
import type { BonusRecord, BonusType } from "./bonus-records.ts";

export const bonusReceive = createAction<{ bonus: BonusRecord; footerType?: string }>("BONUS_RECEIVE");
export const bonusClaimSuccess = createAction<{
  bonusId: number;
  bonusType: BonusType;
  user: UserBalances;
  footerType?: string;
  shouldShowSuccessFeedback?: boolean;
  bonusRecipeId?: number;
  mysteryId?: number;
}>("BONUS_CLAIM_SUCCESS");

export const bonusRecipeReceive = createAction<{ bonusRecipe: BonusRecipeRecord }>("BONUS_RECIPE_RECEIVE");
export const bonusRecipeArchive = createAction<{ bonusRecipeId: number }>("BONUS_RECIPE_ARCHIVE");
