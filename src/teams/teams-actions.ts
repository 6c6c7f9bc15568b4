/** What changes a team, and who is in it. */
import { createAction } from "@reduxjs/toolkit";
import type { TeamRecord, TeamTabChoice } from "./team-records.ts";

export const teamChangeSuccess = createAction<{ team: TeamRecord }>("teams/teamChangeSuccess");
export const teamCreateSuccess = createAction<{ team: TeamRecord }>("teams/teamCreateSuccess");
export const teamUpdateSuccess = createAction<{ team: TeamRecord }>("teams/teamUpdateSuccess");
/** A co-admin may send members away only now and then. */
export const kickMemberCoolDownError = createAction<{
  teamId: number;
  userId: number;
  secondsRemaining: number;
}>("teams/kickMemberCoolDownError");
export const teamLeaveSuccess = createAction<{ teamId: number; userId: number }>("teams/teamLeaveSuccess");
export const teamUserKicked = createAction("TEAM_USER_KICKED");

/** The server says that a player is no member, or that a team doesn't exist; it need not be the own one. */
export const teamUserNotAMemberError = createAction<{ teamId: number; userId: number }>(
  "teams/teamUserNotAMemberError",
);
export const userTeamUnknownError = createAction<{ teamId: number }>("teams/userTeamUnknownError");

export const teamMissionsNavigationTabChange = createAction<TeamTabChoice>(
  "TEAM_MISSIONS_NAVIGATION_TAB_CHANGE",
);

/** The league's rate of points that the player has been told of. */
export const lastDivisorSeenRestore = createAction<{ lastSeenLeaguePointsDivisor?: number }>(
  "UI_TEAM_LEAGUES_LAST_DIVISOR_SEEN_RESTORE",
);
