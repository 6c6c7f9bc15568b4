/** What closes the team screens: the player, a new team, or the end of the old one. */
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isGameAtRest } from "#game/bridge/game-wrapper-state.ts";
import { ingameShowablesAdd } from "#game/session/in-game/in-game-actions.ts";
import { buildPopupIngameShowableKey } from "#game/session/in-game/ingame-showable-keys.ts";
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

/**
 * The player was sent away, maybe a while ago. The team's screens may lie over a game and go: the reason is told at once,
 * but for reels that turn, whose end brings it.
 */
export const handleUserKick = (): AppThunk => (dispatch, getState) => {
  const teamName = LocalStore.getObject(LAST_TEAM_DETAILS, undefined)?.name;
  dispatch(UiActions.showPopup("team-mission-kicked-information", { teamName }));
  if (isGameAtRest(getState())) {
    dispatch(ingameShowablesAdd({ keys: [buildPopupIngameShowableKey("team-mission-kicked-information")] }));
  }
  dispatch(teamUserKicked());
};
