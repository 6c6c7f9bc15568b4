/** A player in the lobby of a game server, with games on the device; for tests. */
import { afterAll, afterEach, beforeEach, vi } from "vitest";
import { fetchProfiles } from "#accounts/connect/profiles-thunks.ts";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiClient } from "#core/api/api-client.ts";
import { fetchSettings } from "#core/settings/settings-thunks.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import { localGameInstallSuccess } from "#device/local-games/local-game-actions.ts";
import { GameWrapper } from "#game/bridge/game-wrapper.ts";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { GAME_LAST_BET } from "#game/bridge/last-bet.ts";
import { GameFeatureThunks } from "#lobby/game-features/game-features-thunks.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { overlayTypesAsList, popupTypesAsList } from "#overlays/ui-selectors.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { fetchLevel } from "#profile/level-thunks.ts";
import { mapApiCurrentUser } from "#profile/player-records.ts";
import { startGameServer } from "#server/listen.ts";
import { loadAvailabilities } from "#shop/availabilities/availabilities-thunks.ts";
import { fetchUserHighrollerData } from "#vip/highroller/highroller-data-thunks.ts";
import type { GameMode, GameStart } from "./game-session-records.ts";
import { GAME_LAST_ENTERED, GAME_TIME_OF_LAST_ACTION } from "./game-session-store.ts";
import { GameSessionThunks } from "./game-session-thunks.ts";

const DEVICE = "phone";
/**
 * Values that a game session leaves in LocalStore. Resetting the store doesn't touch them, so they
 * are removed by key before each test.
 */
const STORED = [GAME_LAST_BET, GAME_LAST_ENTERED, GAME_TIME_OF_LAST_ACTION];

/**
 * Registers its own hooks, so it has to be awaited while the test file is being collected, not
 * inside a test. The login and the fetches run once, and the tests share their result.
 */
export async function openHouse() {
  const server = await startGameServer();
  vi.stubEnv("VITE_SERVER_ADDRESS", server.address);
  // A bare EventTarget can take listeners and pass on events, but has nothing else of a browser's
  // window.
  vi.stubGlobal("window", new EventTarget());
  const { store, changeState } = createFreeStore((state) => state);
  const { dispatch, getState } = store;

  const login = await ApiClient.loginWithDeviceIdentifier({
    deviceIdentifier: DEVICE,
    platform: "browser",
    properties: { model: "Q1", osVersion: "14", appVersion: "1.0.0", supportsWebgl: true },
    locale: "en",
  });
  // The player has collected the welcome.
  for (const user of [login.user, server.world.players.onDevice(DEVICE)?.user]) {
    // The user exists twice, in the login's answer and in the server's world. Both get the same
    // credits, or the store and the server would disagree about what the player can bet.
    if (user) user.credits = 50_000;
  }
  // Token and device are set before the fetches below, which ask for this player's data.
  ApiClient.setAuthenticationToken(login.authenticationToken);
  ApiClient.setDeviceIdentifier(DEVICE);
  dispatch(currentUserReceive(mapApiCurrentUser(login)));
  await dispatch(fetchSettings());
  // These run side by side; the game features are fetched after all of them have finished.
  await Promise.all([
    dispatch(fetchLevel()),
    dispatch(GameListThunks.fetchLaunchedGameList()),
    dispatch(GameListThunks.refreshGameBlacklistings()),
    dispatch(loadAvailabilities()),
    dispatch(fetchProfiles()),
    dispatch(fetchUserHighrollerData()),
  ]);
  await dispatch(GameFeatureThunks.fetchGameFeatures());
  // Marks four games as installed without a download. Version ids follow from the game, so game 13
  // gets 1013 and the folder "game-13".
  for (const gameId of [2, 3, 4, 13]) {
    const version = { folderName: `game-${gameId}`, gameVersionId: 1000 + gameId };
    dispatch(localGameInstallSuccess({ gameId, version }));
  }
  dispatch(BootupSlice.actions.complete());
  // The state is immutable, so keeping this reference is enough to come back to it; no copy is
  // needed.
  const atHome = getState();

  // Puts mocks, stored values and state back to the finished login. Mocks are restored first,
  // since doing it after the spy on doStop would undo that spy at once.
  beforeEach(() => {
    vi.restoreAllMocks();
    for (const key of STORED) LocalStore.removeKey(key);
    changeState(() => atHome);
    // A game has nothing to say to its server here, so it closes at once.
    vi.spyOn(GameWrapper, "doStop").mockImplementation(() => gameWrapperEvents.emit("GAME_CLOSE"));
  });
  afterEach(() => server.control.calm());
  // One server serves the whole test file, so it stops after the last test and not between tests.
  afterAll(() => server.stop());

  const startOf = (gameId: number, gameMode: GameMode = "default"): GameStart => ({
    gameId,
    gameMode,
    gameStartOrigin: "lobby",
    position: 3,
  });
  return {
    server,
    store,
    changeState,
    /** The player's session, as the server has it. */
    gameSession() {
      // Looked up anew at each call, so a test sees the session of this moment and not one from
      // before. A missing player or session throws, which fails the test here instead of at a
      // later read of undefined.
      const player = server.world.players.onDevice(DEVICE);
      const session = player && server.world.gameSessions.of(player);
      if (!session) throw new Error("The server has granted no session");
      return session;
    },
    startOf,
    enter: (gameId: number, gameMode?: GameMode) =>
      dispatch(GameSessionThunks.enter(startOf(gameId, gameMode))),
    /** What lies over the page, or waits for its turn. */
    open: () => [...overlayTypesAsList(getState()), ...popupTypesAsList(getState())],
  };
}
