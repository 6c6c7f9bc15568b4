/*
 * Gathers the lobby's reducers under the keys of their state; other code reaches a part by its
 * key, such as "game", so a key can't be renamed here alone.
 */
import { GameFeaturesSlice } from "./game-features/game-features-state.ts";
import { GameListSlice } from "./state/game-state.ts";
import { GameVersionsSlice } from "./state/game-versions-state.ts";
import { uiLobbyReducer } from "./state/ui-lobby-state.ts";
import { UserGamesSlice } from "./state/user-games-state.ts";
import { uiThemeReducer } from "./theme/ui-theme-state.ts";

export const lobbyReducers = {
  game: GameListSlice.reducer,
  gameFeatures: GameFeaturesSlice.reducer,
  gameVersions: GameVersionsSlice.reducer,
  uiLobby: uiLobbyReducer,
  uiTheme: uiThemeReducer,
  userGames: UserGamesSlice.reducer,
};
