import { createSlice, isAnyOf, type PayloadAction } from "@reduxjs/toolkit";
import type { RootState } from "#core/store/root-state.ts";
import { popupHide } from "#overlays/ui-actions.ts";
import type { TeamInviteRecord, TeamMemberRecord, TeamRecord } from "./team-records.ts";
import {
  kickMemberCoolDownError,
  type Member,
  noSuitableAvailable,
  teamChangeSuccess,
  teamCreateSuccess,
  teamLeaveSuccess,
  teamUpdateSuccess,
  teamUserNotAMemberError,
  userTeamUnknownError,
} from "./teams-actions.ts";

type InitializationStatus = "INITIALIZING" | "READY" | "ERROR";

export interface TeamsState {
  /** All that were fetched, whoever is in them. */
  entities: Map<number, TeamRecord>;
  /** In the server's order. */
  membersByTeamId: Map<number, TeamMemberRecord[]>;
  /** Teams that could not be fetched, or not their members, with the other id by which to ask for them. */
  missing: Map<number, string | undefined>;
  /** Teams that the player may join. */
  suitableIds: number[];
  /** The server has said that there are none. Not knowing of any yet is something else. */
  isNoneSuitable: boolean;
  suitableInitializationStatus: InitializationStatus;
  didFetchSuitables: boolean;
  /** By which the player invites others to the own team. */
  inviteLink?: string;
  inviteLinkInitializationStatus: InitializationStatus;
  /** The player was invited by this one. */
  teamInvite?: TeamInviteRecord;
  /** By team. Another invitation may come while the player still looks at the team of the last one. */
  inviteTokens: Map<number, string>;
  /** Whether the team shall be open, as the player has just chosen; the server doesn't know yet. */
  visibilityChoice?: VisibilityChoice;
}

interface VisibilityChoice {
  teamId: number;
  isPublic: boolean;
}

const initialState: TeamsState = {
  entities: new Map(),
  membersByTeamId: new Map(),
  missing: new Map(),
  suitableIds: [],
  isNoneSuitable: false,
  suitableInitializationStatus: "INITIALIZING",
  didFetchSuitables: false,
  inviteLinkInitializationStatus: "INITIALIZING",
  inviteTokens: new Map(),
};

export const selectTeamsState = (state: RootState) => state.get("teams");
export const selectTeams = (state: RootState) => selectTeamsState(state).entities;
export const selectMembersByTeamId = (state: RootState) => selectTeamsState(state).membersByTeamId;
export const selectSuitableIds = (state: RootState) => selectTeamsState(state).suitableIds;
export const selectTeamInvite = (state: RootState) => selectTeamsState(state).teamInvite;
export const selectInviteToken = (teamId: number) => (state: RootState) =>
  selectTeamsState(state).inviteTokens.get(teamId);

export const selectTeamById = (teamId: number | null | undefined) => (state: RootState) =>
  teamId ? selectTeams(state).get(teamId) : undefined;
export const selectMembersForTeam = (teamId: number | null | undefined) => (state: RootState) =>
  teamId ? selectMembersByTeamId(state).get(teamId) : undefined;
export const selectMemberOfTeamByUserId =
  (teamId: number | null | undefined, userId: number | undefined) => (state: RootState) =>
    selectMembersForTeam(teamId)(state)?.find((member) => member.userId === userId);

/** For an action about a member. Of one who isn't listed nothing is known. */
const changeMember =
  (changes: Partial<TeamMemberRecord>) =>
  ({ membersByTeamId }: TeamsState, { payload }: PayloadAction<Member>) => {
    const member = membersByTeamId.get(payload.teamId)?.find(({ userId }) => userId === payload.userId);
    if (member) Object.assign(member, changes);
  };

/** The server's list knows neither whom the player has asked to become a friend, nor what still waits for an answer. */
function statusToKeep(member: TeamMemberRecord | undefined): Partial<TeamMemberRecord> {
  const ifLoading = (status?: "LOADING" | "ERROR") => (status === "LOADING" ? status : undefined);
  return {
    inviteStatus: member?.inviteStatus,
    kickMemberStatus: ifLoading(member?.kickMemberStatus),
    leaveMemberStatus: ifLoading(member?.leaveMemberStatus),
    changeMemberRoleStatus: ifLoading(member?.changeMemberRoleStatus),
  };
}

const removeMember = ({ membersByTeamId }: TeamsState, { teamId, userId }: Member) => {
  const members = membersByTeamId.get(teamId);
  if (members) {
    membersByTeamId.set(
      teamId,
      members.filter((member) => member.userId !== userId),
    );
  }
};

/** With the player's choice, as long as the server doesn't know of it. */
const storeTeam = ({ entities, visibilityChoice: choice }: TeamsState, team: TeamRecord) =>
  entities.set(team.id, choice?.teamId === team.id ? { ...team, isPublic: choice.isPublic } : team);

const setVisibility = ({ entities }: TeamsState, { teamId, isPublic }: VisibilityChoice) => {
  const team = entities.get(teamId);
  if (team) team.isPublic = isPublic;
};

const removeTeam = (state: TeamsState, { payload: { teamId } }: PayloadAction<{ teamId: number }>) => {
  state.entities.delete(teamId);
  state.membersByTeamId.delete(teamId);
  state.missing.set(teamId, undefined);
};

