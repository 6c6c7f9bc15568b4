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
import { TooltipSelectors } from "./tooltip-selectors.ts";

/** Whoever has come this far on another device needs no lessons on this one. */
const markAsSeenIfSurpassedLevelLimit = (): AppThunk => (dispatch, getState) => {
  const { tutorialLevelLimit = Number.POSITIVE_INFINITY } = selectSettings(getState()).application;
  if (selectCurrentUserLevel(getState()) <= tutorialLevelLimit) return;
  for (const type of TUTORIAL_TOOLTIP_TYPES) dispatch(tooltipTutorialLevelLimitSurpassed({ type }));
};

/** The touch that has ended shall first do what it was for. */
const hideCurrent = (): AppThunk => (dispatch, getState) => {
  const tooltip = TooltipSelectors.current(getState());
  if (tooltip) setTimeout(() => dispatch(tooltipHide(tooltip.type)));
};

export const TooltipActions = {
  show: tooltipShow,
  hide: tooltipHide,
  hideCurrent,
  hideAll: tooltipHideAll,
  markAsSeenIfSurpassedLevelLimit,
};
