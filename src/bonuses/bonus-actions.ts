import { createAction } from "@reduxjs/toolkit";
import { createBalanceAction } from "#core/data/balance-action.ts";
import type { UserBalances } from "#core/data/player-records.ts";
import type { BonusRecipeRecord } from "#core/data/promotion-records.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import type { BonusRecord, BonusType } from "./bonus-records.ts";

interface Claim {
  bonusId: number;
  bonusType: BonusType;
}

/** It has arrived, or was told once more. */
export const bonusReceive = createAction<{ bonus: BonusRecord; footerType?: PopupFooterType }>(
  "BONUS_RECEIVE",
);
/** Its countdown is over. */
export const bonusReady = createAction<{ bonusId: number }>("BONUS_READY");
/** The server no longer has it for the player: it was claimed elsewhere, or its time is over. */
export const bonusGone = createAction<Claim>("BONUS_GONE");

export const bonusClaimStart = createAction<{ bonusId: number }>("BONUS_CLAIM_START");
export const bonusClaimSuccess = createBalanceAction<
  Claim & {
    /** What the player has now. */
    user: UserBalances;
    footerType?: PopupFooterType;
    shouldShowSuccessFeedback?: boolean;
    bonusRecipeId?: number;
    mysteryId?: number;
  }
>("BONUS_CLAIM_SUCCESS");
export const bonusClaimError = createAction<Claim>("BONUS_CLAIM_ERROR");
export const bonusAlreadyClaimed = createAction<
  Claim & {
    /** Absent when the app doesn't know the bonus. */
    bonus: BonusRecord | undefined;
  }
>("BONUS_ALREADY_CLAIMED");
/** What was claimed elsewhere is in the player's balance all the same. */
export const bonusBalancesReceive = createBalanceAction<{ user: UserBalances }>("BONUS_BALANCES_RECEIVE");
/** The screen of the timed bonus has to wait for the server. */
export const timedBonusLoading = createAction<{ isLoading: boolean }>("TIMED_BONUS_LOADING");

export const bonusRecipeReceive = createAction<{ bonusRecipe: BonusRecipeRecord }>("BONUS_RECIPE_RECEIVE");
export const bonusRecipeArchive = createAction<{ bonusRecipeId: number }>("BONUS_RECIPE_ARCHIVE");
