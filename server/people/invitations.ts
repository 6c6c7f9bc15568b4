/** The links by which players invite each other. */
import { randomUUID } from "node:crypto";
import type { friendsApi } from "#friends/friends-api.ts";
import { type AnswerOf, type Operations, refuse } from "../operation.ts";
import type { World } from "../world.ts";
import { avatarUrls, faceOf } from "./avatars.ts";
import { befriend, tellAccepted } from "./friends.ts";

const inviterOf = (token: string | undefined, { players }: World) =>
  players.all().find(({ inviteTokens }) => token !== undefined && inviteTokens.includes(token));

/** Where a link leads: to the app, with what it has to know of the invitation. Nothing for another path. */
export function followInvitation({ pathname, origin }: URL, world: World) {
  const [, kind, token] = /^\/(invitations|team_invitations)\/([\w-]+)$/.exec(pathname) ?? [];
  if (!token) return;
  const invitation = kind === "team_invitations" ? world.teams.invitation(token) : undefined;
  const inviter = invitation ? world.players.withId(invitation.inviterId) : inviterOf(token, world);
  if (!inviter) return "/";
  const { avatar2xUrl = "", avatar4xUrl = "" } = avatarUrls("avatar", origin, faceOf(inviter));
  return `/?${new URLSearchParams({
    target: invitation ? "team_link" : "invite_link",
    value: token,
    user_id: `${inviter.user.id}`,
    name: inviter.user.name ?? "",
    avatar_2x_url: avatar2xUrl,
    avatar_4x_url: avatar4xUrl,
    ...(invitation && { team_name: invitation.team.name }),
  })}`;
}

export const invitationOperations: Operations = {
  /** Those that were made before stay good: they may lie unread in somebody's mail. */
  "POST v2/invite_links"({ player, origin }): AnswerOf<typeof friendsApi.createInviteLink> {
    const token = randomUUID().slice(0, 8);
    player.inviteTokens.push(token);
    return { inviteLink: { branchUrl: `${origin}/invitations/${token}` } };
  },

  "POST v2/invite_links/:token/accept"({ player, world, params }) {
    const inviter = inviterOf(params.token, world) ?? refuse(422, "invalid_invite_link");
    if (inviter === player) refuse(422, "can_not_accept_own_request");
    if (player.friendIds.includes(inviter.user.id)) refuse(422, "already_friends");
    befriend(player, inviter.user.id, world);
    tellAccepted(inviter, player.user.id);
  },
};
