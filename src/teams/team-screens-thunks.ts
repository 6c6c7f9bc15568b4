/** Which team screen opens for whom, and which bonuses wait there. */
import { isGuestAccount } from "#accounts/connect/profiles-state.ts";
import { BonusGroupSelectors } from "#bonuses/bonus-group-selectors.ts";
import { BonusSelectors } from "#bonuses/bonus-selectors.ts";
import { selectBonusEntities } from "#bonuses/bonuses-state.ts";
import { fetchBonuses } from "#bonuses/bonuses-thunks.ts";
import type { AppThunk, RootState } from "#core/store/root-state.ts";
import { fetchFriendRequestsCountAndFriendsIfNeeded, fetchFriends } from "#friends/friends-lists-thunks.ts";
import {
  doOverlaysContainTeamMissionOverview,
  shouldShowTeamLeagueBonus,
  shouldShowTeamMissionBonus,
} from "#overlays/ui-selectors.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { selectCurrentUserId, selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { fetchTeamAvatars } from "./create/team-avatars-thunks.ts";
import { fetchCurrent, fetchMembers, fetchSuitableTeams, fetchTeam } from "./fetch-teams-thunks.ts";
import { TeamLeagueThunks } from "./league/team-league-thunks.ts";
import { TeamMissionSelectors } from "./missions/team-mission-selectors.ts";
import { selectTeamMissionById } from "./missions/team-mission-state.ts";
import { TeamMissionOperations } from "./missions/team-mission-thunks.ts";
import type { TeamTabChoice } from "./team-records.ts";
import { teamMissionsNavigationTabChange, teamOverviewHide, teamOverviewShow } from "./teams-actions.ts";

type Tab = "mission" | "team" | "league";

/** Teams are for registered players of some experience. */
const areTeamsLocked = (state: RootState) =>
  TeamMissionSelectors.isFeatureLocked(state) || isGuestAccount(state);

/** The player's team, or the way to one. */
export const showTeamOverlay =
  (tab: Tab): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (areTeamsLocked(state)) {
      dispatch(UiActions.showOverlay("team-locked"));
    } else if (selectCurrentUserTeamId(state)) {
      dispatch(openTeamMissionsMemberOverlay());
      dispatch(changeNavigationTab({ target: "member", tab }));
    } else if (tab === "team" || !state.get("uiTeams").get("hasSeenTutorial")) {
      dispatch(showTeamMissionsNoMemberOverlay());
    } else if (tab === "mission") {
      dispatch(UiActions.showOverlay("team-missions-info-screen"));
      dispatch(openBonusForMission());
    } else {
      dispatch(fetchSuitableTeams());
      dispatch(UiActions.showOverlay("league-ladder-overview"));
      dispatch(openBonusForLeague());
    }
  };

/** Opens at once. Its tabs fill as the answers come. */
const openTeamMissionsMemberOverlay = (): AppThunk => (dispatch, getState) => {
  const teamId = selectCurrentUserTeamId(getState());
  if (!teamId) return;
  dispatch(fetchCurrent());
  dispatch(fetchFriends());
  dispatch(fetchFriendRequestsCountAndFriendsIfNeeded());
  dispatch(fetchMembers(teamId));
  dispatch(TeamMissionOperations.fetchLastMission());
  dispatch(TeamLeagueThunks.update());
  dispatch(fetchBonuses());
  dispatch(UiActions.showOverlay("team-overview-tabs"));
};

/** For a player without a team. Whoever hasn't seen what teams are for sees that first. */
export const showTeamMissionsNoMemberOverlay = (): AppThunk => (dispatch, getState) => {
  const hasSeenTutorial = getState().get("uiTeams").get("hasSeenTutorial");
  dispatch(fetchTeamAvatars());
  dispatch(fetchSuitableTeams(true));
  dispatch(fetchFriends());
  dispatch(UiActions.showOverlay("team-missions-no-member"));
  if (!hasSeenTutorial) dispatch(UiActions.showOverlay("team-missions-tutorial"));
  dispatch(openBonusForMission());
  dispatch(openBonusForLeague());
};

/** Any team. The profile of the member from which the player comes gives way. */
export const showTeam =
  (teamId: number, hashedTeamId: string | undefined, userId?: number): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const wasOverviewOpen = doOverlaysContainTeamMissionOverview(state);
    if (areTeamsLocked(state) || selectCurrentUserTeamId(state) === teamId) {
      dispatch(showTeamOverlay("team"));
    } else {
      dispatch(fetchTeam(teamId, hashedTeamId));
      dispatch(fetchMembers(teamId, hashedTeamId));
      dispatch(UiActions.showOverlay("team", { teamId }));
    }
    if (userId === undefined) return;
    // The own profile fills the screen, and stays below the team unless it lies above it.
    if (userId !== selectCurrentUserId(state)) dispatch(UiActions.hidePopup("player-profile", { userId }));
    else if (wasOverviewOpen) dispatch(UiActions.hideOverlay("player-profile", { userId }));
  };

/** What was begun on another tab of the way to a team ends with it. */
export const changeNavigationTab =
  (choice: TeamTabChoice): AppThunk =>
  (dispatch) => {
    if (choice.target === "noMember") dispatch(teamOverviewHide());
    dispatch(teamMissionsNavigationTabChange(choice));
    if (choice.target === "noMember") return;
    dispatch(openBonusForMission());
    dispatch(openBonusForLeague());
  };

/** One of the suggested teams, in the place of their list. */
export const showTeamOverviewNoMember =
  (teamId: number): AppThunk =>
  (dispatch) => {
    dispatch(teamOverviewShow({ teamId }));
    dispatch(fetchMembers(teamId));
  };

/** One for each goal that the team has reached. Those that are open already don't open twice. */
const openBonusForMission = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  if (!shouldShowTeamMissionBonus(state)) return;
  const missionId = BonusGroupSelectors.missionIdOfMissionBonus(state);
  // It may be an earlier one, or that of another team.
  if (missionId && !selectTeamMissionById(missionId)(state)) {
    dispatch(TeamMissionOperations.fetchTeamMission(missionId));
  }
  const bonuses = selectBonusEntities(state);
  for (const bonusId of BonusGroupSelectors.getBonusIdsForMission(state)) {
    const bonus = bonuses.get(bonusId);
    if (bonus?.type !== "team_mission") continue;
    dispatch(UiActions.showOverlay("team-mission-bonus", { bonusId }));
    dispatch(TeamMissionOperations.fetchMissionContributorsByGoal(bonus.missionId, bonus.goalKey));
  }
};

const openBonusForLeague = (): AppThunk => (dispatch, getState) => {
  const state = getState();
  const bonus = BonusSelectors.teamLeague(state);
  if (bonus && shouldShowTeamLeagueBonus(state)) {
    dispatch(UiActions.showOverlay("team-league-bonus", { bonusId: bonus.id }));
  }
};
