import { createAction } from "@reduxjs/toolkit";
import type { BonusRecipeRecord } from "#core/data/bonus-records.ts";
import type { UserBalances } from "#core/data/player-records.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import type { BonusRecord, BonusType } from "./bonus-records.ts";

export const bonusReceive = createAction<{ bonus: BonusRecord; footerType?: PopupFooterType }>(
  "BONUS_RECEIVE",
);
export const bonusClaimSuccess = createAction<{
  bonusId: number;
  bonusType: BonusType;
  user: UserBalances;
  footerType?: PopupFooterType;
  shouldShowSuccessFeedback?: boolean;
  bonusRecipeId?: number;
  mysteryId?: number;
}>("BONUS_CLAIM_SUCCESS");
export const bonusClaimError = createAction<{ bonusId: number; bonusType: BonusType }>("BONUS_CLAIM_ERROR");
export const bonusAlreadyClaimed = createAction<{
  bonusId: number;
  bonusType: BonusType;
  /** Absent when the app doesn't know the bonus. */
  bonus: BonusRecord | undefined;
}>("BONUS_ALREADY_CLAIMED");

export const bonusRecipeReceive = createAction<{ bonusRecipe: BonusRecipeRecord }>("BONUS_RECIPE_RECEIVE");
export const bonusRecipeArchive = createAction<{ bonusRecipeId: number }>("BONUS_RECIPE_ARCHIVE");
