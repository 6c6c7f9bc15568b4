import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";

/** The pinwall is a part of the player's own profile. */
const openPinwallTabOfScreenshotGallery = (): AppThunk => (dispatch, getState) => {
  const userId = selectCurrentUserId(getState());
  if (userId === undefined) return;
  dispatch(UiActions.showOverlay("player-profile", { userId }));
  dispatch(UiActions.changeNavigationTab({ target: "playerProfile", tab: "screenshot_gallery" }));
  dispatch(UiActions.changeNavigationTab({ target: "screenshotGallery", tab: "pinwall" }));
};

export const ScreenshotThunks = { openPinwallTabOfScreenshotGallery };
