/** What closes the team screens: the player, a new team, or the end of the old one. */
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { teamOverviewHide, teamUserKicked } from "./teams-actions.ts";
import { LAST_TEAM_DETAILS } from "./teams-storage.ts";

export const hideTeamMissionsNoMemberOverlay = (): AppThunk => (dispatch) => {
  dispatch(teamOverviewHide());
  dispatch(UiActions.hideOverlay("team-missions-no-member"));
};

export const hideTeamInvited =
  (teamId: number): AppThunk =>
  (dispatch) => {
    dispatch(teamOverviewHide());
    dispatch(UiActions.hideOverlay("team-missions-invited", { teamId }));
  };

/** The player was sent away, maybe a while ago. */
export const handleUserKick = (): AppThunk => (dispatch) => {
  const teamName = LocalStore.getObject(LAST_TEAM_DETAILS, undefined)?.name;
  dispatch(UiActions.showPopup("team-mission-kicked-information", { teamName }));
  dispatch(teamUserKicked());
};
