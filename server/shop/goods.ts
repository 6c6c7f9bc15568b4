/** What the shops sell: the coin packs, and everything else by the kind of purchase. */
import type { PurchasableType } from "#shop/purchase/purchase-records.ts";
import type { shopApi } from "#shop/shop-api.ts";
import type { CoinpackRecord } from "#shop/shop-records.ts";
import { catalogue } from "../lobby/game-catalogue.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import { findSpecialDeal, HOT_DEAL_PROMOTION_ID, hotDealFor, isSpecialDealOpen } from "./deals.ts";
import { findDiscount, priceOf } from "./game-prices.ts";
import { isFullEnough, piggyBankFor } from "./piggy-bank.ts";
import { type Customer, customerOf, growthFor, priceTag } from "./prices.ts";

/** What the player gets for the price. */
export interface Good {
  id: number;
  /** The product's id in the store. */
  identifier: string;
  /**
   * In whole units of the currency, such as 4.99, not in cents.
   */
  amount: number;
  currency: string;
  /**
   * Reckoned from the price in euros, so they are the same in whatever currency the player pays.
   */
  vipPoints: number;
  credits?: number;
  tickets?: number;
  gameId?: number;
  /** The player gets a new one. */
  piggyBankId?: number;
}

/** For a newcomer, from the greatest to the smallest, as the shop shows them. */
export const coinpacks: readonly CoinpackRecord[] = [
  { euros: 99.99, credits: 40_000_000 },
  { euros: 49.99, credits: 16_000_000 },
  { euros: 34.99, credits: 10_000_000 },
  { euros: 19.99, credits: 5_000_000 },
  { euros: 9.99, credits: 2_000_000 },
  { euros: 4.99, credits: 800_000 },
  { euros: 1.99, credits: 250_000 },
].map(({ euros, credits }, index) => ({
  id: index + 1,
  identifier: `coinpack_${Math.ceil(euros)}`,
  credits,
  ...priceTag(euros, { currency: "EUR" }),
}));

/** The greater the pack, the more a promotion adds: in percent, and in tickets. */
const EXTRAS = [
  { percent: 100, tickets: 60 },
  { percent: 80, tickets: 30 },
  { percent: 70, tickets: 20 },
  { percent: 60, tickets: 12 },
  { percent: 50, tickets: 6 },
  { percent: 40, tickets: 3 },
  { percent: 0, tickets: 0 },
];

/**
 * Turns the newcomer's packs into this customer's: more credits with the level, the price in their
 * currency, and the extras of the promotion that runs now.
 */
function coinpacksFor(customer: Customer): CoinpackRecord[] {
  // Only the first current promotion counts.
  const promotion = customer.world.shopPromotions.currentFor(customer.player)[0]?.offer.type;
  return coinpacks.map((coinpack, index) => {
    const credits = growthFor(customer) * coinpack.credits;
    // Matched by position, so EXTRAS must keep the order of the packs. A pack without a row gets
    // no extra.
    const { percent = 0, tickets = 0 } = EXTRAS[index] ?? {};
    // The listed amount is in euros and is converted here: 4.99 becomes 5.99 in USD, as 5.489 is
    // rounded up to 6 less a cent.
    const price = priceTag(coinpack.amount, customer);
    // The order matters: the price must come after the pack to replace its euro amounts, and the
    // promotion last to double the VIP points. For a newcomer, "credits" makes 8,000,000 of the
    // 5,000,000 pack at 60 percent. The smallest pack has 0 percent, so it gets no deal fields at
    // all.
    return {
      ...coinpack,
      credits,
      ...price,
      ...(promotion === "credits" &&
        percent && { dealCredits: credits * (1 + percent / 100), dealDiscount: percent }),
      ...(promotion === "tickets" && { dealTickets: tickets }),
      ...(promotion === "vip_points" && { vipPoints: 2 * price.vipPoints }),
    };
  });
}

/**
 * What a finder gives: a good that may still carry the shop's deal fields beside the usual
 * credits.
 */
type Offer = Omit<Good, "credits"> &
  Partial<Pick<CoinpackRecord, "credits" | "dealCredits" | "dealTickets" | "dealDiscount">>;

