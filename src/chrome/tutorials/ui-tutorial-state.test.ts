/*
 * Sends actions through the complete root reducer and checks which tutorials go back to step 0 and
 * which stay where they were.
 */
import { expect, it } from "vitest";
import { type RootState, rootReducer } from "#app/lists/root-reducer.ts";
import { overlayShow } from "#overlays/ui-actions.ts";
import { teamMissionsNavigationTabChange } from "#teams/teams-actions.ts";
import { type TutorialName, tutorialSetStep } from "./tutorial-actions.ts";
import { selectTutorialStep } from "./ui-tutorial-state.ts";

const tutorials: readonly TutorialName[] = ["teamMissions", "slotTours", "highrollerLevels"];
/**
 * An undefined state makes the reducer begin with its initial one; then each tutorial is moved to
 * step 3. Any step but 0 would do, as a restart couldn't be seen from 0.
 */
const leftInTheMiddle = tutorials
  .map((type) => tutorialSetStep({ type, tutorialStep: 3 }))
  .reduce<RootState>(rootReducer, rootReducer(undefined, { type: "" }));

// Steps are listed in the order of the tutorials array, so [3, 0, 3] means that only slotTours
// began again. The shop and the join tab must change nothing.
it.each([
  [overlayShow({ type: "team-missions-tutorial" }), [0, 3, 3]],
  [overlayShow({ type: "slot-tours-tutorial" }), [3, 0, 3]],
  [overlayShow({ type: "highroller-levels-general-tutorial" }), [3, 3, 0]],
  [overlayShow({ type: "highroller-levels-established-tutorial" }), [3, 3, 0]],
  [overlayShow({ type: "shop" }), [3, 3, 3]],
  [teamMissionsNavigationTabChange({ target: "noMember", tab: "tutorial" }), [0, 3, 3]],
  [teamMissionsNavigationTabChange({ target: "noMember", tab: "join" }), [3, 3, 3]],
])("begins a tutorial again when it is opened by %j", (action, steps) => {
  const state = rootReducer(leftInTheMiddle, action);
  expect(tutorials.map((tutorial) => selectTutorialStep(state, tutorial))).toEqual(steps);
});
