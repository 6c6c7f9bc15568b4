import type { AppThunk } from "#core/store/root-state.ts";
import { overlay } from "#overlays/shown-selectors.ts";
import type { NavigationTabs } from "#overlays/ui-records.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId } from "./current-user-state.ts";

type Tab = NavigationTabs["playerProfile"];

const openOwnProfile =
  (tab: Tab): AppThunk =>
  (dispatch, getState) => {
    const userId = selectCurrentUserId(getState());
    if (userId === undefined) return;
    dispatch(UiActions.showOverlay("player-profile", { userId }));
    dispatch(UiActions.changeNavigationTab({ target: "playerProfile", tab }));
  };

/** The player's own profile, in the place of the team's screen if that is where the player was. */
const showOverlay =
  (tab: Tab = "profile"): AppThunk =>
  (dispatch, getState) => {
    const isTeamShown = overlay(getState())?.type === "team-overview-tabs";
    dispatch(openOwnProfile(tab));
    if (isTeamShown) dispatch(UiActions.hideOverlay("team-overview-tabs"));
  };

/** The friends have a tab in the player's own profile, with tabs of its own. */
const showOverlayWithFriendsTab =
  (tab: NavigationTabs["friends"] = "active"): AppThunk =>
  (dispatch) => {
    dispatch(openOwnProfile("friends"));
    dispatch(UiActions.changeNavigationTab({ target: "friends", tab }));
  };

/** The player's own profile fills the screen, that of others is a popup. */
const show =
  (userId: number): AppThunk =>
  (dispatch, getState) => {
    const isOwn = userId === selectCurrentUserId(getState());
    dispatch(isOwn ? showOverlay() : UiActions.showPopup("player-profile", { userId }));
  };

export const PlayerProfileThunks = { show, showOverlay, showOverlayWithFriendsTab };
