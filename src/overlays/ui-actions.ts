import { createAction } from "@reduxjs/toolkit";
import type { OverlayType, Page, PopupType, UiData } from "./ui-records.ts";

export const overlayShow = createAction<{ type: OverlayType; data?: UiData }>("OVERLAY_SHOW");
export const popupShow = createAction<{ type: PopupType; data?: UiData }>("POPUP_SHOW");

export const UiActions = {
  showPopup: (type: PopupType, data?: UiData) => popupShow({ type, data }),
};

export const forcedPageSet = createAction<{ forcedPage?: Page }>("FORCED_PAGE_SET");
export const termsAndConditionsPageShow = createAction("TERMS_AND_CONDITIONS_PAGE_SHOW");
export const termsAndConditionsPageHide = createAction("TERMS_AND_CONDITIONS_PAGE_HIDE");
export const ageGatePageShow = createAction("AGE_GATE_PAGE_SHOW");

export const fakeLevelIdSet = createAction<{ fakeLevelId: number }>("UI_FAKE_LEVEL_ID_SET");
