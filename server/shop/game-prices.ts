/** Games that players can buy: those that no level opens, and the others for whoever doesn't want to wait. */
import { UNLOCKABLE_GAME_LEVEL_THRESHOLD } from "#core/constants.ts";
import { AvailabilityTarget, type GameDiscountRecord } from "#shop/shop-records.ts";
import { type CatalogueGame, catalogue } from "../lobby/game-catalogue.ts";
import { refuse } from "../operation.ts";
import { createTurns } from "../turns.ts";
import type { Good } from "./goods.ts";
import { type Customer, priceTag } from "./prices.ts";

const SALE_HOURS = 8;
const SALE = 0.5;

/** The longer the way to its level, the dearer. */
function eurosOf({ price, minLevelId }: CatalogueGame) {
  if (price || minLevelId === 1) return price;
  return minLevelId < 30 ? 2.99 : 4.99;
}

/** Nothing for a game that is open to everybody. */
export function priceOf(game: CatalogueGame, customer: Customer) {
  const euros = eurosOf(game);
  return euros ? { identifier: `game_${game.id}`, ...priceTag(euros, customer) } : undefined;
}

/** In turn a game that only money opens, and one that most players still have before them. */
const salesInTurn = [0, 1, 2].flatMap((place) => {
  const forSale = catalogue.filter(({ minLevelId }) => minLevelId === UNLOCKABLE_GAME_LEVEL_THRESHOLD);
  const locked = catalogue.filter(({ minLevelId }) => minLevelId > 1 && minLevelId < 30);
  return [forSale[place], locked[place]].flatMap((game) => game ?? []);
});

export function createGameSales(comeByThemselves: () => boolean) {
  const turns = createTurns({
    offers: salesInTurn,
    hours: SALE_HOURS,
    targetType: AvailabilityTarget.GAME_DISCOUNT,
    firstAvailabilityId: 4_000_000,
    comeByThemselves,
  });
  return {
    ...turns,
    startSale: (gameId: number, seconds = 3600) =>
      turns.start(catalogue.find(({ id }) => id === gameId) ?? refuse(404), seconds),
  };
}

export function findDiscount(
  customer: Customer,
  discountId: number,
): (GameDiscountRecord & Good) | undefined {
  const sale = customer.world.gameSales.currentFor(customer.player).find(({ id }) => id === discountId);
  const euros = sale && eurosOf(sale.offer);
  if (!euros) return undefined;
  const gameId = sale.offer.id;
  return { id: discountId, gameId, identifier: `game_${gameId}_sale`, ...priceTag(SALE * euros, customer) };
}
