/*
 * Runs the thunks for games and game features against a real game server that all tests share,
 * with one login. Each test starts from an empty store of its own. After each one the server's
 * disturbances are lifted and the cached answers dropped, so that neither reaches the next test.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { clearApiResponseCache } from "#core/api/response-cache.ts";
import type { RootState } from "#core/store/root-state.ts";
import { startGameServer } from "#server/listen.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { GameFeatureSelectors } from "../game-features/game-features-selectors.ts";
import { GameFeatureThunks } from "../game-features/game-features-thunks.ts";
import { GameListThunks } from "./game-list-thunks.ts";
import { selectGameById, selectGameListEntries, selectGamesEntities } from "./game-state.ts";

let server: Awaited<ReturnType<typeof startGameServer>>;
let store: ReturnType<typeof createAppStore>;

beforeAll(async () => {
  server = await startGameServer();
  // The address is known only once the server listens, and it has to be set before the login, the
  // first request.
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  const login = await ApiClient.loginWithDeviceIdentifier({
    deviceIdentifier: "phone",
    platform: "browser",
    properties: { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true },
    locale: "en",
  });
  ApiClient.setAuthenticationToken(login.authenticationToken);
});
beforeEach(() => {
  store = createAppStore([]);
});
afterEach(() => {
  server.control.calm();
  return clearApiResponseCache();
});
afterAll(() => server.stop());

const idsOf = (select: (state: RootState) => Record<number, unknown>) =>
  Object.keys(select(store.getState())).map(Number);

it("lists the games that are launched, and loads those that the lobby shows first and all of a series", async () => {
  await store.dispatch(GameListThunks.fetchLaunchedGameList());
  const first = Array.from({ length: 20 }, (_, place) => place + 1);
  // The thunk settles with the games in view, while the others may still be on their way. Hence a
  // lower bound here and a wait for the exact list below.
  expect(idsOf(selectGamesEntities).length).toBeGreaterThanOrEqual(12);
  // The ids past 20 are those that come for the sake of their series. Object keys that are
  // integers come in ascending order, so no sorting is needed.
  await vi.waitFor(() => expect(idsOf(selectGamesEntities)).toEqual([...first, 21, 22, 23, 24, 25]));
  expect(idsOf(selectGameListEntries)).toHaveLength(59);

  // 25 of the 59 listed games are there, so this asks for the other 34.
  await store.dispatch(GameListThunks.fetchMissingGames());
  expect(idsOf(selectGamesEntities)).toHaveLength(59);
});

it("loads the others when one game fails, and takes a known game away only on the server's word", async () => {
  const load = (...gameIds: number[]) => store.dispatch(GameListThunks.fetchGamesByIds({ gameIds }));
  server.control.disturb("v2/games/2", { refusal: { status: 404, info: { type: "no_game" } } });
  await load(1, 2, 3);
  // Each game catches its own failure, so the refusal of game 2 leaves 1 and 3 untouched.
  expect(idsOf(selectGamesEntities)).toEqual([1, 3]);
  // No list was fetched into this store, so both values are the fallback for a game without a list
  // entry.
  expect(selectGameById(1)(store.getState())).toMatchObject({ priority: 1, minLevelId: 1 });

  // A cut connection says nothing about the game itself, so game 1 has to stay. Only the 404
  // further down removes it.
  server.control.disturb("v2/games/1", { cut: true });
  await load(1);
  expect(idsOf(selectGamesEntities)).toEqual([1, 3]);
  server.control.calm();
  server.control.disturb("v2/games/1", { refusal: { status: 404, info: { type: "no_game" } } });
  await load(1);
  expect(idsOf(selectGamesEntities)).toEqual([3]);
});

it("knows a game's price once somebody has asked for it", async () => {
  const load = (shouldFetchPrice: boolean) =>
    store.dispatch(GameListThunks.fetchGamesByIds({ gameIds: [18], shouldFetchPrice }));
  const amount = () => selectGameById(18)(store.getState())?.amount;
  await load(false);
  expect(amount()).toBeUndefined();
  await load(true);
  expect(amount()).toBe(7.99);
  // This answer is mapped without a price again. The known 7.99 must be carried over from the
  // store instead of being overwritten.
  await load(false);
  expect(amount()).toBe(7.99);
});

it("fetches the features whose time has come, with their games, until the server switches one off", async () => {
  await store.dispatch(loadAvailabilities());
  await store.dispatch(GameFeatureThunks.fetchGameFeatures());
  const features = GameFeatureSelectors.perGameId(store.getState());
  // Nothing else has loaded games into this store. The map keeps the order of insertion, so its
  // keys are sorted to match the ascending ids.
  expect(idsOf(selectGamesEntities)).toEqual([...features.keys()].sort((one, other) => one - other));
  const [gameId, feature] = [...features][0] ?? expect.unreachable("there are features");

  store.dispatch(GameFeatureThunks.disableGameFeature(feature.id));
  // The offers that the app knows still speak of it when the next one opens.
  await store.dispatch(GameFeatureThunks.fetchGameFeatures());
  expect(GameFeatureSelectors.perGameId(store.getState()).has(gameId)).toBe(false);
});

it("fails as long as the lobby would be empty, and keeps what it shows when a later list or its games fail", async () => {
  const load = () => store.dispatch(GameListThunks.fetchLaunchedGameList());
  // First the list itself fails, then the list comes but its games don't. The status matters for
  // the games: a 404 would count as an answer, not as a failure, and the thunk wouldn't reject.
  for (const requests of ["v2/game_lists", "v2/games/"]) {
    server.control.disturb(requests, { refusal: { status: 500, info: {} } });
    await expect(load()).rejects.toMatchObject({ status: 500 });
    server.control.calm();
  }
  await load();
  await vi.waitFor(() => expect(idsOf(selectGamesEntities)).toHaveLength(25));
  const shown = idsOf(selectGamesEntities);
  for (const requests of ["v2/game_lists", "v2/games/"]) {
    server.control.disturb(requests, { refusal: { status: 500, info: {} } });
    // The same failures no longer reject, because the store has listed games by now.
    await load();
    expect(idsOf(selectGamesEntities)).toEqual(shown);
    server.control.calm();
  }
});
