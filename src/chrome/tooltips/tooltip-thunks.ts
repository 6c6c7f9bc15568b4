import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { selectCurrentUserLevel } from "#profile/current-user-state.ts";
import {
  tooltipHide,
  tooltipHideAll,
  tooltipShow,
  tooltipTutorialLevelLimitSurpassed,
} from "./tooltip-actions.ts";
import { TUTORIAL_TOOLTIP_TYPES } from "./tooltip-lists.ts";
import type { TooltipType } from "./tooltip-records.ts";

/** Whoever has come this far on another device needs no lessons on this one. */
const markAsSeenIfSurpassedLevelLimit = (): AppThunk => (dispatch, getState) => {
  const { tutorialLevelLimit = Number.POSITIVE_INFINITY } = selectSettings(getState()).application;
  if (selectCurrentUserLevel(getState()) <= tutorialLevelLimit) return;
  for (const type of TUTORIAL_TOOLTIP_TYPES) dispatch(tooltipTutorialLevelLimitSurpassed({ type }));
};

/** A finger's click follows a moment after its release. It must still meet the blocker, and not what lies below. */
const CLICK_LAG_MS = 25;

/** At the end of a touch. */
const hide =
  (type: TooltipType): AppThunk =>
  (dispatch) =>
    void setTimeout(() => dispatch(tooltipHide(type)), CLICK_LAG_MS);

export const TooltipActions = {
  show: tooltipShow,
  hide,
  hideAll: tooltipHideAll,
  markAsSeenIfSurpassedLevelLimit,
};
