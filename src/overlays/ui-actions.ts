/** What the reducers see when screens open and close. The rest of the app calls `UiActions`, in `ui-thunks.ts`. */
import { createAction } from "@reduxjs/toolkit";
import type {
  NavigationTabs,
  OnShow,
  OverlayData,
  Page,
  PopupData,
  PopupType,
  UiRequest,
} from "./ui-records.ts";

export const overlayShow = createAction<UiRequest<OverlayData>>("OVERLAY_SHOW");
export const overlayHide = createAction<UiRequest<OverlayData>>("OVERLAY_HIDE");
export const popupShow = createAction<UiRequest<PopupData>>("POPUP_SHOW");
export type ShowAction = ReturnType<typeof overlayShow | typeof popupShow>;

/** Some popups don't come back for a while: the time of closing goes with all. */
export const popupHide = createAction("POPUP_HIDE", (popup: UiRequest<PopupData>) => ({
  payload: { ...popup, now: Date.now() },
}));
/** The player has done what a popup asks for. If that comes to nothing, nobody has to stay there. */
export const popupTry = createAction<{ type: PopupType }>("POPUP_TRY");
/** The screen has drawn it, or nothing more of its kind. */
export const onShowChange = createAction<OnShow>("ON_SHOW_CHANGE");
/** Clears the way for a game that starts or comes back. */
export const uiHideAll = createAction<{ closeGamePopups: boolean }>("UI_HIDE_ALL");

type TabChoice = {
  [Target in keyof NavigationTabs]: { target: Target; tab: NavigationTabs[Target] };
}[keyof NavigationTabs];
export const navigationTabChange = createAction<TabChoice>("NAVIGATION_TAB_CHANGE");

export const forcedPageSet = createAction<{ forcedPage?: Page }>("FORCED_PAGE_SET");
export const termsAndConditionsPageShow = createAction("TERMS_AND_CONDITIONS_PAGE_SHOW");
export const termsAndConditionsPageHide = createAction("TERMS_AND_CONDITIONS_PAGE_HIDE");
export const ageGatePageShow = createAction("AGE_GATE_PAGE_SHOW");

export const fakeLevelIdSet = createAction<{ fakeLevelId: number | undefined }>("UI_FAKE_LEVEL_ID_SET");
