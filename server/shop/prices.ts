/** Who is buying, what it costs in the currency of their store, and how much they get for it. */
import { type Call, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import type { World } from "../world.ts";

export interface Customer {
  world: World;
  player: Player;
  currency: string;
}

/** For a euro. */
const RATES: Record<string, number> = { EUR: 1, USD: 1.1, GBP: 0.9, RON: 5, TRY: 40 };

/** The app tells the currency once it knows its store. */
export function customerOf({ world, player, query, body }: Call): Customer {
  const currency = `${query.currency ?? body.currency ?? player.user.currency}`;
  if (!RATES[currency]) refuse(422, "currency_not_supported");
  return { world, player, currency };
}

/** Prices end with 99, and bring VIP points for each euro. */
export const priceTag = (euros: number, { currency }: Pick<Customer, "currency">) => ({
  amount: Math.ceil(euros * (RATES[currency] ?? 1)) - 0.01,
  currency,
  vipPoints: Math.round(10 * euros),
});

/** With each of the levels at which the shop grows. */
const GROWTH = [1, 1.5, 2, 3, 5, 8, 12, 20, 30];

/** So many times what a newcomer gets for the same price. */
export function growthFor({ world, player }: { world: Pick<World, "settings">; player: Player }) {
  const boundaries = `${world.settings.application.shopBoundaries}`.split(",").map(Number);
  const shopLevel = boundaries.filter((level) => level <= player.user.levelId).length;
  return GROWTH[Math.min(shopLevel, GROWTH.length - 1)] ?? 1;
}
