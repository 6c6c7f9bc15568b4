/** Deals: the hot one, which everybody has, and the special ones, which a voucher opens. */
import type { CoinpackRecord } from "#shop/shop-records.ts";
import { type Customer, growthFor, priceTag } from "./prices.ts";
import { isVoucherUsable } from "./vouchers.ts";

const HOT_DEAL = { id: 101, euros: 4.99, credits: 800_000, extra: 200, dealTickets: 20 };
/** Of a promotion of its own, whatever the shop's theme. */
export const HOT_DEAL_PROMOTION_ID = 1;

export function hotDealFor(customer: Customer): CoinpackRecord {
  const { id, euros, extra, dealTickets } = HOT_DEAL;
  const credits = growthFor(customer) * HOT_DEAL.credits;
  return {
    id,
    identifier: "hot_deal_5",
    credits,
    dealCredits: credits * (1 + extra / 100),
    dealDiscount: extra,
    dealTickets,
    ...priceTag(euros, customer),
  };
}

/** Coins, tickets, or both. */
const SPECIAL_DEALS = [
  { id: 1, euros: 9.99, credits: 2_000_000, extra: 150 },
  { id: 2, euros: 2.99, dealTickets: 25 },
  { id: 3, euros: 14.99, credits: 3_500_000, extra: 100, dealTickets: 40 },
];

export function findSpecialDeal(customer: Customer, dealId: number) {
  const deal = SPECIAL_DEALS.find(({ id }) => id === dealId);
  if (!deal) return undefined;
  const { euros, credits = 0, extra = 0, dealTickets } = deal;
  const usual = growthFor(customer) * credits;
  return {
    id: dealId,
    identifier: `special_deal_${dealId}`,
    dealTickets,
    ...priceTag(euros, customer),
    ...(usual && { credits: usual, dealCredits: usual * (1 + extra / 100), dealDiscount: extra }),
  };
}

/** Only who has its voucher can buy it. */
export const isSpecialDealOpen = ({ player }: Customer, dealId: number) =>
  player.vouchers.some(
    (voucher) =>
      voucher.target.id === dealId &&
      voucher.target.type.startsWith("SpecialDeal") &&
      isVoucherUsable(voucher),
  );
