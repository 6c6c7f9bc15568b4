/*
 * Turns the server's messages about missions into store actions and thunks. Each entry is keyed by
 * the message's name, and those with content also state the shape that their handler relies on.
 * Where a message already says what has changed, the store is updated first and a request for the
 * full mission follows.
 */
import { news, newsWith, type RealtimeReactions } from "#core/realtime/realtime-reactions.ts";
import { camelize } from "#core/utils/app-utils.ts";
import { isNumber, isOneOf, isRecordWith, isText } from "#core/utils/shapes.ts";
import { MISSION_GOALS } from "../team-contest-records.ts";
import { teamMissionActions } from "./team-mission-actions.ts";
import {
  notifyMissionCompleted,
  notifyMissionGoalReached,
  notifyTeamMissionBroadcastedContribution,
} from "./team-mission-news-thunks.ts";
import { TeamMissionOperations } from "./team-mission-thunks.ts";

const isOfMission = isRecordWith({ missionId: isNumber });
const isGoalKey = isOneOf(...MISSION_GOALS);

export const teamMissionReactions: RealtimeReactions = {
  team_mission_created: news("teamMission", (dispatch) => dispatch(TeamMissionOperations.fetchLastMission())),
  team_mission_started: newsWith(
    "teamMission",
    isRecordWith({ missionId: isNumber, secondsRemaining: isNumber }),
    (dispatch, start) => dispatch(TeamMissionOperations.notifyMissionStarted(start)),
  ),
  team_mission_failed: newsWith("teamMission", isOfMission, (dispatch, { missionId }) => {
    // The new state shows at once; the fetch then brings the rest of the mission.
    dispatch(teamMissionActions.statusUpdated({ missionId, missionState: "failed" }));
    dispatch(TeamMissionOperations.fetchTeamMission(missionId));
  }),
  team_mission_completed: newsWith("teamMission", isOfMission, (dispatch, { missionId }) =>
    dispatch(notifyMissionCompleted(missionId)),
  ),
  team_mission_goal_reached: newsWith(
    "teamMission",
    isRecordWith({ missionId: isNumber, goalKey: isText }),
    (dispatch, { missionId, goalKey }) => {
      // The message's spelling of the goal is converted to camel case to match keys such as
      // `finalGoal`. A goal that isn't in `MISSION_GOALS` after that is dropped.
      const goal = camelize(goalKey);
      if (isGoalKey(goal)) dispatch(notifyMissionGoalReached(missionId, goal));
    },
  ),
  "game_event_aggregator_updated Mission": newsWith(
    "teamMission",
    isRecordWith({
      targetId: isNumber,
      userId: isNumber,
      data: isRecordWith({ win: isNumber }),
      change: isRecordWith({ win: isNumber }),
    }),
    (dispatch, { targetId, userId, data, change }) => {
      // `change.win` is this one win and `data.win` the team's sum including it: 200 and 5,000
      // mean that the team had 4,800 before.
      const contribution = { userId, collectedAmount: change.win };
      const missionProgress = { missionId: targetId, collectedAmount: data.win, contribution };
      // Goes first, as it records the win among the recent ones. A ranking that arrives later can
      // then be topped up with the wins it doesn't contain yet.
      dispatch(teamMissionActions.progressUpdate({ missionProgress }));
      dispatch(TeamMissionOperations.meetContributor(targetId, userId));
      // Sent for each win; the thunk itself sorts out the player's own and the small ones.
      dispatch(notifyTeamMissionBroadcastedContribution(missionProgress));
    },
  ),
};
