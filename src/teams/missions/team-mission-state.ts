import { createReducer } from "@reduxjs/toolkit";
import type { MissionContributorRecord, MissionGoalKey, TeamMissionRecord } from "#core/data/team-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import { teamMissionActions } from "./team-mission-actions.ts";

export interface TeamMission extends TeamMissionRecord {
  /** The goal that the team has just reached. */
  goalReached?: MissionGoalKey;
}

type MissionContributors = Partial<Record<MissionGoalKey | "current", readonly MissionContributorRecord[]>>;

/** The missions that have been fetched; the current one is the player's `lastMissionId`. */
export interface TeamMissionState {
  entities: Map<number, TeamMission>;
  /** By mission id and goal; "current" while the mission runs. */
  contributors: Map<number, MissionContributors>;
}

const initialState: TeamMissionState = { entities: new Map(), contributors: new Map() };

export const selectTeamMissionById = (missionId: number) => (state: RootState) =>
  state.get("teamMission").entities.get(missionId);
export const selectMissionContributors = (missionId: number) => (state: RootState) =>
  state.get("teamMission").contributors.get(missionId);

/** A mission that hasn't been fetched has nothing to change. */
const change = ({ entities }: TeamMissionState, missionId: number, changes: Partial<TeamMission>) => {
  const mission = entities.get(missionId);
  if (mission) Object.assign(mission, changes);
};

export const teamMissionReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(teamMissionActions.receive, ({ entities }, { payload: { teamMission } }) => {
      entities.set(teamMission.id, teamMission);
    })
    .addCase(teamMissionActions.started, (state, { payload: { missionId, secondsRemaining } }) =>
      change(state, missionId, { state: "started", secondsRemaining }),
    )
    .addCase(teamMissionActions.statusUpdated, (state, { payload: { missionId, missionState } }) =>
      change(state, missionId, { state: missionState }),
    )
    .addCase(teamMissionActions.progressUpdate, (state, { payload: { missionProgress } }) =>
      change(state, missionProgress.missionId, { collectedAmount: missionProgress.collectedAmount }),
    )
    .addCase(teamMissionActions.goalReached, (state, { payload: { missionId, goalKey } }) =>
      change(state, missionId, { goalReached: goalKey }),
    )
    .addCase(teamMissionActions.summonSuccess, (state, { payload: { missionId } }) =>
      change(state, missionId, { summoned: true }),
    )
    .addCase(teamMissionActions.contributorsReceive, ({ contributors }, { payload }) => {
      const known = contributors.get(payload.missionId);
      contributors.set(payload.missionId, { ...known, [payload.goalKey]: payload.contributors });
    });
});
