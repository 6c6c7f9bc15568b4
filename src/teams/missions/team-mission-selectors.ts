import type { TeamMissionRecord } from "#core/data/team-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectCurrentUser } from "#profile/current-user-state.ts";
import { selectTeamMissionById } from "./team-mission-state.ts";

/** The mission that the player's team works on, or its last one. */
const current = (state: RootState) => {
  const missionId = selectCurrentUser(state).lastMissionId;
  return missionId ? selectTeamMissionById(missionId)(state) : undefined;
};

const isMissionStartedOrCreated = (state: RootState) => {
  const missionState = current(state)?.state;
  return missionState === "created" || missionState === "started";
};

export const TeamMissionSelectors = { current, isMissionStartedOrCreated };

export const getMissionGameId = (mission?: TeamMissionRecord) => mission?.game?.id;
