/** What changes a team, and who is in it. */
import { createAction } from "@reduxjs/toolkit";
import type { TeamRecord } from "./team-records.ts";

export const teamChangeSuccess = createAction<{ team: TeamRecord }>("teams/teamChangeSuccess");
export const teamCreateSuccess = createAction<{ team: TeamRecord }>("teams/teamCreateSuccess");
export const teamUpdateSuccess = createAction<{ team: TeamRecord }>("teams/teamUpdateSuccess");
/** A co-admin may send members away only now and then. */
export const kickMemberCoolDownError = createAction<{
  teamId: number;
  userId: number;
  secondsRemaining: number;
}>("teams/kickMemberCoolDownError");
