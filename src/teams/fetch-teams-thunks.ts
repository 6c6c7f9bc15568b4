/** What the server knows of teams and their members. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError } from "#core/api/request.ts";
import { LocalStore } from "#core/storage/local-store.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { selectSystem } from "#core/system/system-state.ts";
import { AnswerOrder } from "#core/utils/answer-order.ts";
import { doOverlaysContainTeamMissionOverview } from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { UserProfileThunks } from "#profile/user-profile-thunks.ts";
import { handleUserKick } from "./team-closing-thunks.ts";
import { type ApiTeam, mapApiTeam, mapApiTeamMember, type TeamRecord } from "./team-records.ts";
import { TeamSelectors } from "./team-selectors.ts";
import { noSuitableAvailable, teamChangeSuccess, teamCreateSuccess } from "./teams-actions.ts";
import { selectInviteToken, selectMembersForTeam, selectTeamsState, TeamsSlice } from "./teams-state.ts";
import { LAST_TEAM_DETAILS } from "./teams-storage.ts";

const {
  teamReceive,
  teamFetchStart,
  teamFetchError,
  teamMembersReceive,
  suitableTeamsFetchStart,
  suitableTeamsReceive,
  suitableTeamsFetchError,
} = TeamsSlice.actions;

/** With the picture that suits the screen. */
export const toTeamRecord = (team: ApiTeam, state: RootState): TeamRecord =>
  mapApiTeam(team, selectSystem(state).display?.imageFactor);

/** Without any, the player may be led on to create one. */
export const fetchSuitableTeams =
  (shouldChangeNavigationTab = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(suitableTeamsFetchStart());
    try {
      const { teams } = await ApiClient.fetchSuitableTeams();
      dispatch(suitableTeamsReceive({ teams: teams.map((team) => toTeamRecord(team, getState())) }));
    } catch (error) {
      dispatch(suitableTeamsFetchError());
      if (isApiError(error) && error.serverInfo.type === "no_suitable_teams_available") {
        dispatch(noSuitableAvailable({ shouldChangeNavigationTab }));
      }
    }
  };

/** They needn't be the newest to be suggested. */
export const fetchSuitableTeamsOnce = (): AppThunk => (dispatch, getState) => {
  if (!selectTeamsState(getState()).didFetchSuitables) dispatch(fetchSuitableTeams());
};

/** Both by team. Whoever changes it knows more than the answers that are on their way. */
export const teamAnswers = new AnswerOrder();
export const memberAnswers = new AnswerOrder();

/** Gives whether the team has come. */
export const fetchTeam =
  (teamId: number, hashedTeamId?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const takeAnswer = teamAnswers.ask(teamId);
    dispatch(teamFetchStart({ teamId }));
    try {
      const { team } = await ApiClient.fetchTeam(hashedTeamId || teamId);
      if (takeAnswer()) dispatch(teamReceive({ team: toTeamRecord(team, getState()) }));
      return true;
    } catch {
      dispatch(teamFetchError({ teamId, hashedTeamId }));
      return false;
    }
  };

/** Loads the player's own team, if there is one, and celebrates when it has risen since it was last seen. */
export const fetchCurrent = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  if (!teamId || !(await dispatch(fetchTeam(teamId)))) return;
  const team = selectTeamsState(getState()).entities.get(teamId);
  // The player may have left meanwhile.
  if (!team || selectCurrentUserTeamId(getState()) !== teamId) return;
  const { levelId, name } = team;
  const last = LocalStore.getObject(LAST_TEAM_DETAILS, undefined);
  if (last?.teamId === teamId && last.levelId && last.levelId < levelId) {
    dispatch(UiActions.showOverlay("team-level-up"));
  }
  LocalStore.setObject(LAST_TEAM_DETAILS, { teamId, levelId, name });
};

/** The team in which the server has the player. */
export const fetchOwnTeamId = async (state: RootState) =>
  (await ApiClient.fetchPlayerProfile(selectCurrentUserId(state) ?? 0)).teamProfile?.teamId;

