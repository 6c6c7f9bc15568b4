import { tutorialReducer } from "./tutorials/tutorial-state.ts";

export const chromeReducers = {
  uiTutorial: tutorialReducer,
};
