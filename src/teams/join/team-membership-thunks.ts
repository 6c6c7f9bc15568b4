/** How the player gets into a team and out of it. */
import { wayTo } from "#chrome/inbound/inbound-records.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { findOut } from "#core/api/send-until-heard.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { asOneWish } from "#core/utils/one-wish.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { refreshLevel } from "#profile/level-thunks.ts";
import { handleTeamFormError } from "../create/team-name-thunks.ts";
import {
  enterOwnTeam,
  fetchMembers,
  fetchOwnTeamId,
  fetchSuitableTeams,
  toTeamRecord,
} from "../fetch-teams-thunks.ts";
import { TeamMissionOperations } from "../missions/team-mission-thunks.ts";
import { hideTeamInvited, hideTeamMissionsNoMemberOverlay } from "../team-closing-thunks.ts";
import type { TeamChoices } from "../team-records.ts";
import {
  teamChangeStart,
  teamChangeSuccess,
  teamCreateError,
  teamCreateStart,
  teamCreateSuccess,
  teamJoinError,
  teamJoinStatusError,
  teamLeaveSuccess,
  teamOverviewHide,
} from "../teams-actions.ts";
import { selectInviteToken, TeamsSlice } from "../teams-state.ts";

const { teamLeaveStart, teamLeaveError, teamUnknown } = TeamsSlice.actions;

/** Without one, nobody knows whether the server has done what it was asked. */
const errorTypeOf = (error: unknown) => (isApiError(error) ? error.serverInfo.type : undefined);

/**
 * The type picks the request: a switch also sends the id of the team that the player leaves.
 */
export interface TeamToJoin {
  /** "switch" for a player who leaves another team by that. */
  type: "join" | "switch";
  teamId: number;
  /** The player has followed an invitation to it. */
  isInvite?: boolean;
}

/** Gives whether the player is in. */
export const joinOrSwitchTeam =
  (team: TeamToJoin): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // askForEntry swallows refusals, so the result is read from the store afterwards. A player who
    // asks for team 7 but turns out to be in team 3 gets false.
    await dispatch(askForEntry(team));
    return selectCurrentUserTeamId(getState()) === team.teamId;
  };

/**
 * The wish is named by the team id alone. A second tap for team 7 while the first is under way
 * sends no second request, and both callers get their result from the same outcome.
 */
const askForEntry = ({ type, teamId, isInvite }: TeamToJoin): AppThunk<Promise<void>> =>
  asOneWish(`join team ${teamId}`, async (dispatch, getState) => {
    // Read before the request, because a switch has to name the team that the player is still in.
    const state = getState();
    // The token is looked up by team, not taken from the invitation read last, so a newer
    // invitation to another team doesn't replace it.
    const inviteToken = isInvite ? selectInviteToken(teamId)(state) : undefined;
    dispatch(teamChangeStart({ teamId }));
    try {
      const { team } =
        type === "join"
          ? await ApiClient.joinTeam(teamId, inviteToken)
          : await ApiClient.switchTeam(teamId, selectCurrentUserTeamId(state) ?? undefined, inviteToken);
      // The state is read afresh here, since it may have changed during the request.
      dispatch(teamChangeSuccess({ team: toTeamRecord(team, getState()) }));
    } catch (error) {
      // An error without a type leaves open whether the player was let in, so their own team is
      // looked up. A typed refusal is an answer and skips this.
      const isIn = !errorTypeOf(error) && (await findOut(error, dispatch(enterOwnTeam())));
      if (!isIn) await dispatch(handleTeamJoinError(error, teamId));
    }
  });

const handleTeamJoinError =
  (error: unknown, teamId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // Dispatched for every failure that gets here, before the early return, so that an error which
    // is no ApiError is recorded too.
    dispatch(teamJoinStatusError());
    if (!isApiError(error)) return;
    const { type, secondsRemaining } = error.serverInfo;
    switch (type) {
      case "no_coadmin_available":
        dispatch(UiActions.showPopup("team-leave-no-co-admin"));
        dispatch(teamJoinError({ type }));
        break;
      case "profile_required":
        dispatch(
          UiActions.showPopup("profile-connect", {
            type: "REGISTER_TEAM_MISSIONS",
            wayBack: wayTo("overlay", "team-missions"),
          }),
        );
        dispatch(teamJoinError({ type }));
        break;
      case "kick_cooldown_active":
      case "rejoin_cooldown_active":
        // Only the two cooldowns pass on the seconds that remain.
        dispatch(teamJoinError({ type, secondsRemaining }));
        break;
      case "invite_token_required":
      case "invalid_invite_token":
      case "team_full":
        dispatch(teamJoinError({ type }));
        break;
      // No teamJoinError here: the overview of the team is hidden, and the popup tells the player
      // instead.
      case "unknown_team":
        dispatch(UiActions.showPopup("unexpected-error"));
        dispatch(teamOverviewHide());
        dispatch(teamUnknown({ teamId }));
        break;
      // A second tap gets here when the first one had let the player in but its answer was lost.
      case "already_team_member":
        // The welcome takes the place of these screens, without a glimpse of the lobby.
        await dispatch(enterOwnTeam());
        dispatch(hideTeamInvited(teamId));
        dispatch(hideTeamMissionsNoMemberOverlay());
    }
  };

