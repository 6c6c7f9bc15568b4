/*
 * Drives the lobby's thunks through a real store with the persistence middleware and reads the
 * outcome back with selectors. The tests of favourites need no server, but they check local
 * storage along with the state. The others talk to a game server that is started once for the
 * block, and whose answers they delay, refuse or cut off to see what the lobby makes of it. Most
 * of those must fetch the list of launched games first, because a new store knows none.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import { persistenceMiddleware, restoreStoredState } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { I18n } from "#core/i18n/i18n.ts";
import { settingsReceive } from "#core/settings/settings-actions.ts";
import { settingsFixture } from "#core/settings/settings-fixture.ts";
import { mapApiSettings } from "#core/settings/settings-records.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { startGameServer } from "#server/listen.ts";
import { OpenDialogs } from "#ui-kit/dialogs/dialogs.ts";
import { UI_LOBBY } from "../lobby-storage.ts";
import { GameListThunks } from "./game-list-thunks.ts";
import { GameSearchThunks } from "./game-search-thunks.ts";
import type { FavouriteEntry } from "./lobby-records.ts";
import { LobbySelectors } from "./lobby-selectors.ts";
import { LobbyThunks } from "./lobby-thunks.ts";
import {
  selectUiLobbyAreGamesMissingInFilter,
  selectUiLobbyGameFavourites,
  selectUiLobbyGameSearch,
  selectUiLobbySelectedFilter,
} from "./ui-lobby-state.ts";

let store: ReturnType<typeof createAppStore>;
// Each test gets a store of its own, so flags, filter and favourites start afresh. Local storage
// isn't part of the store and has to be cleared separately.
beforeEach(() => {
  store = createAppStore([persistenceMiddleware]);
});

/**
 * Sends flags and settings in one action, as the store expects them. Game 5 is always mapped to
 * game 105 here, which matters only to the test of retired games.
 */
const setFeatures = (highrollerBundles: boolean, highrollerLevels: boolean) => {
  const highroller = { ...settingsFixture.highroller, legacyHighrollerGameIdMapping: { 5: 105 } };
  const settings = mapApiSettings({ ...settingsFixture, highroller }, "browser");
  store.dispatch(settingsReceive({ settings, featureFlags: { highrollerBundles, highrollerLevels } }));
};

describe("favourites", () => {
  const favourites = () => selectUiLobbyGameFavourites(store.getState());
  // Runs after each test of favourites, so every change to them is also checked for having reached
  // the storage. The comparison has to come before the key is removed, and the removal keeps the
  // list from the next test.
  afterEach(() => {
    expect(LocalStore.getList(UI_LOBBY, [])).toEqual(favourites());
    LocalStore.removeKey(UI_LOBBY);
  });

  // The first call comes before bundles are on, so its level is dropped and the plain 7 is kept.
  // Afterwards the same call adds level 2 as a second favourite, and a missing level is stored as
  // 0.
  it("are games, or with bundles single levels of them", () => {
    store.dispatch(LobbyThunks.addFavourite({ gameId: 7, highrollerLevel: 2 }));
    setFeatures(true, false);
    store.dispatch(LobbyThunks.addFavourite({ gameId: 7, highrollerLevel: 2 }));
    store.dispatch(LobbyThunks.addFavourite({ gameId: 8 }));
    expect(favourites()).toEqual([7, { gameId: 7, highrollerLevel: 2 }, { gameId: 8, highrollerLevel: 0 }]);
  });

  // With bundles a missing level takes away both the plain 7 and its level 0, which mean the same,
  // and leaves level 2. Without them the thunk gathers levels 0 and 2 from the list and removes
  // both, so only game 8 is left.
  it.each<[highrollerBundles: boolean, level: number | undefined, left: FavouriteEntry[]]>([
    [true, 2, [7, { gameId: 7, highrollerLevel: 0 }, 8]],
    [true, undefined, [{ gameId: 7, highrollerLevel: 2 }, 8]],
    [false, 0, [8]],
  ])("go as they came (bundles: %s, level: %s)", (highrollerBundles, highrollerLevel, left) => {
    const levels = [0, 2].map((level) => ({ gameId: 7, highrollerLevel: level }));
    LocalStore.setList(UI_LOBBY, [7, ...levels, 8]);
    store.dispatch(restoreStoredState("afterSettings"));
    setFeatures(highrollerBundles, false);
    store.dispatch(LobbyThunks.removeFavourite({ gameId: 7, highrollerLevel }));
    expect(favourites()).toEqual(left);
  });

  // With levels, 5 becomes 105 and merges with the 105 that is stored already. With bundles it
  // becomes level 3 of 105, which is a different favourite from the plain 105, so both stay. With
  // neither flag the list remains as it was.
  it.each<[highrollerBundles: boolean, highrollerLevels: boolean, restored: FavouriteEntry[]]>([
    [false, true, [105, { gameId: 9, highrollerLevel: 1 }]],
    [true, false, [{ gameId: 105, highrollerLevel: 3 }, { gameId: 9, highrollerLevel: 1 }, 105]],
    [false, false, [5, { gameId: 9, highrollerLevel: 1 }, 105]],
  ])("follow retired games (bundles: %s, levels: %s)", (highrollerBundles, highrollerLevels, restored) => {
    LocalStore.setList(UI_LOBBY, [5, { gameId: 9, highrollerLevel: 1 }, 105]);
    // The flags and the mapping go in before the restoring, as the expected list depends on both.
    setFeatures(highrollerBundles, highrollerLevels);
    store.dispatch(restoreStoredState("afterSettings"));
    expect(favourites()).toEqual(restored);
  });
});

