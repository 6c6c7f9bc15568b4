/*
 * Gathers the requests for missions and their contributors, and the one that reminds a team. Each
 * fetch names the type of its answer and passes a shape check for the one field it needs, because
 * the type by itself checks nothing at run time.
 */
import { path, sendRequest } from "#core/api/request.ts";
import { sendUntilHeard } from "#core/api/send-until-heard.ts";
import { isList, isRecordOf } from "#core/utils/shapes.ts";
import type { ApiTeamMission, MissionContributorRecord, MissionGoalKey } from "../team-contest-records.ts";

interface MissionAnswer {
  mission: ApiTeamMission;
}
interface ContributorsAnswer {
  missionContributors: MissionContributorRecord[];
}

export const teamMissionApi = {
  /** Of the player's team, whether it still runs or not. */
  fetchLastTeamMission: () =>
    sendRequest<MissionAnswer>("GET", path`v2/missions/last`, {}, { mission: isRecordOf }),

  // Asks by team, so the caller needn't know the mission's id; `fetchMissionById` is the way when
  // the id is known.
  fetchCurrentTeamMission: (teamId: number) =>
    sendRequest<MissionAnswer>("GET", path`v2/teams/${teamId}/missions/current`, {}, { mission: isRecordOf }),

  fetchMissionById: (missionId: number) =>
    sendRequest<MissionAnswer>("GET", path`v2/missions/${missionId}`, {}, { mission: isRecordOf }),

  // The running standing goes by team id, while the standing at a goal goes by mission id and goal
  // key.
  fetchCurrentTeamMissionContributors: (teamId: number) =>
    sendRequest<ContributorsAnswer>(
      "GET",
      path`v2/teams/${teamId}/missions/current/contributors`,
      {},
      { missionContributors: isList },
    ),

  /** As they stood when the team had reached the goal. */
  fetchTeamMissionContributorsByGoalKey: (missionId: number, goalKey: MissionGoalKey) =>
    sendRequest<ContributorsAnswer>(
      "GET",
      path`v2/missions/${missionId}/contributors/${goalKey}`,
      {},
      { missionContributors: isList },
    ),

  /** Reminds all members to play. */
  summonTeam: (missionId: number) => sendUntilHeard("POST", path`v2/missions/${missionId}/summon`),
};
