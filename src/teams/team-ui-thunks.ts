/** The one way into the team screens, and between them. */
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { fetchFriends } from "#friends/friends-lists-thunks.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { editTeam } from "./create/edit-team-thunks.ts";
import { fetchTeamAvatars } from "./create/team-avatars-thunks.ts";
import { showTeamNameError } from "./create/team-name-thunks.ts";
import { fetchMembers } from "./fetch-teams-thunks.ts";
import { handleTeamInvite, openTeamInvitePopup } from "./join/team-invitation-thunks.ts";
import { createTeam, joinOrSwitchTeam, type TeamToJoin } from "./join/team-membership-thunks.ts";
import { TeamLeagueThunks } from "./league/team-league-thunks.ts";
import { teamMissionActions } from "./missions/team-mission-actions.ts";
import { TeamMissionSelectors } from "./missions/team-mission-selectors.ts";
import { TeamMissionOperations } from "./missions/team-mission-thunks.ts";
import { hideTeamInvited, hideTeamMissionsNoMemberOverlay } from "./team-closing-thunks.ts";
import {
  promptAcceptFriendRequest,
  promptDemoteMember,
  promptKickMember,
  promptLeaveTeam,
  promptPromoteMember,
  promptSendFriendInviteToMember,
  promptTeamName,
} from "./team-prompts-thunks.ts";
import type { TeamChoices } from "./team-records.ts";
import {
  changeNavigationTab,
  showTeam,
  showTeamOverlay,
  showTeamOverviewNoMember,
} from "./team-screens-thunks.ts";
import { TeamSelectors } from "./team-selectors.ts";
import {
  editMemberHide,
  editMemberShow,
  lastDivisorSeenRestore,
  teamOverviewHide,
  teamTutorialSeen,
} from "./teams-actions.ts";
import { UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN } from "./teams-storage.ts";

/** Gives whether the player is in. What belongs to the new team is asked only then: before, it is the old one's. */
const joinTeam =
  (team: TeamToJoin): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const hasJoined = await dispatch(joinOrSwitchTeam(team));
    if (hasJoined) {
      // The three don't depend on each other, so they run side by side. The promise settles only
      // after them, so a caller that waits for it finds the mission, members and league already
      // asked for.
      await Promise.all([
        dispatch(TeamMissionOperations.fetchCurrentMission()),
        dispatch(fetchMembers(team.teamId)),
        dispatch(TeamLeagueThunks.update()),
      ]);
    }
    return hasJoined;
  };

/**
 * Mode picks between creating and editing; the rest are the choices themselves.
 */
interface TeamForm extends TeamChoices {
  mode: "create" | "edit";
  /** As the player was told. */
  isCreatingForFree?: boolean;
}

/** Gives whether the team is as the player wants it. */
const createOrEditTeam = (form: TeamForm): AppThunk<Promise<boolean>> =>
  asOneWish(`take team form ${JSON.stringify(form)}`, async (dispatch) => {
    // Mode and the flag are taken out, so that only the team's own choices go on to editTeam.
    // Creating puts the flag back in, and a form without it counts as not free.
    const { mode, isCreatingForFree = false, ...choices } = form;
    // An empty or missing name ends both modes here, before anything is sent, and gives false.
    if (!choices.name) {
      dispatch(showTeamNameError("name_required"));
      return false;
    }
    // An edit gives back editTeam's own answer and leaves the league alone.
    if (mode === "edit") return dispatch(editTeam(choices));
    const isCreated = await dispatch(createTeam({ ...choices, isCreatingForFree }));
    // The league is asked again only for a team that was really created. Its outcome doesn't alter
    // what is given back.
    if (isCreated) await dispatch(TeamLeagueThunks.update());
    return isCreated;
  });

/**
 * The pictures are asked for but not waited for, so the overlay opens at once and they may come
 * later.
 */
const showEditTeam = (): AppThunk => (dispatch) => {
  dispatch(fetchTeamAvatars());
  dispatch(UiActions.showOverlay("edit-team"));
};

/**
 * Closing the tutorial also marks it as seen; without that, the next visit of a player without a
 * team would begin with the welcome again.
 */
const hideTeamMissionsTutorialOverlay = (): AppThunk => (dispatch) => {
  dispatch(UiActions.hideOverlay("team-missions-tutorial"));
  dispatch(teamTutorialSeen());
};

