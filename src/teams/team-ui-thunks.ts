import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { doOverlaysContainTeamMissionOverview } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { TeamMissionSelectors } from "./missions/team-mission-selectors.ts";
import { teamMissionsNavigationTabChange } from "./teams-actions.ts";

/** Teams are for registered players of some experience. */
const areTeamsLocked = (state: RootState) =>
  TeamMissionSelectors.isFeatureLocked(state) || isGuestAccount(state);

/** The player's team, or the way to one. */
const showTeamOverlay =
  (tab: "mission" | "league" | "team"): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (areTeamsLocked(state)) {
      dispatch(UiActions.showOverlay("team-locked"));
    } else if (selectCurrentUserTeamId(state)) {
      dispatch(UiActions.showOverlay("team-overview-tabs"));
      dispatch(teamMissionsNavigationTabChange({ target: "member", tab }));
    } else {
      dispatch(UiActions.showOverlay("team-missions-no-member"));
    }
  };

/** Any team, from the profile of one of its members, which gives way. */
const showTeam =
  (teamId: number, userId: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const wasOverviewOpen = doOverlaysContainTeamMissionOverview(state);
    if (areTeamsLocked(state) || selectCurrentUserTeamId(state) === teamId) dispatch(showTeamOverlay("team"));
    else dispatch(UiActions.showOverlay("team", { teamId }));
    if (wasOverviewOpen) dispatch(UiActions.hideOverlay("player-profile", { userId }));
    dispatch(UiActions.hidePopup("player-profile", { userId }));
  };

const openTeamInvitePopup = () => UiActions.showPopup("team-invite");

export const TeamUiThunks = { showTeamOverlay, showTeam, openTeamInvitePopup };