export const TeamsSlice = createSlice({
  name: "teams",
  initialState,
  reducers: {
    teamReceive(state, { payload: { team } }: PayloadAction<{ team: TeamRecord }>) {
      storeTeam(state, team);
    },
    teamFetchStart({ missing }, { payload }: PayloadAction<{ teamId: number }>) {
      missing.delete(payload.teamId);
    },
    teamFetchError({ missing }, { payload }: PayloadAction<{ teamId: number; hashedTeamId?: string }>) {
      missing.set(payload.teamId, payload.hashedTeamId);
    },
    teamUnknown: removeTeam,
    teamVisibilityChosen(state, { payload }: PayloadAction<VisibilityChoice>) {
      state.visibilityChoice = payload;
      setVisibility(state, payload);
    },
    /** The server has taken the choice, or the old one stands. */
    teamVisibilityUpdated(state, { payload }: PayloadAction<VisibilityChoice>) {
      state.visibilityChoice = undefined;
      setVisibility(state, payload);
    },

    suitableTeamsFetchStart(state) {
      state.suitableInitializationStatus = "INITIALIZING";
      state.didFetchSuitables = true;
    },
    suitableTeamsReceive(state, { payload: { teams } }: PayloadAction<{ teams: readonly TeamRecord[] }>) {
      state.suitableInitializationStatus = "READY";
      state.suitableIds = teams.map(({ id }) => id);
      state.isNoneSuitable = teams.length === 0;
      for (const team of teams) storeTeam(state, team);
    },
    /** Also when there are none. */
    suitableTeamsFetchError(state) {
      state.suitableInitializationStatus = "ERROR";
    },

    teamMembersReceive(
      { entities, membersByTeamId },
      { payload }: PayloadAction<{ teamId: number; members: readonly TeamMemberRecord[] }>,
    ) {
      const known = new Map(membersByTeamId.get(payload.teamId)?.map((member) => [member.userId, member]));
      const members = payload.members.map((member) => ({
        ...member,
        ...statusToKeep(known.get(member.userId)),
      }));
      membersByTeamId.set(payload.teamId, members);
      const team = entities.get(payload.teamId);
      if (team) team.currentMemberCount = members.length;
    },
    kickMemberStart: changeMember({ kickMemberStatus: "LOADING" }),
    kickMemberError: changeMember({ kickMemberStatus: "ERROR" }),
    /** The server's own list may have come before, without the member. */
    kickMemberSuccess(state, { payload }: PayloadAction<Member>) {
      removeMember(state, payload);
      const team = state.entities.get(payload.teamId);
      const members = state.membersByTeamId.get(payload.teamId);
      if (team && members) team.currentMemberCount = members.length;
    },
    promoteMemberStart: changeMember({ changeMemberRoleStatus: "LOADING" }),
    promoteMemberError: changeMember({ changeMemberRoleStatus: "ERROR" }),
    promoteMemberSuccess: changeMember({ changeMemberRoleStatus: undefined, role: "coadmin" }),
    demoteMemberStart: changeMember({ changeMemberRoleStatus: "LOADING" }),
    demoteMemberError: changeMember({ changeMemberRoleStatus: "ERROR" }),
    demoteMemberSuccess: changeMember({ changeMemberRoleStatus: undefined, role: "member" }),
    teamLeaveStart: changeMember({ leaveMemberStatus: "LOADING" }),
    teamLeaveError: changeMember({ leaveMemberStatus: "ERROR" }),
    /** The player asks a member to become a friend. */
    friendTeamInviteStart: changeMember({ inviteStatus: "LOADING" }),
    friendTeamInviteSuccess: changeMember({ inviteStatus: "INVITED" }),
    friendTeamInviteError: changeMember({ inviteStatus: "ERROR" }),

    inviteLinkFetchStart(state) {
      state.inviteLinkInitializationStatus = "INITIALIZING";
    },
    inviteLinkFetchError(state) {
      state.inviteLinkInitializationStatus = "ERROR";
    },
    inviteLinkReceive(state, { payload }: PayloadAction<{ inviteLink: string }>) {
      state.inviteLinkInitializationStatus = "READY";
      state.inviteLink = payload.inviteLink;
    },

    teamInviteReceive(state, { payload }: PayloadAction<{ teamInvite: TeamInviteRecord }>) {
      state.teamInvite = payload.teamInvite;
    },
    /** The team to which the player is invited. */
    invitedTeamReceive(
      { entities, inviteTokens },
      { payload: { team, inviteToken } }: PayloadAction<{ team: TeamRecord; inviteToken: string }>,
    ) {
      entities.set(team.id, team);
      inviteTokens.set(team.id, inviteToken);
    },
  },
  extraReducers(builder) {
    builder
      .addCase(noSuitableAvailable, (state) => {
        state.suitableIds = [];
        state.isNoneSuitable = true;
      })
      // Whoever closes the invitation doesn't want to follow it.
      .addCase(popupHide, (state, { payload }) => {
        if (payload.type === "team-invitation-received") state.teamInvite = undefined;
      })
      .addCase(kickMemberCoolDownError, changeMember({ kickMemberStatus: "ERROR" }))
      .addCase(userTeamUnknownError, removeTeam)
      .addCase(teamUpdateSuccess, (state, { payload: { team } }) => {
        storeTeam(state, team);
      })
      .addMatcher(isAnyOf(teamLeaveSuccess, teamUserNotAMemberError), (state, { payload }) => {
        state.inviteLink = undefined;
        removeMember(state, payload);
      })
      // What suits the player has to be asked anew, once there is no team again.
      .addMatcher(isAnyOf(teamChangeSuccess, teamCreateSuccess), (state, { payload: { team } }) => {
        state.entities.set(team.id, team);
        state.suitableIds = [];
        state.isNoneSuitable = false;
        state.teamInvite = undefined;
        state.inviteTokens = new Map();
        state.inviteLink = undefined;
      });
  },
});
