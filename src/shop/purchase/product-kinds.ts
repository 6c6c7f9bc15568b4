/** How the game server names what is bought, and what the store's name for a product tells of it. */
import type { RootState } from "#core/store/root-state.ts";
import { selectGamesEntities } from "#lobby/state/game-state.ts";
import {
  type Product,
  PURCHASE_ORIGINS,
  type PurchasableType,
  type PurchaseOrigin,
} from "./purchase-records.ts";

const PIGGY_BANK = /^piggy_bank/;
const SPECIAL_DEAL = /^special_deal/;
/** Given for the points that a player has gathered at the store. */
const GOOGLE_PLAY_POINTS = /^google_play_points/;

export function getPurchasableType(
  origin: PurchaseOrigin,
  hasGameDiscount: boolean,
  identifier: string,
): PurchasableType {
  if (origin === "shop-game" && hasGameDiscount) return "game_discount";
  const type = PURCHASE_ORIGINS[origin];
  if (type !== "coinpack") return type;
  // The store doesn't tell where a payment was begun.
  if (PIGGY_BANK.test(identifier)) return "piggy_bank";
  return SPECIAL_DEAL.test(identifier) ? "special_deal" : type;
}

export const getDisplayedCredits = ({ credits, dealCredits, savedCredits }: Product) =>
  dealCredits || credits || savedCredits || undefined;

export const isGooglePlayPurchase = (identifier: string) => GOOGLE_PLAY_POINTS.test(identifier);

/** A game's own product, or that of a discount on it. */
export const isIdentifierGameProduct = (state: RootState, identifier: string) =>
  Object.values(selectGamesEntities(state)).some((game) => game?.identifier === identifier) ||
  state
    .get("shop")
    .get("games")
    .gameDiscounts.some((discount) => discount.identifier === identifier);
