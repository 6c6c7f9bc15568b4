import { createAction } from "@reduxjs/toolkit";
import type { TeamMissionRecord } from "#core/data/team-records.ts";

export const teamMissionActions = {
  /** `isCurrent` when it is the mission that the player's team works on. */
  receive: createAction<{ teamMission: TeamMissionRecord; isCurrent: boolean }>("teamMission/receive"),
  fetchNext: createAction("teamMission/fetchNext"),
  currentNotAvailable: createAction("teamMission/currentNotAvailable"),
};
