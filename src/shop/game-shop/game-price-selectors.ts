import type { Price } from "#core/i18n/text-builders.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { GameRecord } from "#lobby/state/game-records.ts";
import { activeGameDiscounts } from "./game-discount-selectors.ts";

export interface GamePrice {
  price: Price;
  /** What makes it cheaper than usual. */
  discountId?: number;
  /** What comes with it, as far as the server tells. */
  vipPoints: number | undefined;
}

/** The lowest first: that is what the player pays. The game's own price comes last. */
export function getSortedPricesForPurchasableGame(
  state: RootState,
  { id, identifier, vipPoints }: Pick<GameRecord, "id" | "identifier" | "vipPoints">,
): GamePrice[] {
  const prices = state.get("shop").get("prices");
  const regular = prices.get(identifier ?? "");
  const reduced = activeGameDiscounts(state)
    .filter(({ gameId }) => gameId === id)
    .flatMap((discount): GamePrice[] => {
      const price = prices.get(discount.identifier);
      const isCheaper = price && (!regular || price.amount < regular.amount);
      return isCheaper ? [{ price, discountId: discount.id, vipPoints: discount.vipPoints }] : [];
    })
    .sort((one, other) => one.price.amount - other.price.amount);
  return regular ? [...reduced, { price: regular, vipPoints: vipPoints ?? 0 }] : reduced;
}
