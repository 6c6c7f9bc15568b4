import { createAction } from "@reduxjs/toolkit";
import type { TooltipType } from "./tooltip-records.ts";

export const tooltipHide = createAction<{ type: TooltipType; now: number }>("TOOLTIP_HIDE");
