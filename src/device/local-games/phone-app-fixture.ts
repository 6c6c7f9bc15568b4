/** The app on a phone that keeps games, for tests. */
import { persistenceMiddleware } from "#app/lists/stored-values.ts";
import { createAppStore } from "#app/store/store.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { GameListSlice } from "#lobby/state/game-state.ts";
import { GameVersionsSlice } from "#lobby/state/game-versions-state.ts";
import { gameOf } from "#lobby/state/lobby-fixture.ts";
import { currentUserCreditUpdate } from "#profile/current-user-actions.ts";
import { initializeLocalGames } from "./initialize-local-games-thunks.ts";
import { wireLocalGames } from "./local-games-wiring.ts";

/** The lobby offers games 1 to 3, each in the build of ten times its id, to a player who has something to bet. */
export async function startApp() {
  const store = createAppStore([persistenceMiddleware]);
  wireLocalGames(store.dispatch);
  store.dispatch(currentUserCreditUpdate({ credits: 50_000 }));
  const games = [1, 2, 3].map((id) => gameOf(id, { minLevelId: 0 }));
  const launchedGameListEntries = games.map(({ id, ...game }) => ({ ...game, gameId: id, launchDate: "" }));
  store.dispatch(GameListSlice.actions.launchedGameListReceive({ gameListId: 1, launchedGameListEntries }));
  for (const game of games) {
    store.dispatch(GameListSlice.actions.gameReceive({ game }));
    const build = { id: 10 * game.id, buildUrl: `build-${game.id}`, state: "active", index: 0 };
    const gameVersions = [{ ...build, supplier: "brassmoor", uiType: "classic" } as const];
    store.dispatch(GameVersionsSlice.actions.gameVersionsReceive({ gameId: game.id, gameVersions }));
  }
  await store.dispatch(initializeLocalGames());
  store.dispatch(BootupSlice.actions.complete());
  return store;
}
