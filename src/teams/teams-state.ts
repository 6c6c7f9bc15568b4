import { createSlice, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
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

const NO_TEAM = 0;

const initialState: TeamsState = {
  entities: new Map(),
  membersByTeamId: new Map(),
  suitableIds: [],
  inviteLinkInitializationStatus: "INITIALIZING",
  suitableInitializationStatus: "INITIALIZING",
  didFetchSuitables: false,
};

const selectTeams = (state: RootState) => state.get("teams");

/** Nothing for a player without a team, and until the team has come. */
const current = (state: RootState) =>
  selectTeams(state).entities.get(selectCurrentUserTeamId(state) ?? NO_TEAM);

const selectMembersForTeam = (teamId: number) => (state: RootState) =>
  selectTeams(state).membersByTeamId.get(teamId);

const selectMemberOfTeamByUserId = (teamId: number, userId: number) => (state: RootState) =>
  selectMembersForTeam(teamId)(state)?.find((member) => member.userId === userId);

export const TeamSelectors = { current, selectMembersForTeam, selectMemberOfTeamByUserId };

interface MemberInvite {
  teamId: number;
  friendId: number;
}

const setInviteStatus =
  (inviteStatus: TeamMemberRecord["inviteStatus"]) =>
  (state: TeamsState, { payload }: PayloadAction<MemberInvite>) => {
    const members = state.membersByTeamId.get(payload.teamId);
    const member = members?.find(({ userId }) => userId === payload.friendId);
    if (member) member.inviteStatus = inviteStatus;
  };

export const TeamsSlice = createSlice({
  name: "teams",
  initialState,
  reducers: {
    teamReceive(state, { payload }: PayloadAction<{ team: TeamRecord }>) {
      state.entities.set(payload.team.id, payload.team);
    },
    teamMembersReceive(
      state,
      { payload }: PayloadAction<{ teamId: number; teamMembers: TeamMemberRecord[] }>,
    ) {
      state.membersByTeamId.set(payload.teamId, payload.teamMembers);
    },
    /** The player asks a member to become a friend. */
    friendTeamInviteStart: setInviteStatus("LOADING"),
    friendTeamInviteSuccess: setInviteStatus("INVITED"),
    friendTeamInviteError: setInviteStatus("ERROR"),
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
