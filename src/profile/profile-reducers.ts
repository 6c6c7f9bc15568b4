import { currentUserReducer } from "./current-user-state.ts";
import { levelReducer } from "./level-state.ts";

export const profileReducers = {
  currentUser: currentUserReducer,
  level: levelReducer,
};
