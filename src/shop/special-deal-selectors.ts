/*
 * Joins the player's special deal vouchers with the deals they point to, picks the one to offer
 * and names its kind by what it contains. The joined result is memoized: it stays the same object
 * until the vouchers or the deals change.
 */
import { createSelector } from "@reduxjs/toolkit";
import { type ActiveSpecialDeal, type SpecialDealRecord, VoucherState } from "#core/data/shop-records.ts";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import { selectSpecialDealsById } from "./special-deal-state.ts";
import { VoucherSelectors } from "./voucher-selectors.ts";

/** Of several deals, the one that ends first. */
export const activeSpecialDeal = createSelector(
  [VoucherSelectors.selectSpecialDealVouchers, selectSpecialDealsById],
  (vouchers, deals): ActiveSpecialDeal | undefined =>
    vouchers
      .flatMap(({ id, expiresAt, state, target }) => {
        // A voucher whose deal isn't known yields an empty list and drops out. If none is left,
        // the result is undefined.
        const deal = deals.get(target.id);
        const wasVoucherSeen = state !== VoucherState.ASSIGNED;
        return deal ? [{ ...deal, expiresAt, voucherId: id, wasVoucherSeen }] : [];
      })
      .sort((one, other) => one.expiresAt - other.expiresAt)[0],
);

const getSpecialDealType = ({ credits, dealTickets }: SpecialDealRecord) => {
  // 100 credits with 5 tickets is dual, 100 credits without tickets is coins.
  if (!credits) return "special-deal-tickets";
  return dealTickets ? "special-deal-dual" : "special-deal-coins";
};

export const SpecialDealHelpers = {
  getCountdownKey: ({ id }: { id: number }): CountdownName => `SPECIAL_DEAL_${id}`,
  getSpecialDealType,
};

/** The deal that the player is offered where there is room for one. */
export const getDealType = (deal?: SpecialDealRecord) => (deal ? getSpecialDealType(deal) : "hot-deal");
