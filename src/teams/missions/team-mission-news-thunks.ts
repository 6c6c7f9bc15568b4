/** What the player hears of the team's mission while it goes on. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { InGameThunks } from "#game/session/in-game/in-game-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId } from "#profile/current-user-state.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import { fetchCurrent } from "../fetch-teams-thunks.ts";
import type { MissionGoalKey } from "../team-contest-records.ts";
import { TeamSelectors } from "../team-selectors.ts";
import { type MissionProgress, teamMissionActions } from "./team-mission-actions.ts";
import { isCurrentMission, TeamMissionSelectors } from "./team-mission-selectors.ts";
import { TeamMissionOperations } from "./team-mission-thunks.ts";

/** So many times the team's usual highest bet make a win that everybody hears of. */
const BROADCAST_MULTIPLIER = 10;

/** Tells of another member's great win. */
export const notifyTeamMissionBroadcastedContribution =
  ({ missionId, contribution }: MissionProgress): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A snapshot from before the requests below. It serves for the player, the mission and the
    // settings, but what a request brings has to be read with a fresh `getState()`.
    const state = getState();
    const { userId, collectedAmount } = contribution;
    // The player's own wins and those for another mission end here, before anything is requested.
    if (userId === selectCurrentUserId(state) || TeamMissionSelectors.current(state)?.id !== missionId)
      return;
    if (!TeamSelectors.current(state)) await dispatch(fetchCurrent());
    const medianMaxBet = TeamSelectors.current(getState())?.medianMaxBet;
    // A setting of 0 counts as not set, because of `||`, and the constant applies.
    const multiplier =
      selectSettings(state).application.teamMissionsContributionBroadcastMedianMaxBetMultiplier ||
      BROADCAST_MULTIPLIER;
    // With a median of 2,000 and a multiplier of 10 a win of 20,000 is told and one of 19,999
    // isn't. Without a median there is nothing to measure by, so nothing is told.
    if (!medianMaxBet || collectedAmount < multiplier * medianMaxBet) return;
    // Awaited so that the profile request is through before the notification, which carries just
    // the user's id, is added.
    await dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId));
    await dispatch(
      InGameThunks.addIngameNotification({
        type: "TEAM_BIG_WIN",
        id: `team_big_win_${userId}_${Date.now()}`,
        data: { userId, collectedAmount },
      }),
    );
  };

const tellOfGoal = (missionId: number, goalKey: MissionGoalKey) =>
  InGameThunks.addIngameNotification({
    type: "TEAM_MISSION_GOAL_REACHED",
    id: `team_mission_goal_reached_${goalKey}`,
    data: { missionId, goalKey },
  });

export const notifyMissionGoalReached =
  (missionId: number, goalKey: MissionGoalKey): AppThunk =>
  (dispatch, getState) => {
    // Marks the goal on the mission until the next `progressUpdate` clears it.
    dispatch(teamMissionActions.goalReached({ missionId, goalKey }));
    // The places are worth something else for the next goal.
    if (isCurrentMission(missionId, getState())) {
      dispatch(TeamMissionOperations.fetchCurrentContributors(missionId));
    }
    dispatch(tellOfGoal(missionId, goalKey));
  };

export const notifyMissionCompleted =
  (missionId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // Set at once, without waiting for the request below. An answer with an earlier state can't
    // undo it, since the reducer keeps the later phase. A mission that isn't in the store is left
    // alone here and comes in with the fetch.
    dispatch(teamMissionActions.statusUpdated({ missionId, missionState: "completed" }));
    // Checked before the fetch, so the film starts without delay, and only for a player who is in
    // the current mission's game at this moment.
    if (TeamMissionSelectors.isPlayingMissionGame(getState())) {
      dispatch(UiActions.showOverlay("team-mission-completed"));
    }
    await dispatch(TeamMissionOperations.fetchTeamMission(missionId));
    // The end of the mission is told as its final goal, after the fetch has finished.
    await dispatch(tellOfGoal(missionId, "finalGoal"));
  };
