/** What members of a team do to each other. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { fetchFriends } from "#friends/friends-lists-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { fetchMembers, memberAnswers } from "../../fetch-teams-thunks.ts";
import { handleUserKick } from "../../team-closing-thunks.ts";
import {
  kickMemberCoolDownError,
  type Member,
  teamUserNotAMemberError,
  userTeamUnknownError,
} from "../../teams-actions.ts";
import { TeamsSlice } from "../../teams-state.ts";

/**
 * Each request has three actions that move the member's status: one before it is sent, one for
 * success and one for failure.
 */
const {
  kickMemberStart,
  kickMemberSuccess,
  kickMemberError,
  promoteMemberStart,
  promoteMemberSuccess,
  promoteMemberError,
  demoteMemberStart,
  demoteMemberSuccess,
  demoteMemberError,
  friendTeamInviteStart,
  friendTeamInviteSuccess,
  friendTeamInviteError,
} = TeamsSlice.actions;

/** The server refuses what the player wants to do in the own team, or with one of its members. Gives whether it is told. */
export const handleTeamMemberError =
  (error: unknown, member: Member): AppThunk<boolean> =>
  (dispatch, getState) => {
    // For anything but an API error this is false, which matches no case, so the default leaves
    // the telling to the caller.
    switch (isApiError(error) && error.serverInfo.type) {
      case "not_a_team_member":
        dispatch(teamUserNotAMemberError(member));
        // Another member has gone already: the player can go on. Whether the player is still in, the list tells.
        if (member.userId === selectCurrentUserId(getState())) dispatch(handleUserKick());
        else dispatch(fetchMembers(member.teamId));
        return true;
      case "unknown_team":
        // The whole team is unknown, so it doesn't matter which member the request was about: the
        // player is treated as being out of it.
        dispatch(handleUserKick());
        dispatch(userTeamUnknownError({ teamId: member.teamId }));
        return true;
      case "forbidden":
        dispatch(UiActions.showPopup("unexpected-error"));
        // The refusal may mean that roles have changed, so the list is fetched again besides the
        // popup.
        dispatch(fetchMembers(member.teamId));
        return true;
      default:
        return false;
    }
  };

/**
 * The three steps take the same member, so one function can drive kicking, promoting and demoting
 * alike.
 */
type Steps = Record<"start" | "succeed" | "fail", (member: Member) => { type: string }>;

/** The member shows how far it has come. What another admin has done before is done. */
const changeMember =
  (request: (userId: number) => Promise<void>, { start, succeed, fail }: Steps) =>
  (userId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Read once before the request. The later actions name this team even if the player's own team
    // has changed in the meantime.
    const teamId = selectCurrentUserTeamId(getState());
    if (!teamId) return;
    const member = { teamId, userId };
    dispatch(start(member));
    try {
      await request(userId);
      memberAnswers.hear(teamId);
      dispatch(succeed(member));
    } catch (error) {
      // An error from elsewhere leaves `type` undefined and so ends in the last branch, as an
      // ordinary failure.
      const { type, secondsRemaining = 0 } = isApiError(error) ? error.serverInfo : {};
      if (type === "kick_cooldown") {
        // The waiting time goes along, or 0 if the server names none. This action takes the place
        // of `fail`, so the general handler isn't asked either.
        dispatch(kickMemberCoolDownError({ ...member, secondsRemaining }));
      } else if (type === "already_promoted" || type === "already_demoted") {
        // The role is already what the player wanted, so the store takes the same step as after a
        // request that went through.
        dispatch(succeed(member));
      } else {
        // The status leaves its loading state first, whatever the error is. The handler then deals
        // with errors that concern the whole team, and its answer isn't needed here.
        dispatch(fail(member));
        dispatch(handleTeamMemberError(error, member));
      }
    }
  };

/**
 * The arrow looks the method up on `ApiClient` at each call, which keeps its `this` and lets a spy
 * set later take effect.
 */
export const kickMember = changeMember((userId) => ApiClient.kickMember(userId), {
  start: kickMemberStart,
  succeed: kickMemberSuccess,
  fail: kickMemberError,
});
export const promoteMember = changeMember((userId) => ApiClient.promoteMember(userId), {
  start: promoteMemberStart,
  succeed: promoteMemberSuccess,
  fail: promoteMemberError,
});
export const demoteMember = changeMember((userId) => ApiClient.demoteMember(userId), {
  start: demoteMemberStart,
  succeed: demoteMemberSuccess,
  fail: demoteMemberError,
});

/** Asks somebody of the player's own team to become a friend. */
export const sendFriendRequestToMember =
  (userId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const teamId = selectCurrentUserTeamId(getState());
    if (!teamId) return;
    const member = { teamId, userId };
    // Uses the member's invite status, so the button in the row can show the progress.
    dispatch(friendTeamInviteStart(member));
    try {
      await ApiClient.sendFriendRequestToMember(userId);
      dispatch(friendTeamInviteSuccess(member));
    } catch (error) {
      switch (isApiError(error) && error.serverInfo.type) {
        case "friend_request_already_exists":
          // A request is already under way, which is what the player wanted, so it counts as sent.
          // The return keeps the error below from overwriting it.
          dispatch(friendTeamInviteSuccess(member));
          return;
        case "already_friends":
          // The friends known here are out of date. They are fetched before the status changes
          // below, and with the new friendship the row no longer offers a request.
          await dispatch(fetchFriends(true));
          break;
        case "current_user_reached_friend_limit":
          dispatch(UiActions.showPopup("invite-link-current-user-reached-friend-limit"));
      }
      // Reached after the cases that break, and by errors that match no case, so the status
      // doesn't stay at loading.
      dispatch(friendTeamInviteError(member));
    }
  };
