/** Which mission the player's team works on, and how it goes on. */
import { ApiClient } from "#core/api/api-client.ts";
import { hasTimedOut, isApiError } from "#core/api/request.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { type ApiTeamMission, mapApiTeamMission } from "../team-contest-records.ts";
import {
  awaitContributors,
  fetchContributorsOf,
  fetchCurrentContributors,
  fetchMissionContributorsByGoal,
  meetContributor,
} from "./mission-contributors-thunks.ts";
import { teamMissionActions } from "./team-mission-actions.ts";
import { isCurrentMission, TeamMissionSelectors } from "./team-mission-selectors.ts";

/** A late answer brings nothing back: neither the team that the player has left, nor the mission before this one. */
const isOutdated = (mission: ApiTeamMission, state: RootState) => {
  const isOver = mission.state === "completed" || mission.state === "failed";
  const hasNextBegun =
    !isCurrentMission(mission.id, state) && TeamMissionSelectors.isMissionStartedOrCreated(state);
  return mission.teamId !== selectCurrentUserTeamId(state) || (isOver && hasNextBegun);
};

/** The mission's game need not be one of the lobby's. */
const receiveTeamMission =
  (mission: ApiTeamMission, isCurrent = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { gameId } = mission;
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], isMission: true }));
    if (isCurrent && isOutdated(mission, getState())) return;
    const game = selectGameById(gameId)(getState());
    const teamMission = mapApiTeamMission(mission, game?.status === "active" ? game : undefined);
    // An earlier one, which still has a bonus for the player, says nothing of the time that is left.
    if (isCurrent || isCurrentMission(mission.id, getState())) {
      const { state, secondsRemaining } = teamMission;
      if (state === "started" && secondsRemaining) {
        CountdownRegistry.register("TEAM_MISSION", secondsRemaining);
      } else {
        CountdownRegistry.clear("TEAM_MISSION");
      }
    }
    dispatch(teamMissionActions.receive({ teamMission, isCurrent }));
  };

/** One that can't be fetched stays as it was known. */
const fetchTeamMission =
  (missionId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      const { mission } = await ApiClient.fetchMissionById(missionId);
      await Promise.all([
        dispatch(receiveTeamMission(mission)),
        isCurrentMission(missionId, getState()) && dispatch(fetchContributorsOf(mission)),
      ]);
    } catch {}
  };

/** The mission that the player's team works on, together with those who play for it. */
const receiveCurrentMission =
  (mission: ApiTeamMission): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    Promise.all([dispatch(receiveTeamMission(mission, true)), dispatch(fetchContributorsOf(mission))]);

/** The one that runs, or has ended last. */
const fetchLastMission = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  if (!teamId) return;
  try {
    const { mission } = await ApiClient.fetchLastTeamMission();
    await dispatch(receiveCurrentMission(mission));
  } catch (error) {
    if (!hasTimedOut(error)) await dispatch(fetchCurrentMission());
    // The player has waited long enough to hear of it.
    else if (selectCurrentUserTeamId(getState()) === teamId) dispatch(teamMissionActions.currentLost());
  }
};

/** Gives whether the server has said which it is. */
const fetchCurrentMission = (): AppThunk<Promise<boolean>> => async (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  if (!teamId) return false;
  try {
    const { mission } = await ApiClient.fetchCurrentTeamMission(teamId);
    await dispatch(receiveCurrentMission(mission));
    return true;
  } catch (error) {
    // It says nothing of the team that the player has joined meanwhile.
    if (selectCurrentUserTeamId(getState()) !== teamId) return false;
    const isNone = isApiError(error) && error.serverInfo.type === "no_mission_available";
    dispatch(isNone ? teamMissionActions.currentNotAvailable() : teamMissionActions.currentLost());
    return isNone;
  }
};

const notifyMissionStarted =
  (start: { missionId: number; secondsRemaining: number }): AppThunk =>
  (dispatch, getState) => {
    if (isCurrentMission(start.missionId, getState())) {
      CountdownRegistry.register("TEAM_MISSION", start.secondsRemaining);
      dispatch(teamMissionActions.started(start));
    } else {
      dispatch(fetchCurrentMission());
    }
  };

/** Shows at once. When it has failed, the player can try again, unless the server says that it is done. */
const summonTeamMembers =
  (missionId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(teamMissionActions.summonSuccess({ missionId }));
    try {
      await ApiClient.summonTeam(missionId);
    } catch {
      dispatch(teamMissionActions.summonError({ missionId }));
      await dispatch(fetchTeamMission(missionId));
    }
  };

export const TeamMissionOperations = {
  receiveTeamMission,
  fetchLastMission,
  fetchCurrentMission,
  fetchTeamMission,
  notifyMissionStarted,
  meetContributor,
  awaitContributors,
  fetchCurrentContributors,
  fetchMissionContributorsByGoal,
  summonTeamMembers,
};
