import { createSelector } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import { type ActiveSpecialDeal, type SpecialDealRecord, VoucherState } from "../shop-records.ts";
import { VoucherSelectors } from "../vouchers/voucher-selectors.ts";
import { selectSpecialDealsById } from "./special-deal-state.ts";

/** The deals that the player's vouchers open; the one that ends first comes first. */
export const openSpecialDeals = createSelector(
  [VoucherSelectors.selectSpecialDealVouchers, selectSpecialDealsById],
  (vouchers, deals): ActiveSpecialDeal[] =>
    vouchers
      .flatMap(({ id, expiresAt, state, target }) => {
        const deal = deals.get(target.id);
        const wasVoucherSeen = state !== VoucherState.ASSIGNED;
        return deal ? [{ ...deal, expiresAt, voucherId: id, wasVoucherSeen }] : [];
      })
      .sort((one, other) => one.expiresAt - other.expiresAt),
);

/** Where there is room for one. */
export const activeSpecialDeal = (state: RootState) => openSpecialDeals(state)[0];

const getSpecialDealType = ({ credits, dealTickets }: SpecialDealRecord) => {
  if (!credits) return "special-deal-tickets";
  return dealTickets ? "special-deal-dual" : "special-deal-coins";
};

export const SpecialDealHelpers = {
  getCountdownKey: ({ id }: { id: number }): CountdownName => `SPECIAL_DEAL_${id}`,
  getSpecialDealType,
};

/** The deal that the player is offered where there is room for one. */
export const getDealType = (deal?: SpecialDealRecord) => (deal ? getSpecialDealType(deal) : "hot-deal");
