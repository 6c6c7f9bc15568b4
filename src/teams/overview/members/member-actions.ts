/** What the player can do with a member of the own team. */
import type { MemberRole } from "#profile/profile-records.ts";

export type MemberAction =
  "LEAVE" | "SEND_FRIEND_REQUEST" | "ACCEPT_FRIEND_REQUEST" | "PROMOTE" | "DEMOTE" | "KICK";

interface Standing {
  /** The player's own, and the member's. */
  userRole: MemberRole | null | undefined;
  role: MemberRole;
  isCurrentUser: boolean;
  isFriend: boolean;
  /** The member would like to be the player's friend. */
  hasRequested: boolean;
}

export function possibleActionsOf(standing: Standing): MemberAction[] {
  const { userRole, role, isCurrentUser, isFriend, hasRequested } = standing;
  if (isCurrentUser) return ["LEAVE"];
  const befriend = hasRequested ? "ACCEPT_FRIEND_REQUEST" : "SEND_FRIEND_REQUEST";
  return [...(isFriend ? [] : ([befriend] as const)), ...rightsOver(role, userRole)];
}

/** Friendship alone needs none: it is asked for at once. */
export const needMenu = (actions: readonly MemberAction[]) =>
  actions.some((action) => action !== "SEND_FRIEND_REQUEST" && action !== "ACCEPT_FRIEND_REQUEST");

function rightsOver(role: MemberRole, userRole: Standing["userRole"]): MemberAction[] {
  if (userRole === "coadmin") return role === "member" ? ["KICK"] : [];
  if (userRole !== "admin") return [];
  if (role === "admin") return ["KICK"];
  return [role === "member" ? "PROMOTE" : "DEMOTE", "KICK"];
}
