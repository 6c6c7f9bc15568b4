import { LINE_RESTORED, type RealtimeReactions, withPayload } from "#core/realtime/realtime-reactions.ts";
import { isNumber, isRecordWith } from "#core/utils/shapes.ts";
import { catchUpWithTeam, fetchCurrent, fetchMembers, handleRoleChange } from "./fetch-teams-thunks.ts";

const isOfTeam = isRecordWith({ teamId: isNumber });

export const teamReactions: RealtimeReactions = {
  [LINE_RESTORED]: (dispatch) => dispatch(catchUpWithTeam()),
  team_level_upgraded: (dispatch) => dispatch(fetchCurrent()),
  team_member_role_changed: withPayload(isOfTeam, (dispatch, { teamId }) =>
    dispatch(handleRoleChange(teamId)),
  ),
  /** Somebody has come or gone, maybe the player. */
  team_member_state_changed: withPayload(isOfTeam, (dispatch, { teamId }) => dispatch(fetchMembers(teamId))),
};
