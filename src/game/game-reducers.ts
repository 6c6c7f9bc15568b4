/*
 * Gathers the reducers of the game's parts (bridge, screens, session and outro) in one record, so
 * that a root reducer can take them in together. Each reducer keeps its own state, and none is
 * wrapped or changed here.
 */
import { gameOutroReducer } from "#game/outro/game-outro-state.ts";
import { RateMeReminderSlice } from "#game/outro/rate-me-reminder-state.ts";
import { GameWrapperSlice } from "./bridge/game-wrapper-state.ts";
import { UiGameSlice } from "./screens/ui-game-state.ts";
import { GamePlaySlice } from "./session/game-play-state.ts";
import { gameStatisticsReducer } from "./session/game-statistics-state.ts";
import { PreferencesSlice } from "./session/preferences-state.ts";
import { SessionSlice } from "./session/session-state.ts";
import { uiGamePlayReducer } from "./session/ui-game-play-state.ts";

/**
 * The keys name the parts of the state, so selectors depend on them: a reader of `uiGamePlay`
 * finds nothing if that key is renamed.
 */
export const gameReducers = {
  gameOutro: gameOutroReducer,
  gamePlay: GamePlaySlice.reducer,
  gameStatistics: gameStatisticsReducer,
  gameWrapper: GameWrapperSlice.reducer,
  preferences: PreferencesSlice.reducer,
  rateMeReminder: RateMeReminderSlice.reducer,
  session: SessionSlice.reducer,
  uiGame: UiGameSlice.reducer,
  uiGamePlay: uiGamePlayReducer,
};