interface TeamToCreate extends TeamChoices {
  /** As the player was told. */
  isCreatingForFree: boolean;
}

/** Gives whether there is a new team, with the player as its admin. */
export const createTeam =
  ({ isCreatingForFree, ...choices }: TeamToCreate): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // Whether it is free comes from the caller, so that a change in the store can't alter what the
    // player has agreed to. Costs that aren't known count as 0.
    const credits = isCreatingForFree ? 0 : (selectLevel(getState()).teamCreationCosts ?? 0);
    dispatch(teamCreateStart());
    try {
      const { team, mission } = await ApiClient.createTeam(choices, credits);
      dispatch(teamCreateSuccess({ team: toTeamRecord(team, getState()) }));
      if (mission) await dispatch(TeamMissionOperations.receiveTeamMission(mission, true));
      return true;
    } catch (error) {
      const type = errorTypeOf(error);
      // Browsers, too, send a request once more when its line breaks, and tell nobody.
      const mayBeIn = !type || type === "already_team_member";
      // The look-up runs only when the player may be in a team already; any other type is a plain
      // refusal. The chosen name goes along, and a team found by it is welcomed as created, not as
      // joined.
      if (mayBeIn && (await findOut(error, dispatch(enterOwnTeam(choices.name))))) {
        dispatch(hideTeamMissionsNoMemberOverlay());
        return true;
      }
      dispatch(handleTeamCreateError(type));
      return false;
    }
  };

/**
 * Runs only after the look-up has been ruled out or has found nothing. Popups and overlays depend
 * on the type, while the closing teamCreateError is common to all types.
 */
const handleTeamCreateError =
  (errorType: string | undefined): AppThunk =>
  (dispatch) => {
    switch (errorType) {
      case "insufficient_min_level":
        // The server finds the level too low, so the level known here is fetched anew.
        dispatch(refreshLevel());
        dispatch(hideTeamMissionsNoMemberOverlay());
        dispatch(UiActions.showOverlay("team-locked"));
        break;
      case "insufficient_credits":
        dispatch(UiActions.showPopup("team-create-not-enough-credits"));
        // The price may no longer be what the player was told.
        dispatch(refreshLevel());
        dispatch(fetchSuitableTeams());
        break;
      // The server says that there is a team, but it couldn't be entered just now. The form is of
      // no use then and closes.
      case "already_team_member":
        dispatch(hideTeamMissionsNoMemberOverlay());
        break;
      // Takes the errors of the form itself, such as a name that exists already, and also an
      // undefined type after a lost answer.
      default:
        dispatch(handleTeamFormError(errorType));
    }
    dispatch(teamCreateError({ errorType }));
  };

/** Gives whether the player is out; then nothing of the team matters any more. */
export const leaveTeam = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  // One snapshot serves the whole attempt: the team asked about after a lost answer is compared
  // with the one that the player wanted to leave.
  const state = getState();
  const teamId = selectCurrentUserTeamId(state);
  // Sent away, while the question was open.
  if (!teamId) return false;
  // Start, error and success carry this same object, so the end always refers to the team and
  // player of the start, even if the store has moved on.
  const member = { teamId, userId: selectCurrentUserId(state) ?? 0 };
  dispatch(teamLeaveStart(member));
  try {
    await ApiClient.leaveTeam(teamId);
  } catch (error) {
    const type = errorTypeOf(error);
    // Two refusals mean that the player is out anyway. Without a type the server is asked for the
    // player's team: when leaving team 3, an answer of 7 or of no team counts as out, while 3 or a
    // failed look-up counts as still in.
    const isOut = type
      ? type === "not_a_team_member" || type === "unknown_team"
      : await findOut(
          error,
          fetchOwnTeamId(state).then(
            (id) => id !== teamId,
            () => false,
          ),
        );
    if (!isOut) {
      if (type === "no_coadmin_available") {
        dispatch(UiActions.showPopup("team-leave-no-co-admin"));
        // The members are loaded anew before teamLeaveError ends the attempt.
        await dispatch(fetchMembers(teamId));
      }
      dispatch(teamLeaveError(member));
      return false;
    }
  }
  // Reached after a plain success and also when the catch block has found the player to be out.
  dispatch(teamLeaveSuccess(member));
  return true;
};
