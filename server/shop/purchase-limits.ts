/** How much a player may spend in a month: the player's own limit, or the highest that there can be. */
import type { purchaseLimitsApi } from "#accounts/settings/purchase-limits-api.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";

/**
 * Keeps a player's monthly limit between a fixed minimum and a maximum that depends on the
 * player's profiles. The routes show, check and store the limit, and holdToLimit compares a price
 * with what is left of it, summed anew from the completed purchases.
 */
const LOWEST = 5;
const HIGHEST = { default_unregistered: 100, support: 1000 };

function highestFor({ profiles, user }: Player) {
  const type = profiles.some((profile) => profile.type === "email") ? "support" : "default_unregistered";
  return { amount: HIGHEST[type], currency: user.currency ?? "EUR", type };
}

/**
 * Compares the "YYYY-MM" at the start of ISO dates, so a month begins and ends in UTC.
 */
const sameMonth = (one: string, other: Date) => one.startsWith(other.toISOString().slice(0, 7));

/** Refuses what would take a player beyond the own limit. */
export function holdToLimit({ world, player }: Call, price: { amount: number; currency: string }) {
  const limit = player.purchaseLimit;
  // Also leaves here when the player has set no limit.
  if (limit?.currency !== price.currency) return;
  const spent = world.purchases
    .of(player, "completed")
    .filter(
      ({ record }) => record.currency === limit.currency && sameMonth(`${record.createdAt}`, new Date()),
    )
    .reduce((sum, { record }) => sum + Number(record.amount), 0);
  // With a limit of 50 and 45 spent, 5 is left, so 9.99 is refused and 4.99 passes.
  const leftToSpend = Math.max(0, limit.amount - spent);
  if (price.amount > leftToSpend) refuse(422, "above_limit", { leftToSpend, limit });
}

export const purchaseLimitOperations: Operations = {
  "GET v2/purchase_limit": ({
    player,
  }): AnswerOf<typeof purchaseLimitsApi.fetchCurrentSupportOrSelfImposedPurchaseLimit> => ({
    limit: player.purchaseLimit ?? highestFor(player),
  }),

  "PUT v2/purchase_limit"({ player, body }): AnswerOf<typeof purchaseLimitsApi.setSelfImposedPurchaseLimit> {
    const highest = highestFor(player);
    const limit = { amount: Number(body.amount), currency: `${body.currency}`, type: "self_imposed" };
    if (limit.currency !== highest.currency) {
      refuse(422, "currency_mismatch", { currentCurrency: highest.currency });
    }
    if (limit.amount > highest.amount) refuse(422, "above_default_or_support_limit", { limit: highest });
    // Written as a negation so that NaN, from an amount that is no number, is refused too.
    if (!(limit.amount >= LOWEST)) refuse(422, "below_minimum");
    // With checkOnly the app learns whether a limit would do, and nothing is stored.
    if (!body.checkOnly) player.purchaseLimit = limit;
    return { limit };
  },
};
