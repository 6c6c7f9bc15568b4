import { createAction } from "@reduxjs/toolkit";
import type { MissionContributorRecord, MissionGoalKey, TeamMissionRecord } from "../team-contest-records.ts";

/** A member's win in the mission's game, and what the team has won there with it. */
export interface MissionProgress {
  missionId: number;
  collectedAmount: number;
  contribution: { userId: number; collectedAmount: number };
}

export const teamMissionActions = {
  /** `isCurrent` when it is the mission that the player's team works on. */
  receive: createAction<{ teamMission: TeamMissionRecord; isCurrent: boolean }>("teamMission/receive"),
  fetchNext: createAction("teamMission/fetchNext"),
  currentNotAvailable: createAction("teamMission/currentNotAvailable"),
  /** The server hasn't said which mission it is. */
  currentLost: createAction("teamMission/currentLost"),
  started: createAction<{ missionId: number; secondsRemaining: number }>("teamMission/started"),
  statusUpdated: createAction<{ missionId: number; missionState: TeamMissionRecord["state"] }>(
    "teamMission/statusUpdated",
  ),
  progressUpdate: createAction<{ missionProgress: MissionProgress }>("teamMission/progressUpdate"),
  goalReached: createAction<{ missionId: number; goalKey: MissionGoalKey }>("teamMission/goalReached"),
  contributorsReceive: createAction<{
    missionId: number;
    /** "current" while the mission runs. */
    goalKey: MissionGoalKey | "current";
    contributors: readonly MissionContributorRecord[];
  }>("teamMission/contributorsReceive"),
  summonSuccess: createAction<{ missionId: number }>("teamMission/summonSuccess"),
  summonError: createAction<{ missionId: number }>("teamMission/summonError"),
};
