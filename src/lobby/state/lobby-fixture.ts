/** A lobby with some games in it, for tests. */
import { rootReducer } from "#app/lists/root-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { AvailabilityTarget } from "#shop/shop-records.ts";
import type { GameFeatureRecord } from "../game-features/game-feature-records.ts";
import type { GameRecord } from "./game-records.ts";

/** The lower the id, the further in front. */
export const gameOf = (id: number, details: Partial<GameRecord> = {}): GameRecord => ({
  id,
  status: "active",
  isMission: false,
  title: `Game ${id}`,
  slogan: "",
  minLevelId: 1,
  priority: 1000 - id,
  tags: ["supports_canvas"],
  ...details,
});

/** All games are listed and loaded; the player is at level 10 and has something to bet. */
export const lobbyOf = (games: readonly GameRecord[]): RootState =>
  rootReducer(undefined, { type: "START" })
    .update("game", (game) => ({
      ...game,
      entities: Object.fromEntries(games.map((game) => [game.id, game])),
      listEntries: Object.fromEntries(
        games.map(({ id, ...game }) => [id, { ...game, gameId: id, launchDate: "2024-01-01" }]),
      ),
    }))
    .update("currentUser", (current) => ({
      ...current,
      user: { ...current.user, levelId: 10, credits: 50_000 },
    }));

/** The feature's time is now. */
export const withFeature =
  (feature: Partial<GameFeatureRecord> & { gameId: number }) => (lobby: RootState) => {
    // Game 7 gets feature 107 unless the test names an id, so features of different games don't
    // collide by default.
    const { id = 100 + feature.gameId } = feature;
    // One id serves both records, and `targetId` is what ties the availability to the feature. The
    // far end date keeps the feature from running out whenever the tests run.
    const availability = {
      id,
      targetId: id,
      targetType: AvailabilityTarget.GAME_FEATURE,
      endingAt: "2199-01-01",
    };
    // New maps leave those of the given lobby untouched, so one lobby can serve several tests, and
    // calls can be chained to add more features. A second feature with the same id replaces the
    // first.
    return lobby
      .update("availabilities", ({ entities, ...state }) => ({
        ...state,
        entities: new Map([...entities, [id, availability]]),
      }))
      .update("gameFeatures", ({ entities, ...state }) => ({
        ...state,
        entities: new Map([...entities, [id, { ...plainFeature, ...feature, id }]]),
      }));
  };

/**
 * Defaults that the test's own details override. Being declared below its use does no harm, as it
 * is read only when a lobby is passed in, after the module has loaded.
 */
const plainFeature = {
  state: "active",
  xpFactor: 2,
  maxbetFactor: 1,
  priority: 1,
  bringToFront: false,
  useBigTile: false,
  withSkyscraper: false,
};
