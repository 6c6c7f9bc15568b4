/** What an admin changes about the team. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { TEAM_VISIBILITY_UPDATE_DELAY_MS } from "#core/constants.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { NamedTimers } from "#core/time/named-timers.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { teamAnswers, toTeamRecord } from "../fetch-teams-thunks.ts";
import { handleTeamMemberError } from "../overview/members/team-member-thunks.ts";
import type { TeamChoices } from "../team-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { teamUpdateError, teamUpdateStart, teamUpdateSuccess } from "../teams-actions.ts";
import { selectTeamById, TeamsSlice } from "../teams-state.ts";
import { handleTeamFormError } from "./team-name-thunks.ts";

/**
 * All three touch the stored team without the edit form's start, success and error actions.
 */
const { teamReceive, teamVisibilityChosen, teamVisibilityUpdated } = TeamsSlice.actions;

/**
 * The fallback of 0 keeps userId a number when no user is known. Both failure paths hand this pair
 * to handleTeamMemberError.
 */
const memberOf = (teamId: number, state: RootState) => ({ teamId, userId: selectCurrentUserId(state) ?? 0 });

/** What was asked for before doesn't know of the change. */
async function updateTeam(teamId: number, changes: Parameters<typeof ApiClient.updateTeam>[1]) {
  const answer = await ApiClient.updateTeam(teamId, changes);
  // A rejected update never gets here, so after a failure the questions that fetchTeam has under
  // way keep their standing.
  teamAnswers.hear(teamId);
  return answer;
}

/** Gives whether the server has taken it. */
export const editTeam =
  (choices: TeamChoices): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const teamId = selectCurrentUserTeamId(getState());
    if (!teamId) return false;
    // Comes after the guard, because from here on the run ends in teamUpdateSuccess or
    // teamUpdateError.
    dispatch(teamUpdateStart());
    try {
      const { team } = await updateTeam(teamId, choices);
      dispatch(teamUpdateSuccess({ team: toTeamRecord(team, getState()) }));
      return true;
    } catch (error) {
      const isToldWhy = dispatch(handleTeamMemberError(error, memberOf(teamId, getState())));
      // Runs before teamUpdateError, since handleTeamFormError reads showLoadingButton to choose
      // between the form and a message outside it. An error that isn't from the API arrives as
      // false, which names no fault.
      if (!isToldWhy) dispatch(handleTeamFormError(isApiError(error) && error.serverInfo.type));
      dispatch(teamUpdateError());
      return false;
    }
  };

/** The switch acts at once. The server hears of it when the player has stopped switching. */
export const changeVisibility =
  (isPublic: boolean): AppThunk =>
  (dispatch, getState) => {
    const team = TeamSelectors.current(getState());
    if (!team) return;
    // Read before the new choice is dispatched, as this is the value to return to.
    const { id: teamId, isPublic: isPublicBefore } = team;
    dispatch(teamVisibilityChosen({ teamId, isPublic }));
    NamedTimers.postponeTimer(
      "TEAM_VISIBILITY_UPDATE_ON_SERVER",
      TEAM_VISIBILITY_UPDATE_DELAY_MS,
      setVisibilityOnServer(teamId, isPublicBefore),
    );
  };

/**
 * Sends the choice that stands when the timer fires, not the one at the tap. With true before and
 * false now, it sends false. If that fails and no newer update takes over, true is dispatched
 * again.
 */
export const setVisibilityOnServer =
  (teamId: number, isPublicBefore: boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A function, because it is asked again after the request. It gives undefined when the store
    // doesn't have the team.
    const choice = () => selectTeamById(teamId)(getState())?.isPublic;
    const isPublic = choice();
    const isOwnTeam = selectCurrentUserTeamId(getState()) === teamId;
    const stayAsBefore = teamVisibilityUpdated({ teamId, isPublic: isPublicBefore });
    // Nothing is sent when the player has changed teams, the team is gone, or the switch is back
    // where it began.
    if (!isOwnTeam || isPublic === undefined || isPublic === isPublicBefore) {
      dispatch(stayAsBefore);
      return;
    }
    try {
      const { team } = await updateTeam(teamId, { isPublic });
      dispatch(teamReceive({ team: toTeamRecord(team, getState()) }));
      // The player may have chosen anew meanwhile.
      if (choice() === isPublic) dispatch(teamVisibilityUpdated({ teamId, isPublic }));
    } catch (error) {
      // Keeps the same isPublicBefore, so a later attempt still compares with the value from
      // before the failed one.
      const update = setVisibilityOnServer(teamId, isPublicBefore);
      if (NamedTimers.leaveToNewer("TEAM_VISIBILITY_UPDATE_ON_SERVER", update)) return;
      dispatch(stayAsBefore);
      // The choice has gone back before the player's eyes. Some reasons are told already.
      const isToldWhy = dispatch(handleTeamMemberError(error, memberOf(teamId, getState())));
      if (!isToldWhy) dispatch(UiActions.showPopup("unexpected-error"));
    }
  };

/** Gives whether the members can read it now. */
export const updateTeamDescription =
  (description: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const teamId = selectCurrentUserTeamId(getState());
    if (!teamId) return false;
    try {
      const { team } = await updateTeam(teamId, { description });
      dispatch(teamReceive({ team: toTeamRecord(team, getState()) }));
      return true;
    } catch {
      // A refusal, a lost connection and having no team all look alike to the caller, and no
      // message is shown from here.
      return false;
    }
  };
