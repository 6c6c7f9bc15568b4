/*
 * Keeps the player's vouchers and the time at which they were last judged. Vouchers enter or are
 * replaced as the server sends them, leave when an error is reported for them, and become USED
 * when their offer is finished, started or claimed. Used ones stay in the map, so that selectors
 * can tell that an offer was taken.
 */
import { createReducer } from "@reduxjs/toolkit";
import { endsBonus } from "#bonuses/bonus-actions.ts";
import { inAppSurveyFinished } from "#bonuses/surveys/in-app-survey-actions.ts";
import { slotToursCurrentFetchReceive } from "#competitions/slot-tours/slot-tours-actions.ts";
import type { RootState } from "#core/store/root-state.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "../shop-records.ts";
import { userVoucherReceive, voucherCreateError, vouchersUpdateTime } from "./voucher-actions.ts";

/** The player's vouchers, each of which opens one offer. */
export interface VouchersState {
  /**
   * By the voucher's own id, not by the id of its target: several vouchers may open the same
   * offer.
   */
  entities: Map<number, UserVoucherRecord>;
  /** Milliseconds on the server's clock. */
  updatedAt: number;
}

/**
 * With 0 as the time, any voucher with a positive expiresAt counts as not yet expired.
 */
const initialState: VouchersState = { entities: new Map(), updatedAt: 0 };

export const selectVouchersById = (state: RootState) => state.get("vouchers").entities;

export const vouchersReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(userVoucherReceive, (state, { payload }) => {
      state.entities.set(payload.voucher.id, payload.voucher);
    })
    .addCase(voucherCreateError, (state, { payload }) => {
      state.entities.delete(payload.userVoucherId);
    })
    .addCase(vouchersUpdateTime, (state, { payload }) => {
      state.updatedAt = payload.updatedAt;
    })
    .addCase(inAppSurveyFinished, (state, { payload }) => {
      // A survey's voucher remains usable while REDEEMED, so that the player can continue; only
      // USED ends that.
      const voucher = state.entities.get(payload.voucherId);
      if (voucher) voucher.state = VoucherState.USED;
    })
    .addCase(slotToursCurrentFetchReceive, (state, { payload }) => {
      markUsed(state, payload.slotTour.slotTourId, (type) => type === VoucherTarget.SLOT_TOUR);
    })
    .addMatcher(endsBonus, (state, { payload }) => {
      // The recipe's id goes first when both are given. A bonus with neither uses up no voucher.
      const { bonusRecipeId, mysteryId } = payload;
      if (bonusRecipeId !== undefined) {
        markUsed(state, bonusRecipeId, mayMean(VoucherTarget.BONUS_RECIPE));
      } else if (mysteryId !== undefined) {
        markUsed(state, mysteryId, mayMean(VoucherTarget.MYSTERY));
      }
    });
});

/**
 * Marks every match, not just the first. The number isn't enough, as a mystery 7 and a slot tour 7
 * are different offers.
 */
function markUsed(state: VouchersState, targetId: number, isOfferType: (type: string) => boolean) {
  for (const voucher of state.entities.values()) {
    const { target } = voucher;
    if (target.id === targetId && isOfferType(target.type)) voucher.state = VoucherState.USED;
  }
}

/**
 * Typed as plain strings, so that includes() takes a type that VoucherTarget doesn't know.
 */
const knownTargets: string[] = Object.values(VoucherTarget);

/** A newer server may have another name for an offer; but a deal of the same number is another offer. */
const mayMean = (target: VoucherTarget) => (type: string) => type === target || !knownTargets.includes(type);
