/** What the shops sell, and at which prices. */
import type { CoinpackRecord } from "#core/data/shop-records.ts";
import type { PurchasableType } from "#shop/purchase/purchase-records.ts";
import { type CatalogueGame, catalogue } from "./game-catalogue.ts";
import type { Player } from "./players.ts";

const CURRENCY = "EUR";

/** What the player gets for the price. */
export interface Good {
  id: number;
  /** The product's id in the store. */
  identifier: string;
  amount: number;
  currency: string;
  vipPoints: number;
  credits?: number;
  tickets?: number;
  gameId?: number;
}

const vipPointsFor = (amount: number) => Math.round(10 * amount);

/** From the greatest to the smallest, as the shop shows them. */
export const coinpacks: readonly CoinpackRecord[] = [
  { amount: 99.99, credits: 40_000_000 },
  { amount: 49.99, credits: 16_000_000 },
  { amount: 19.99, credits: 5_000_000 },
  { amount: 9.99, credits: 2_000_000 },
  { amount: 4.99, credits: 800_000 },
  { amount: 1.99, credits: 250_000 },
].map(({ amount, credits }, index) => ({
  id: index + 1,
  identifier: `coinpack_${Math.ceil(amount)}`,
  ...{ amount, credits, currency: CURRENCY, vipPoints: vipPointsFor(amount) },
}));

/** Nothing for a game that isn't sold. */
export const priceOf = ({ id, price }: CatalogueGame) =>
  price
    ? { identifier: `game_${id}`, amount: price, currency: CURRENCY, vipPoints: vipPointsFor(price) }
    : undefined;

const findGame = (gameId: number): Good | undefined => {
  const game = catalogue.find(({ id }) => id === gameId);
  const price = game && priceOf(game);
  return price && { ...price, id: gameId, gameId };
};

const finders: { readonly [Type in PurchasableType]?: (player: Player, id: number) => Good | undefined } = {
  coinpack: (_, coinpackId) => coinpacks.find(({ id }) => id === coinpackId),
  game: (_, gameId) => findGame(gameId),
};

/** Nothing for what this player can't buy now. */
export const findGood = (player: Player, type: PurchasableType, id: number) => finders[type]?.(player, id);

/** What players of one store get for the points that they have gathered there. */
const pointsGood: Good = {
  id: 1,
  identifier: "google_play_points_coins",
  ...{ amount: 0, currency: CURRENCY, vipPoints: 0, credits: 100_000 },
};

export const findPointsGood = (identifier: string) =>
  identifier === pointsGood.identifier ? pointsGood : undefined;
