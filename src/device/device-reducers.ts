import { localGameReducer } from "./local-games/local-game-state.ts";

export const deviceReducers = {
  localGame: localGameReducer,
};
