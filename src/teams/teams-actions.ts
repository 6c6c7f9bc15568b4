/** What changes a team, who is in it, and where the player is among the team screens. */
import { createAction } from "@reduxjs/toolkit";
import type { TeamNameError, TeamRecord, TeamTabChoice } from "./team-records.ts";

interface Team {
  team: TeamRecord;
}
export interface Member {
  teamId: number;
  userId: number;
}

/** The player has joined another team. */
export const teamChangeSuccess = createAction<Team>("teams/teamChangeSuccess");
export const teamCreateSuccess = createAction<Team>("teams/teamCreateSuccess");
export const teamUpdateSuccess = createAction<Team>("teams/teamUpdateSuccess");
/** The player has left. */
export const teamLeaveSuccess = createAction<Member>("teams/teamLeaveSuccess");
/** The player was sent away. */
export const teamUserKicked = createAction("TEAM_USER_KICKED");
/** A co-admin may send members away only now and then. */
export const kickMemberCoolDownError = createAction<Member & { secondsRemaining: number }>(
  "teams/kickMemberCoolDownError",
);
/** The server says that a player is no member, or that a team doesn't exist; it need not be the own one. */
export const teamUserNotAMemberError = createAction<Member>("teams/teamUserNotAMemberError");
export const userTeamUnknownError = createAction<{ teamId: number }>("teams/userTeamUnknownError");
/** No team suits the player, who may create one for free. */
export const noSuitableAvailable = createAction<{ shouldChangeNavigationTab: boolean }>(
  "teams/noSuitableAvailable",
);

export const teamTutorialSeen = createAction("TEAM_TUTORIAL_SEEN");
export const teamTutorialSeenRestore = createAction<{ hasSeenTutorial: boolean }>(
  "TEAM_TUTORIAL_SEEN_RESTORE",
);
/** The league's rate of points that the player has been told of. */
export const lastDivisorSeenRestore = createAction<{ lastSeenLeaguePointsDivisor?: number }>(
  "UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN_RESTORE",
);

export const teamMissionsNavigationTabChange = createAction<TeamTabChoice>(
  "TEAM_MISSIONS_NAVIGATION_TAB_CHANGE",
);
/** One of the suggested teams, in the place of their list. */
export const teamOverviewShow = createAction<{ teamId: number }>("TEAM_OVERVIEW_SHOW");
export const teamOverviewHide = createAction("TEAM_OVERVIEW_HIDE");
export const editMemberShow = createAction<{ editMemberId: number }>("TEAM_MISSIONS_EDIT_MEMBER_SHOW");
export const editMemberHide = createAction("TEAM_MISSIONS_EDIT_MEMBER_HIDE");

export const teamChangeStart = createAction<{ teamId: number }>("TEAM_CHANGE_START");
export const teamJoinStatusError = createAction("TEAM_JOIN_STATUS_ERROR");
/** Why the team doesn't take the player. */
export const teamJoinError = createAction<{ type: string; secondsRemaining?: number }>("TEAM_JOIN_ERROR");

export const teamCreateStart = createAction("TEAM_CREATE_START");
export const teamCreateError = createAction<{ errorType?: string }>("TEAM_CREATE_ERROR");
export const teamUpdateStart = createAction("TEAM_UPDATE_START");
export const teamUpdateError = createAction("TEAM_UPDATE_ERROR");
export const teamEditNameReceive = createAction<{ name: string }>("TEAM_EDIT_NAME_RECEIVE");
/** The key of the picture that the player has chosen. */
export const teamEditAvatarReceive = createAction<{ avatarKey: string }>("TEAM_EDIT_AVATAR_RECEIVE");
export const teamEditNameValidationError = createAction<{ errorType: TeamNameError }>(
  "TEAM_EDIT_NAME_VALIDATION_ERROR",
);
export const teamNameReported = createAction<{ teamId: number }>("TEAM_NAME_REPORTED");
