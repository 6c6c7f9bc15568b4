import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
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

export const TeamsSlice = createSlice({
  name: "teams",
  initialState,
  reducers: {
    suitableTeamsFetchStart(state) {
      state.suitableInitializationStatus = "INITIALIZING";
      state.didFetchSuitables = true;
    },
    suitableTeamsReceive(state, { payload }: PayloadAction<{ teams: readonly TeamRecord[] }>) {
      state.suitableInitializationStatus = "READY";
      state.suitableIds = payload.teams.map(({ id }) => id);
      for (const team of payload.teams) state.entities.set(team.id, team);
    },
    /** Also when there are none. */
    suitableTeamsFetchError(state) {
      state.suitableInitializationStatus = "ERROR";
    },
  },
});
