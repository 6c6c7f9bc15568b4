import { GameFeaturesSlice } from "./state/game-features-state.ts";
import { GamesSlice } from "./state/game-state.ts";
import { GameVersionsSlice } from "./state/game-versions-state.ts";
import { UiLobbySlice } from "./state/ui-lobby-state.ts";
import { UiThemeSlice } from "./state/ui-theme-state.ts";
import { UserGamesSlice } from "./state/user-games-state.ts";

export const lobbyReducers = {
  game: GamesSlice.reducer,
  gameFeatures: GameFeaturesSlice.reducer,
  gameVersions: GameVersionsSlice.reducer,
  uiLobby: UiLobbySlice.reducer,
  uiTheme: UiThemeSlice.reducer,
  userGames: UserGamesSlice.reducer,
};
