import type { AppThunk } from "#core/store/root-state.ts";
import { navigationTabChange, overlayShow, popupShow } from "#overlays/ui-actions.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { selectCurrentUserId } from "./current-user-state.ts";

/** The player's own profile fills the screen, that of others is a popup. */
const show =
  (userId: number): AppThunk =>
  (dispatch, getState) => {
    const isOwn = userId === selectCurrentUserId(getState());
    dispatch((isOwn ? overlayShow : popupShow)({ type: "player-profile", data: { userId } }));
  };

/** The friends have a tab in the player's own profile, with tabs of its own. */
const showOverlayWithFriendsTab =
  (tab: NavigationTabs["friends"] = "active"): AppThunk =>
  (dispatch, getState) => {
    const userId = selectCurrentUserId(getState());
    if (userId === undefined) return;
    dispatch(show(userId));
    dispatch(navigationTabChange({ target: "playerProfile", tab: "friends" }));
    dispatch(navigationTabChange({ target: "friends", tab }));
  };

export const PlayerProfileThunks = { show, showOverlayWithFriendsTab };
