import { createAction } from "@reduxjs/toolkit";
import type { OverlayType, UiData } from "./ui-records.ts";

export const overlayShow = createAction<{ type: OverlayType; data?: UiData }>("OVERLAY_SHOW");
