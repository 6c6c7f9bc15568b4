/** Teams as the server tells of them, for tests and the gallery. */
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { ApiError } from "#core/api/request.ts";
import type { ServerErrorType, ServerInfo } from "#core/api/server-errors.ts";
import type { RootState } from "#core/store/root-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import type { MemberRole } from "#profile/profile-records.ts";
import { withPlayer } from "#ui-kit/player-fixture.ts";
import { type ApiTeam, type ApiTeamMember, mapApiTeam, mapApiTeamMember } from "./team-records.ts";
import { TeamsSlice } from "./teams-state.ts";

export const ME = 1;
export const OTHER = 2;
/** The player's team. */
export const OWN = 5;

/**
 * What is passed in more wins over the defaults. As it stands the team is public, suitable and has
 * room, with 3 of 20 places taken.
 */
export const teamOf = (id: number, more: Partial<ApiTeam> = {}): ApiTeam => ({
  id,
  name: `Team ${id}`,
  levelId: 3,
  rewardedCredits: 0,
  missionCompletedCount: 4,
  missionStartedCount: 5,
  daysSinceCreation: 40,
  maxMemberCount: 20,
  currentMemberCount: 3,
  minUserLevelId: 10,
  maxUserLevelId: 90,
  isPublic: true,
  suitable: true,
  missionPointsNeeded: 400,
  missionPointsRequired: 1000,
  ...more,
});

/** How the server refuses something. */
export const refusal = (type: ServerErrorType | undefined, info: ServerInfo = {}, status = 422) =>
  new ApiError("refused", status, { type, ...info });

/**
 * Gives the server's form; it still has to go through mapApiTeamMember before the store takes it.
 */
export const memberOf = (userId: number, role: MemberRole = "member"): ApiTeamMember => ({
  userId,
  role,
  daysSinceJoined: 2,
  activityPercentage: 50,
  missionPoints: 10,
});

/** A player with a role in the own team, which has another member; or without a team. */
export function play(role?: MemberRole, others: readonly [number, MemberRole][] = [[OTHER, "member"]]) {
  // Without a role this is undefined, so the player has no team; with one it is 5.
  const { store } = createFreeStore(withPlayer({ id: ME, credits: 1000, teamId: role && OWN }));
  const { teamReceive, teamMembersReceive } = TeamsSlice.actions;
  // Without a role nothing is received, and the others are ignored.
  if (role) {
    // The player always comes first. The team's currentMemberCount doesn't follow this list:
    // play("admin") gives two members, while the team still says 3.
    const members = [memberOf(ME, role), ...others.map(([id, each]) => memberOf(id, each))];
    store.dispatch(teamReceive({ team: mapApiTeam(teamOf(OWN)) }));
    store.dispatch(teamMembersReceive({ teamId: OWN, members: members.map(mapApiTeamMember) }));
  }
  // Reads the store anew at each call, so a test sees what its last dispatch has changed.
  const select = <Value>(selector: (state: RootState) => Value) => selector(store.getState());
  const shown = () => {
    const ui = select(selectUi);
    return [...ui.get("overlays"), ...ui.get("popups")].map(({ type }) => type);
  };
  return { store, select, shown };
}
