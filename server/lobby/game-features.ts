/** Boosts of single games, each for some hours: some come again and again, others are prizes of contests. */
import type { GameFeatureRecord } from "#lobby/game-features/game-feature-records.ts";
import type { lobbyApi } from "#lobby/state/lobby-api.ts";
import type { shopApi } from "#shop/shop-api.ts";
import { type ApiAvailability, AvailabilityTarget } from "#shop/shop-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { catalogue } from "./game-catalogue.ts";
import { grantSession } from "./game-sessions.ts";
import { findGame, pictureUrls } from "./games.ts";

const HOUR_MS = 3_600_000;

/**
 * Start and end are in milliseconds since 1970; they become ISO strings only in the answers.
 */
interface Feature extends Partial<Omit<GameFeatureRecord, "imageUrl">> {
  id: number;
  gameId: number;
  startingAt: number;
  endingAt: number;
}

type Boost = Pick<Feature, "xpFactor" | "maxbetFactor">;

/**
 * Worked out anew at each call, so no timer has to start the next round.
 */
const usualFeatures = () =>
  catalogue.flatMap(({ id: gameId, boost }): Feature[] => {
    if (!boost) return [];
    // Hours are taken out here, so that they do not reach the app with the feature.
    const { hours, ...feature } = boost;
    const duration = hours * HOUR_MS;
    // Rounds down to a whole number of rounds since 1970, so calls within one round agree. With 5
    // hours, or 18,000,000 ms, a clock at 40,000,000 gives a start of 36,000,000 and an end of
    // 54,000,000.
    const startingAt = Math.floor(Date.now() / duration) * duration;
    return [
      { ...feature, id: 500 + gameId, gameId, priority: gameId, startingAt, endingAt: startingAt + duration },
    ];
  });

export function createGameFeatures() {
  // Prizes that are over stay in the list, as new ids are counted from its length.
  const prizes: Feature[] = [];

  return {
    award(gameId: number, boost: Boost, endingAt: number) {
      // The first prize gets 700 and 1000, above the ids from 501 and the priorities from 1 of the
      // usual features.
      const [id, priority] = [700 + prizes.length, 1000 + prizes.length];
      prizes.push({ id, gameId, priority, startingAt: Date.now(), endingAt, ...boost });
    },
    // Newest prizes first, then the usual features: the search in boostOf stops at the first match
    // and relies on this order.
    running: () => [...prizes.filter(({ endingAt }) => endingAt > Date.now()).reverse(), ...usualFeatures()],
    /** Of two features of one game the more important one counts. */
    boostOf(gameId: number): Required<Boost> {
      // Factors of two features are not mixed: a prize with only an xpFactor leaves maxbetFactor
      // at 1, even if the usual boost has one.
      const { xpFactor = 1, maxbetFactor = 1 } =
        this.running().find((feature) => feature.gameId === gameId) ?? {};
      return { xpFactor, maxbetFactor };
    },
  };
}

/**
 * A usual feature keeps its id in each round, so the start serves as the time of its last change.
 */
const availabilityOf = ({ id, startingAt, endingAt }: Feature): ApiAvailability => ({
  id,
  startingAt: new Date(startingAt).toISOString(),
  endingAt: new Date(endingAt).toISOString(),
  targetId: id,
  targetType: AvailabilityTarget.GAME_FEATURE,
  targetUpdatedAt: new Date(startingAt).toISOString(),
});

export const gameFeatureOperations: Operations = {
  "GET v2/availabilities": ({ world, player }): AnswerOf<typeof shopApi.fetchAvailabilities> => ({
    availabilities: [
      ...world.gameFeatures.running().map(availabilityOf),
      ...world.promotions.availabilitiesFor(player),
      ...world.shopPromotions.availabilitiesFor(player),
      ...world.gameSales.availabilitiesFor(player),
      ...world.dealsForAll.availabilitiesFor(player),
    ],
  }),

  "GET v2/game_features/:featureId"(call): AnswerOf<typeof lobbyApi.fetchGameFeature> {
    // The times are left out here, since the availabilities tell them.
    const { startingAt: _, endingAt: __, ...feature } = findFeature(call);
    return {
      gameFeature: {
        state: "active",
        xpFactor: 1,
        maxbetFactor: 1,
        priority: 0,
        bringToFront: false,
        useBigTile: false,
        withSkyscraper: false,
        ...feature,
        ...pictureUrls("image", `${call.origin}/pictures/games/${feature.gameId}/slide`),
      },
    };
  },

  "POST v2/game_features/:featureId/game_session": (call) =>
    findFeature(call).gameId === findGame(call).id ? grantSession(call) : refuse(404),
};

/**
 * Searches only what is running, so a feature that has ended is refused like an unknown one.
 */
const findFeature = ({ world, params }: Call) =>
  world.gameFeatures.running().find(({ id }) => id === Number(params.featureId)) ?? refuse(404);