/** From the league's ladder, for a player without a team. */
const joinOrCreateTeamFromOverlay = (): AppThunk => (dispatch, getState) => {
  dispatch(fetchTeamAvatars());
  dispatch(fetchFriends());
  dispatch(UiActions.hideOverlay("league-ladder-overview"));
  dispatch(UiActions.showOverlay("team-missions-no-member"));
  // Read at the moment of the click. As long as the server hasn't said that no team suits, the
  // player lands on the tab for joining.
  const isCreating = TeamSelectors.isCreatingForFree(getState());
  dispatch(changeNavigationTab({ target: "noMember", tab: isCreating ? "create" : "join" }));
};

/** From the welcome in a new team to what it works on. */
const openMissionAfterTeamJoin =
  (teamId?: number): AppThunk =>
  (dispatch) => {
    dispatch(showTeamOverlay("mission"));
    // The welcome of a joined team is closed by its team's id, so it is skipped without one. The
    // welcome of a created team needs no id and is closed in either case.
    if (teamId) dispatch(UiActions.hideOverlay("team-missions-joined", { teamId }));
    dispatch(UiActions.hideOverlay("team-missions-created"));
  };

/** Without an answer the last one comes back, and with it the way to the next. */
const getNextMission = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Has to be read before fetchNext goes out, because afterwards the state may no longer hold it.
  const last = TeamMissionSelectors.current(getState());
  dispatch(teamMissionActions.fetchNext());
  if (await dispatch(TeamMissionOperations.fetchCurrentMission())) return;
  const state = getState();
  // The state is read anew, since much can happen during the wait. The last mission returns only
  // if there was one, the player is still in its team and no other has taken its place: with a
  // last mission of team 5 and a player now in team 7, nothing is put back.
  if (last && last.teamId === selectCurrentUserTeamId(state) && !TeamMissionSelectors.current(state)) {
    dispatch(teamMissionActions.receive({ teamMission: last, isCurrent: true }));
  }
};

/** From the bonus of a mission's last goal. */
const getNextMissionAfterFinalGoalBonus =
  (bonusId: number): AppThunk =>
  (dispatch) => {
    dispatch(UiActions.hideOverlay("team-mission-bonus", { bonusId }));
    // Not waited for, but it runs up to its first wait right away: the last mission is read and
    // fetchNext is out before the mission screen opens on the next line.
    dispatch(getNextMission());
    dispatch(showTeamOverlay("mission"));
  };

/** A team can't be created from within a game. */
const hideCreateTeamAndLeaveGame = (): AppThunk => (dispatch) => {
  dispatch(hideTeamMissionsNoMemberOverlay());
  dispatch(InGameThunks.leaveGame());
};

/** The player knows the league's rate of points; it is told again when it changes. */
const storeLastDivisorSeen =
  (divisor: number): AppThunk =>
  (dispatch) => {
    // Storage keeps the rate for later starts, and the action brings the running state in line
    // with it at once.
    LocalStore.setNumber(UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN, divisor);
    dispatch(lastDivisorSeenRestore({ lastSeenLeaguePointsDivisor: divisor }));
  };

/**
 * Screens dispatch all of these alike, though some are plain action creators and not thunks. Under
 * joinOrSwitchTeam stands joinTeam from above, so whoever joins through here also gets the new
 * team's mission, members and league.
 */
export const TeamUiThunks = {
  showTeamOverlay,
  showTeam,
  changeNavigationTab,
  showTeamOverviewNoMember,
  hideTeamOverviewNoMember: teamOverviewHide,
  hideTeamMissionsNoMemberOverlay,
  hideTeamMissionsTutorialOverlay,
  hideTeamInvited,
  joinOrSwitchTeam: joinTeam,
  joinOrCreateTeamFromOverlay,
  openMissionAfterTeamJoin,
  createOrEditTeam,
  showEditTeam,
  promptTeamName,
  showEditMember: (editMemberId: number) => editMemberShow({ editMemberId }),
  hideEditMember: editMemberHide,
  promptKickMember,
  promptPromoteMember,
  promptDemoteMember,
  promptSendFriendInviteToMember,
  promptAcceptFriendRequest,
  promptLeaveTeam,
  openTeamInvitePopup,
  handleTeamInvite,
  getNextMission,
  getNextMissionAfterFinalGoalBonus,
  hideCreateTeamAndLeaveGame,
  storeLastDivisorSeen,
};
