import { createAction, isAnyOf } from "@reduxjs/toolkit";
import { createBalanceAction } from "#core/state/balance-action.ts";
import type { PopupFooterType } from "#overlays/ui-records.ts";
import type { UserBalances } from "#profile/player-records.ts";
import type { BonusNotice, BonusRecord } from "./bonus-records.ts";
import type { BonusRecipeRecord } from "./promotion-records.ts";

/** It has arrived, or was told once more. */
export const bonusReceive = createAction<{ bonus: BonusRecord; footerType?: PopupFooterType }>(
  "BONUS_RECEIVE",
);
/** Its countdown is over. */
export const bonusReady = createAction<{ bonusId: number }>("BONUS_READY");

export const bonusClaimStart = createAction<{ bonusId: number }>("BONUS_CLAIM_START");
/** Without an answer nobody knows whether the bonus was paid. */
export const bonusClaimError = createAction<
  BonusNotice & {
    /** The server itself doesn't pay it. The player has it only if the server lists it again. */
    isRefused?: boolean;
  }
>("BONUS_CLAIM_ERROR");

/** The server has paid it now. */
export const bonusClaimSuccess = createBalanceAction<
  BonusNotice & {
    /** What the player has now. */
    user: UserBalances;
    footerType?: PopupFooterType;
    shouldShowSuccessFeedback?: boolean;
  }
>("BONUS_CLAIM_SUCCESS");
/** The player has tried to claim it, and has had it before. */
export const bonusAlreadyClaimed = createAction<
  BonusNotice & {
    /** Absent when the app doesn't know the bonus. */
    bonus: BonusRecord | undefined;
  }
>("BONUS_ALREADY_CLAIMED");
/** The server no longer lists it: it was claimed elsewhere, or here while the line was lost, or its time is over. */
export const bonusGone = createAction<BonusNotice>("BONUS_GONE");

/** A bonus is the player's, however the app has heard of it: the state changes in the same way. */
export const BONUS_ENDS = [bonusClaimSuccess, bonusAlreadyClaimed, bonusGone] as const;
export const endsBonus = isAnyOf(...BONUS_ENDS);

/** What was claimed elsewhere is in the player's balance all the same. */
export const bonusBalancesReceive = createBalanceAction<{ user: UserBalances }>("BONUS_BALANCES_RECEIVE");
/** The screen of the timed bonus has to wait for the server. */
export const timedBonusLoading = createAction<{ isLoading: boolean }>("TIMED_BONUS_LOADING");

export const bonusRecipeReceive = createAction<{ bonusRecipe: BonusRecipeRecord }>("BONUS_RECIPE_RECEIVE");
export const bonusRecipeArchive = createAction<{ bonusRecipeId: number }>("BONUS_RECIPE_ARCHIVE");