/**
 * The server may have done what the player asked for, though its answer was lost: then they are in a team that the app
 * doesn't know to be theirs. Leads them into it, and gives whether there is one.
 */
export const enterOwnTeam =
  (foundedName?: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    try {
      const teamId = await fetchOwnTeamId(getState());
      if (!teamId || teamId === selectCurrentUserTeamId(getState())) return false;
      const { team } = await ApiClient.fetchTeam(teamId);
      const welcome = team.name === foundedName ? teamCreateSuccess : teamChangeSuccess;
      dispatch(welcome({ team: toTeamRecord(team, getState()) }));
      return true;
    } catch {
      return false;
    }
  };

/** The player has asked to leave the own team, or to join another one, and waits for the answer. */
const isGoing = (state: RootState) =>
  state.get("uiTeams").get("teamJoinOrSwitchStatus") === "LOADING" ||
  TeamSelectors.userMember(state)?.leaveMemberStatus === "LOADING";

const isIn = (teamId: number, state: RootState) => selectCurrentUserTeamId(state) === teamId;
const isStayingIn = (teamId: number, state: RootState) => isIn(teamId, state) && !isGoing(state);

/** The own team no longer counts the player, who was sent away, or is in another one by now. */
const endMembership =
  (teamId: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isElsewhere = await dispatch(enterOwnTeam());
    if (!isElsewhere && isStayingIn(teamId, getState())) dispatch(handleUserKick());
  };

/** Loads a team's members with their names and faces. The own team's list also tells that the player was sent away. */
export const fetchMembers =
  (teamId: number, hashedTeamId?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The answer to an earlier question doesn't know yet who has joined since.
    const wasMember = isStayingIn(teamId, getState());
    const inviteToken = selectInviteToken(teamId)(getState());
    const takeAnswer = memberAnswers.ask(teamId);
    dispatch(teamFetchStart({ teamId }));
    try {
      const answer = await ApiClient.fetchTeamMembers(hashedTeamId || teamId, inviteToken);
      const members = answer.teamMembers.map(mapApiTeamMember);
      await Promise.all(
        members.map(({ userId }) => dispatch(UserProfileThunks.fetchUserProfileIfNeeded(userId))),
      );
      if (!takeAnswer()) return;
      const isMissing = !members.some(({ userId }) => userId === selectCurrentUserId(getState()));
      // Should the answer to the player's own wish be lost, the row is there to try again.
      if (isMissing && isIn(teamId, getState()) && isGoing(getState())) return;
      const isOver = isMissing && wasMember && isIn(teamId, getState());
      dispatch(teamMembersReceive({ teamId, members }));
      if (isOver) await dispatch(endMembership(teamId));
    } catch (error) {
      dispatch(teamFetchError({ teamId, hashedTeamId }));
      const type = isApiError(error) && error.serverInfo.type;
      const isOver = type === "forbidden" || type === "unknown_team";
      if (isOver && wasMember && isStayingIn(teamId, getState())) await dispatch(endMembership(teamId));
    }
  };

/**
 * How far the own team has come while the app was away or the line was lost, and who has come or gone, maybe the player.
 * Whoever hasn't looked at the members yet needn't know them, as long as the team itself names the player's role.
 */
export const catchUpWithTeam = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const teamId = selectCurrentUserTeamId(state);
  if (!teamId) {
    if (LocalStore.getObject(LAST_TEAM_DETAILS, undefined)) dispatch(handleUserKick());
    return;
  }
  const areMembersSeen = selectMembersForTeam(teamId)(state) || doOverlaysContainTeamMissionOverview(state);
  await dispatch(fetchCurrent());
  const { entities, missing } = selectTeamsState(getState());
  const hasRole = !missing.has(teamId) && entities.get(teamId)?.currentMembershipRole;
  if (areMembersSeen || !hasRole) await dispatch(fetchMembers(teamId));
};

/** While the player changes the team, its roles matter to nobody. */
export const handleRoleChange =
  (teamId: number): AppThunk =>
  (dispatch, getState) => {
    if (getState().get("uiTeams").get("teamJoinOrSwitchStatus") !== "LOADING") dispatch(fetchMembers(teamId));
  };
