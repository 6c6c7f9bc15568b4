import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { type TutorialName, tutorialReset, tutorialStepChange } from "./tutorial-actions.ts";

/** How far the player has come in each tutorial; step 0 is its first page. */
const initialState = Map<{ tutorialSteps: Record<TutorialName, number> }>({
  tutorialSteps: { teamMissions: 0, slotTours: 0, highrollerLevels: 0 },
});

export const selectTutorialStep = (state: RootState, tutorial: TutorialName) =>
  state.get("uiTutorial").getIn(["tutorialSteps", tutorial]);

export const tutorialReducer = immutableReducer(initialState, (on) => {
  on(tutorialStepChange, (state, { tutorial, step }) => state.setIn(["tutorialSteps", tutorial], step));
  on(tutorialReset, (state, { tutorial }) => state.setIn(["tutorialSteps", tutorial], 0));
});