/**
 * Settles what is really handed over: the deal's credits take the place of the usual ones and
 * aren't added to them. A newcomer's hot deal gives 2,400,000 credits, not 800,000 more, and 20
 * tickets.
 */
const toGood = ({ dealCredits, dealTickets, dealDiscount: _, ...offer }: Offer): Good => ({
  ...offer,
  credits: dealCredits || offer.credits,
  tickets: dealTickets ?? 0,
});

type Find = (customer: Customer, id: number) => Offer | undefined;

/**
 * The mapped type demands a finder for each kind of purchase, so a new kind doesn't compile until
 * it has one here.
 */
const finders: { readonly [Type in PurchasableType]: Find } = {
  // The packs have the ids 1 to 7 and the hot deal 101. They share one range, so a new pack must
  // not take 101.
  coinpack: (customer, coinpackId) =>
    [...coinpacksFor(customer), hotDealFor(customer)].find(({ id }) => id === coinpackId),
  game(customer, gameId) {
    const game = catalogue.find(({ id }) => id === gameId);
    const price = game && priceOf(game, customer);
    return price && { ...price, id: gameId, gameId };
  },
  game_discount: findDiscount,
  // The voucher is checked here and not in findSpecialDeal, which the route below also uses to
  // show a deal.
  special_deal: (customer, dealId) =>
    isSpecialDealOpen(customer, dealId) ? findSpecialDeal(customer, dealId) : undefined,
  piggy_bank(customer, piggyBankId) {
    const { savedCredits, ...piggyBank } = piggyBankFor(customer);
    // An id from an earlier piggy bank finds nothing, so a bank can't be bought again under its
    // old id.
    if (piggyBank.id !== piggyBankId) return undefined;
    const { identifier, amount, currency, vipPoints, requiredMinimumFillPercentage } = piggyBank;
    // Unlike the other finders, this one gives a reason: for a newcomer the bank must hold 200,000
    // of its 2,000,000 credits.
    if (!isFullEnough({ savedCredits, ...piggyBank })) {
      refuse(422, "spin_cost_too_high", { fillPercentageNeeded: requiredMinimumFillPercentage ?? 0 });
    }
    return {
      id: piggyBankId,
      piggyBankId,
      identifier,
      amount,
      currency,
      vipPoints,
      credits: savedCredits,
    };
  },
};

/** Nothing for what this customer can't buy now. */
export function findGood(customer: Customer, type: PurchasableType, id: number) {
  const offer = finders[type](customer, id);
  return offer && toGood(offer);
}

/** What players of one store get for the points that they have gathered there. */
const pointsGood: Good = {
  id: 1,
  identifier: "google_play_points_coins",
  amount: 0,
  currency: "EUR",
  vipPoints: 0,
  credits: 100_000,
};

/**
 * Found by the store's product id rather than by kind and number, so it stays out of the finders.
 */
export const findPointsGood = (identifier: string) =>
  identifier === pointsGood.identifier ? pointsGood : undefined;

/**
 * These routes show offers as they are before toGood, with usual and deal credits side by side.
 */
export const goodsOperations: Operations = {
  "GET v2/coinpacks": (call): AnswerOf<typeof shopApi.fetchCoinpacks> => ({
    coinpacks: coinpacksFor(customerOf(call)),
  }),

  "GET v2/hot_deal": (call): AnswerOf<typeof shopApi.fetchHotDeal> => ({
    coinpack: hotDealFor(customerOf(call)),
    shopPromotion: { id: HOT_DEAL_PROMOTION_ID },
  }),

  "GET v2/piggy_bank": (call): AnswerOf<typeof shopApi.fetchPiggyBank> => ({
    piggyBank: piggyBankFor(customerOf(call)),
  }),

  "GET v2/special_deals/:dealId": (call): AnswerOf<typeof shopApi.fetchSpecialDeal> => ({
    specialDeal: findSpecialDeal(customerOf(call), Number(call.params.dealId)) ?? refuse(404),
  }),

  "GET v2/game_discounts/:discountId": (call): AnswerOf<typeof shopApi.fetchGameDiscounts> => ({
    gameDiscount: findDiscount(customerOf(call), Number(call.params.discountId)) ?? refuse(404),
  }),
};
