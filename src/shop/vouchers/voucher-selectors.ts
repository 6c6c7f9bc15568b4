/** The vouchers that the player can still use, by what they open. */
import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { isOneOf } from "#core/utils/shapes.ts";
import { AvailabilitySelectors } from "../availabilities/availability-selectors.ts";
import { type UserVoucherRecord, VoucherState, VoucherTarget } from "../shop-records.ts";
import { selectVouchersById } from "./vouchers-state.ts";

/** A newer server may have others. */
export const isVoucherTarget = isOneOf(...Object.values(VoucherTarget));

const USABLE_STATES: readonly VoucherState[] = [VoucherState.ASSIGNED, VoucherState.SEEN];

/** At a time in milliseconds on the server's clock. */
export const isVoucherUsable = (voucher: UserVoucherRecord, now: number) =>
  (USABLE_STATES.includes(voucher.state) || isSurveyToContinue(voucher)) && voucher.expiresAt > now;

/** The player has left it before its end. */
const isSurveyToContinue = ({ state, target }: UserVoucherRecord) =>
  state === VoucherState.REDEEMED && target.type === VoucherTarget.IN_APP_SURVEY;

/** Judged at the moment of the last update: a clock would change them all the time. */
const selectUpdatedAt = (state: RootState) => state.get("vouchers").updatedAt;

const usableVouchers = createSelector([selectVouchersById, selectUpdatedAt], (vouchers, now) =>
  [...vouchers.values()].filter((voucher) => isVoucherUsable(voucher, now)),
);

const vouchersFor = (...targets: VoucherTarget[]) =>
  createSelector([usableVouchers], (vouchers) =>
    vouchers.filter(({ target }) => targets.some((type) => type === target.type)),
  );

const byTargetId = (vouchers: readonly UserVoucherRecord[]) =>
  new Map(vouchers.map((voucher) => [voucher.target.id, voucher]));

/** 0 when none is left that could expire. */
const selectSecondsUntilNextVoucherExpiry = createSelector(
  [usableVouchers, selectUpdatedAt],
  (vouchers, now) => {
    const next = Math.min(...vouchers.map(({ expiresAt }) => expiresAt));
    return Number.isFinite(next) ? Math.ceil((next - now) / 1000) : 0;
  },
);

/** What is offered to everybody, and not taken yet: a voucher that was used up doesn't come again. */
const selectAvailabilityIdsWithoutVoucher = createSelector(
  [AvailabilitySelectors.selectActiveVoucherAvailabilitiesById, selectVouchersById],
  (availabilities, vouchers) => {
    const takenIds = new Set([...vouchers.values()].map(({ voucherId }) => voucherId));
    return [...availabilities.keys()].filter((voucherId) => !takenIds.has(voucherId));
  },
);

export const VoucherSelectors = {
  selectAvailabilityIdsWithoutVoucher,
  selectSecondsUntilNextVoucherExpiry,
  selectSpecialDealVouchers: vouchersFor(
    VoucherTarget.SPECIAL_DEAL_COINPACK,
    VoucherTarget.SPECIAL_DEAL_TICKET,
  ),
  selectMysteryVouchers: vouchersFor(VoucherTarget.MYSTERY),
  selectSurveyVouchers: vouchersFor(VoucherTarget.IN_APP_SURVEY),
  selectSlotTourVouchers: createSelector([vouchersFor(VoucherTarget.SLOT_TOUR)], byTargetId),
  selectBonusRecipeVouchersByTargetId: createSelector([vouchersFor(VoucherTarget.BONUS_RECIPE)], byTargetId),
};
