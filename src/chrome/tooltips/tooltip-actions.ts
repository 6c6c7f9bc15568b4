import { createAction } from "@reduxjs/toolkit";
import type { TooltipRegistration, TooltipType } from "./tooltip-records.ts";

export const tooltipRestore = createAction<{ seen: readonly string[] }>("TOOLTIP_RESTORE");

/** Shows the tooltip as soon as its place is on the screen. */
export const tooltipShow = createAction("TOOLTIP_SHOW", (type: TooltipType, index = 0) => ({
  payload: { type, index },
}));
/** The player has seen it. */
export const tooltipHide = createAction("TOOLTIP_HIDE", (type: TooltipType) => ({
  payload: { type, now: Date.now() },
}));
export const tooltipHideAll = createAction("TOOLTIP_HIDE_ALL");

export const tooltipPositionRegister = createAction<{ data: TooltipRegistration }>(
  "TOOLTIP_POSITION_REGISTER",
);
export const tooltipPositionRemove = createAction<{ type: TooltipType; index: number }>(
  "TOOLTIP_POSITION_REMOVE",
);

/** The player has come too far to need this lesson. */
export const tooltipTutorialLevelLimitSurpassed = createAction<{ type: TooltipType }>(
  "TOOLTIP_TUTORIAL_LEVEL_LIMIT_SURPASSED",
);
/** There is a new occasion for the tooltip. */
export const tooltipMarkUnseen = createAction<{ type: TooltipType }>("TOOLTIP_MARK_UNSEEN");
