/** Boosts of single games, each for some hours. */
import { type ApiAvailability, AvailabilityTarget } from "#core/data/shop-records.ts";
import type { lobbyApi } from "#lobby/state/lobby-api.ts";
import type { shopApi } from "#shop/shop-api.ts";
import { catalogue } from "./game-catalogue.ts";
import { pictureUrls } from "./games.ts";
import { type AnswerOf, type Operations, refuse } from "./operation.ts";

const HOUR_MS = 3_600_000;

/**
 * Games without a boost give an empty list and so drop out. The feature's id follows from the
 * game's: Ghosts of Room Nine is game 13, its feature 513. Since ids follow places, moving a game
 * changes both.
 */
export const boosts = catalogue.flatMap(({ id, boost }) =>
  boost ? [{ id: 500 + id, gameId: id, ...boost }] : [],
);

function availabilityOf({ id, hours }: (typeof boosts)[number]): ApiAvailability {
  const duration = hours * HOUR_MS;
  // Time is cut into equal stretches counted from the Unix epoch, so nothing has to be stored, and
  // all requests within one stretch get the same times. Robot Picnic's hour, asked for at 14:25
  // UTC, runs from 14:00 to 15:00; then the next one begins without a gap.
  const startingAt = Math.floor(Date.now() / duration) * duration;
  return {
    id,
    startingAt: new Date(startingAt).toISOString(),
    endingAt: new Date(startingAt + duration).toISOString(),
    targetId: id,
    targetType: AvailabilityTarget.GAME_FEATURE,
    targetUpdatedAt: new Date(startingAt).toISOString(),
  };
}

export const gameFeatureOperations: Operations = {
  "GET v2/availabilities": ({ world }): AnswerOf<typeof shopApi.fetchAvailabilities> => ({
    availabilities: [
      ...boosts.map(availabilityOf),
      ...world.promotions.availabilities(),
      ...world.shopPromotions.availabilities(),
      ...world.gameSales.availabilities(),
      ...world.dealsForAll.availabilities(),
    ],
  }),

  "GET v2/game_features/:featureId": ({ params, origin }): AnswerOf<typeof lobbyApi.fetchGameFeature> => {
    // An id that isn't a number becomes NaN, which equals no id, and is refused like an unknown
    // one.
    const boost = boosts.find(({ id }) => id === Number(params.featureId)) ?? refuse(404);
    // The hours only serve the running times above. What remains is spread over the defaults, so
    // it must come after them: Robot Picnic keeps its xpFactor of 1.5 instead of 1.
    const { hours: _, ...feature } = boost;
    return {
      gameFeature: {
        state: "active",
        xpFactor: 1,
        maxbetFactor: 1,
        priority: boost.gameId,
        bringToFront: false,
        useBigTile: false,
        withSkyscraper: false,
        ...feature,
        ...pictureUrls("image", `${origin}/pictures/games/${boost.gameId}/slide`),
      },
    };
  },
};
