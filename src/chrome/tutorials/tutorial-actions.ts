/*
 * Defines the tutorials' names and the action that moves one to a given step.
 */
import { createAction } from "@reduxjs/toolkit";

export type TutorialName = "teamMissions" | "slotTours" | "highrollerLevels";

export const tutorialSetStep = createAction<{ type: TutorialName; tutorialStep: number }>(
  "TUTORIAL_SET_STEP",
);
