import { createAction } from "@reduxjs/toolkit";

export type TutorialName = "teamMissions" | "slotTours" | "highrollerLevels";

export const tutorialStepChange = createAction<{ tutorial: TutorialName; step: number }>(
  "TUTORIAL_STEP_CHANGE",
);
export const tutorialReset = createAction<{ tutorial: TutorialName }>("TUTORIAL_RESET");
