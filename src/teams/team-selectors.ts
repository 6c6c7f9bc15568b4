/** What follows from the player's team, its members, and the teams to choose from. */
import { createSelector } from "@reduxjs/toolkit";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { RootState } from "#core/store/root-state.ts";
import {
  selectCurrentUser,
  selectCurrentUserId,
  selectCurrentUserLevel,
  selectCurrentUserTeamId,
} from "#profile/current-user-state.ts";
import { selectLevel } from "#profile/level-state.ts";
import { isTeamFull } from "./team-records.ts";
import {
  selectMemberOfTeamByUserId,
  selectMembersForTeam,
  selectSuitableIds,
  selectTeamById,
  selectTeams,
  selectTeamsState,
} from "./teams-state.ts";

/** Nothing for a player without a team, and until the team has come. */
const current = (state: RootState) => selectTeamById(selectCurrentUserTeamId(state))(state);

const membersOfCurrent = (state: RootState) =>
  current(state) && selectMembersForTeam(selectCurrentUserTeamId(state))(state);

/** The player, as one of the own team's members. */
const userMember = (state: RootState) =>
  selectMemberOfTeamByUserId(selectCurrentUserTeamId(state), selectCurrentUserId(state))(state);

/** Only once the server has said that no team suits the player. */
const isCreatingForFree = (state: RootState) => selectTeamsState(state).isNoneSuitable;

export const TeamSelectors = {
  current,
  userMember,
  /** In the own team. The list of its members is the newest word on it; the team itself does until that is there. */
  userRole: (state: RootState) => userMember(state)?.role ?? current(state)?.currentMembershipRole,
  isUserAdmin: (state: RootState) => userMember(state)?.role === "admin",
  hasCurrentTeamCoAdmin: (state: RootState) =>
    membersOfCurrent(state)?.some(({ role }) => role === "coadmin") ?? false,
  memberIds: createSelector([membersOfCurrent], (members = []) => members.map(({ userId }) => userId)),
  isFull: (state: RootState) => {
    const team = current(state);
    return team !== undefined && isTeamFull(team);
  },

  /** Those that the player may join. */
  suitable: createSelector([selectTeams, selectSuitableIds], (teams, suitableIds) =>
    [...teams.values()].filter(({ id }) => suitableIds.includes(id)).sort((one, other) => one.id - other.id),
  ),
  hasSuitableTeamSuggestion: (state: RootState) =>
    !selectCurrentUserTeamId(state) &&
    selectCurrentUserLevel(state) >= selectSettings(state).teamMissions.minLevel &&
    selectSuitableIds(state).length > 0,

  isCreatingForFree,
  hasNotEnoughCreditsForCreating: (state: RootState) => {
    const { teamCreationCosts = 0 } = selectLevel(state);
    const wasRefused = state.get("uiTeams").get("teamCreateErrorType") === "insufficient_credits";
    return !isCreatingForFree(state) && (wasRefused || selectCurrentUser(state).credits < teamCreationCosts);
  },
};
