import { createSlice } from "@reduxjs/toolkit";
import type { TeamInviteRecord, TeamMemberRecord, TeamRecord } from "./team-records.ts";

type InitializationStatus = "INITIALIZING" | "READY" | "ERROR";

export interface TeamsState {
  entities: Map<number, TeamRecord>;
  /** In the server's order. */
  membersByTeamId: Map<number, TeamMemberRecord[]>;
  /** Teams that the player may join. */
  suitableIds: number[];
  inviteLink?: string;
  inviteLinkInitializationStatus: InitializationStatus;
  suitableInitializationStatus: InitializationStatus;
  didFetchSuitables: boolean;
  teamInvite?: TeamInviteRecord;
}

const initialState: TeamsState = {
  entities: new Map(),
  membersByTeamId: new Map(),
  suitableIds: [],
  inviteLinkInitializationStatus: "INITIALIZING",
  suitableInitializationStatus: "INITIALIZING",
  didFetchSuitables: false,
};

export const TeamsSlice = createSlice({ name: "teams", initialState, reducers: {} });
