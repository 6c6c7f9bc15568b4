import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserLevel, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { teamMissionsNavigationTabChange } from "./teams-actions.ts";

/** The player's team, or the way to one. */
const showTeamOverlay =
  (tab: "mission" | "league" | "team"): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const isLocked = selectCurrentUserLevel(state) < selectSettings(state).teamMissions.minLevel;
    if (isLocked || isGuestAccount(state)) {
      dispatch(UiActions.showOverlay("team-locked"));
    } else if (selectCurrentUserTeamId(state)) {
      dispatch(UiActions.showOverlay("team-overview-tabs"));
      dispatch(teamMissionsNavigationTabChange({ target: "member", tab }));
    } else {
      dispatch(UiActions.showOverlay("team-missions-no-member"));
    }
  };

export const TeamUiThunks = { showTeamOverlay };
