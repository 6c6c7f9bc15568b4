import { path, sendRequest } from "#core/api/request.ts";
import type { ApiTeamMission } from "#core/data/team-records.ts";

export const teamMissionApi = {
  fetchMissionById: (missionId: number) =>
    sendRequest<{ mission: ApiTeamMission }>("GET", path`v2/missions/${missionId}`),
};