describe("with the game server", () => {
  let server: Awaited<ReturnType<typeof startGameServer>>;
  beforeAll(async () => {
    server = await startGameServer();
    // The address is known only once the server runs, and it must be set before the first request.
    vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
    // The last test compares the text of a message, so the translations have to be loaded.
    await I18n.initialize("en-US", "en-US");
  });
  // The server is shared by the whole block, so what one test disturbs mustn't reach the next.
  afterEach(() => server.control.calm());
  afterAll(() => server.stop());

  const search = () => selectUiLobbyGameSearch(store.getState());

  it("opens only filters that have something to show", async () => {
    // Nothing is known of jackpots yet, so the thunk returns early and the filter stays as it was.
    await store.dispatch(LobbyThunks.changeFilter("jackpot"));
    expect(selectUiLobbySelectedFilter(store.getState())).toBe("all");
    await store.dispatch(GameListThunks.fetchLaunchedGameList());
    await store.dispatch(LobbyThunks.changeFilter("jackpot"));
    expect(selectUiLobbySelectedFilter(store.getState())).toBe("jackpot");
  });

  it("shows the rest of the list as it comes, and doesn't wait for games that the server doesn't have", async () => {
    await store.dispatch(GameListThunks.fetchLaunchedGameList());
    const showRest = () => store.dispatch(LobbyThunks.showFullGameList());
    const areGamesMissing = () => selectUiLobbyAreGamesMissingInFilter("all")(store.getState());
    const count = () => LobbySelectors.lobbyGamesAll(store.getState()).length;
    // The refusal for game 40 says that there is no such game and doesn't count as missing. The
    // connection for game 41 is cut only once, so the first round reports a missing game and the
    // second one fetches it: exactly one card more.
    server.control.disturb("games/40", { refusal: { status: 404, info: { type: "no_game" } } });
    server.control.disturb("games/41", { cut: true, times: 1 });
    await showRest();
    expect(areGamesMissing()).toBe(true);
    const shown = count();
    await showRest();
    expect(areGamesMissing()).toBe(false);
    expect(count()).toBe(shown + 1);
  });

  it("shows the hits of the last search, however late those of the first one come", async () => {
    await store.dispatch(GameListThunks.fetchLaunchedGameList());
    server.control.disturb("search", { delayMs: 100, times: 1 });
    // Not awaited yet, so that both searches are under way together and the first is answered
    // last.
    const first = store.dispatch(GameSearchThunks.searchGames("bakery"));
    await store.dispatch(GameSearchThunks.searchGames("teapot"));
    // Without this wait the check could run before the late answer has had its chance to overwrite
    // the newer hits.
    await first;
    expect(search()).toMatchObject({
      searchTerm: "teapot",
      results: [{ gameId: 2 }],
      isLoadingAssets: false,
    });
  });

  it("takes a search without an answer for none without hits, and for no end of them", async () => {
    await store.dispatch(GameListThunks.fetchLaunchedGameList());
    server.control.disturb("search", { cut: true, times: 1 });
    await store.dispatch(GameSearchThunks.searchGames("teapot"));
    expect(search()).toMatchObject({ totalCount: undefined, page: 0, isLoadingAssets: false });
    await store.dispatch(GameSearchThunks.searchGames("teapot"));
    // A second page that fails must leave the first one alone: hits, total and page number stay,
    // so the page can be asked for again.
    server.control.disturb("search", { cut: true, times: 1 });
    await store.dispatch(GameSearchThunks.searchGames("teapot", 2));
    expect(search()).toMatchObject({ results: [{ gameId: 2 }], totalCount: 1, page: 1 });
  });

  it("asks again for a term that can't be searched for, and says why", async () => {
    // The promise settles only when the dialog is done with, so awaiting it here would block the
    // test.
    const asked = store.dispatch(GameSearchThunks.startGameSearch("moon"));
    OpenDialogs.current()?.confirm("ab");
    // The dialog opens anew after the short term, and not necessarily at once, hence the polling.
    // If no dialog had been open before, `?.` would have skipped the confirmation and this wait
    // would time out.
    await vi.waitFor(() => expect(OpenDialogs.current()?.message).toMatch(/at least 3 characters/));
    expect(OpenDialogs.current()?.defaultText).toBe("moon");
    // Cancelling lets the thunk finish, and no term may be left behind in the state.
    OpenDialogs.current()?.cancel();
    await asked;
    expect(search().searchTerm).toBeUndefined();
  });
});
