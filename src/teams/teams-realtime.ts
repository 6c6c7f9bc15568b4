/*
 * Turns the server's messages about teams into fresh requests. Two of the reactions take the
 * team's id from the message, whose shape isOfTeam describes; a risen level needs none, as it asks
 * for the current team.
 */
import { news, newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { fetchCurrent, fetchMembers, handleRoleChange } from "./fetch-teams-thunks.ts";

const isOfTeam = isRecordWith({ teamId: isNumber });

export const teamReactions: RealtimeReactions = {
  team_level_upgraded: news("team", (dispatch) => dispatch(fetchCurrent())),
  team_member_role_changed: newsWith("team", isOfTeam, (dispatch, { teamId }) =>
    dispatch(handleRoleChange(teamId)),
  ),
  /** Somebody has come or gone, maybe the player. */
  team_member_state_changed: newsWith("team", isOfTeam, (dispatch, { teamId }) =>
    dispatch(fetchMembers(teamId)),
  ),
};
