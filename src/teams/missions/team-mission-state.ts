import { createSlice } from "@reduxjs/toolkit";
import type { MissionContributorRecord, MissionGoalKey, TeamMissionRecord } from "#core/data/team-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { teamMissionActions } from "./team-mission-actions.ts";

export interface TeamMission extends TeamMissionRecord {
  /** The goal that the team has just reached. */
  goalReached?: MissionGoalKey;
}

/** The missions that have been fetched; the current one is the player's `lastMissionId`. */
export interface TeamMissionState {
  entities: Map<number, TeamMission>;
  /** By mission id and goal; "current" while the mission runs. */
  contributors: Map<number, Partial<Record<MissionGoalKey | "current", MissionContributorRecord[]>>>;
}

const initialState: TeamMissionState = { entities: new Map(), contributors: new Map() };

export const selectTeamMissionById = (missionId: number) => (state: RootState) =>
  state.get("teamMission").entities.get(missionId);

export const TeamMissionSlice = createSlice({
  name: "teamMission",
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder.addCase(teamMissionActions.receive, ({ entities }, { payload: { teamMission } }) => {
      entities.set(teamMission.id, teamMission);
    });
  },
});
