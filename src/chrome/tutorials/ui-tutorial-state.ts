import { Map } from "immutable";
import { immutableReducer } from "#core/state/immutable-reducer.ts";
import type { RootState } from "#core/store/root-state.ts";
import { overlayShow } from "#overlays/ui-actions.ts";
import type { OverlayType } from "#overlays/ui-records.ts";
import { teamMissionsNavigationTabChange } from "#teams/teams-actions.ts";
import { type TutorialName, tutorialSetStep } from "./tutorial-actions.ts";

/** How far the player has come in each tutorial; step 0 is its first page. */
const initialState = Map<{ tutorialSteps: Record<TutorialName, number> }>({
  tutorialSteps: { teamMissions: 0, slotTours: 0, highrollerLevels: 0 },
});

export const selectTutorialStep = (state: RootState, tutorial: TutorialName) =>
  state.get("uiTutorial").getIn(["tutorialSteps", tutorial]);

/** A tutorial begins again each time it is opened. */
const tutorialOf: { readonly [Type in OverlayType]?: TutorialName } = {
  "highroller-levels-established-tutorial": "highrollerLevels",
  "highroller-levels-general-tutorial": "highrollerLevels",
  "slot-tours-tutorial": "slotTours",
  "team-missions-tutorial": "teamMissions",
};

const goTo = (state: typeof initialState, tutorial: TutorialName | undefined, step: number) =>
  tutorial ? state.setIn(["tutorialSteps", tutorial], step) : state;

export const tutorialReducer = immutableReducer(initialState, (on) => {
  on(tutorialSetStep, (state, { type, tutorialStep }) => goTo(state, type, tutorialStep));
  on(overlayShow, (state, { type }) => goTo(state, tutorialOf[type], 0));
  // Players without a team find theirs behind a tab.
  on(teamMissionsNavigationTabChange, (state, { target, tab }) =>
    goTo(state, target === "noMember" && tab === "tutorial" ? "teamMissions" : undefined, 0),
  );
});
