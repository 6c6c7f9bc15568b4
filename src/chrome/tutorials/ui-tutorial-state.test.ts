import { expect, it } from "vitest";
import { rootReducer } from "#core/store/root-reducer.ts";
import { tutorialReset, tutorialStepChange } from "./tutorial-actions.ts";
import { selectTutorialStep } from "./ui-tutorial-state.ts";

it("keeps each tutorial's step apart", () => {
  const moved = rootReducer(undefined, tutorialStepChange({ tutorial: "slotTours", step: 2 }));
  expect(selectTutorialStep(moved, "slotTours")).toBe(2);
  expect(selectTutorialStep(moved, "teamMissions")).toBe(0);
  expect(selectTutorialStep(rootReducer(moved, tutorialReset({ tutorial: "slotTours" })), "slotTours")).toBe(
    0,
  );
});
