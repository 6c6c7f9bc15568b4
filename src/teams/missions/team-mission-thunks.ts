import { ApiClient } from "#core/api/api-client.ts";
import { type ApiTeamMission, mapApiTeamMission } from "#core/data/team-records.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { GameListThunks } from "#lobby/state/game-list-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { teamMissionActions } from "./team-mission-actions.ts";

/** The mission's game need not be one of the lobby's. */
const receiveTeamMission =
  (mission: ApiTeamMission, isCurrent = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { gameId } = mission;
    await dispatch(GameListThunks.fetchGamesByIds({ gameIds: [gameId], isMission: true }));
    const game = selectGameById(gameId)(getState());
    const teamMission = mapApiTeamMission(mission, game?.status === "active" ? game : undefined);
    const { state, secondsRemaining } = teamMission;
    if (state === "started" && secondsRemaining) CountdownRegistry.register("TEAM_MISSION", secondsRemaining);
    else CountdownRegistry.clear("TEAM_MISSION");
    dispatch(teamMissionActions.receive({ teamMission, isCurrent }));
  };

/** One that can't be fetched stays as it was known. */
const fetchTeamMission =
  (missionId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      const { mission } = await ApiClient.fetchMissionById(missionId);
      await dispatch(receiveTeamMission(mission));
    } catch {}
  };

export const TeamMissionOperations = { receiveTeamMission, fetchTeamMission };
