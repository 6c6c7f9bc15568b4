/*
 * Shows one line on the friendship between the player and the owner of a profile. The first case
 * that applies wins: already friends, a request from the other one to accept or decline, an
 * invitation already sent, or the offer to send one to a team mate. If none applies, nothing is
 * drawn.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { FriendsSelectors } from "#friends/friends-selectors.ts";
import { FriendsThunks } from "#friends/friends-thunks.ts";
import { selectMemberOfTeamByUserId } from "#teams/teams-state.ts";
import { TeamOperations } from "#teams/teams-thunks.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { selectCurrentUserTeamId } from "../current-user-state.ts";
import type { PlayerProfileRecord } from "../profile-records.ts";
import classes from "./friend-status.module.css";

/**
 * Stands in for a missing team, because the member selector below runs in every render and needs a
 * number.
 */
const NO_TEAM = 0;

/** How the player stands to another one, and the next step. Friends are found among those of one's own team. */
export function FriendStatus({ profile }: { profile: PlayerProfileRecord }) {
  const { userId, name } = profile.userProfile;
  const teamId = profile.teamProfile?.teamId ?? NO_TEAM;
  const isFriend = useAppSelector((state) => FriendsSelectors.friendIds(state).includes(userId));
  // Requests from the other player to this one; those sent the other way show up as inviteStatus.
  const request = useAppSelector((state) =>
    FriendsSelectors.pendingRequests(state).find(({ senderAsFriend }) => senderAsFriend?.userId === userId),
  );
  const isInOwnTeam = useAppSelector((state) => selectCurrentUserTeamId(state) === teamId);
  const inviteStatus = useAppSelector(selectMemberOfTeamByUserId(teamId, userId))?.inviteStatus;
  const dispatch = useAppDispatch();

  // React needs the same hooks in every render, so all of them stay above this first return.
  if (isFriend) {
    return (
      <div className={classes.status}>
        {t("popups.profile.befriended", { name: name ?? "" })}
        <span className={classes.friend} />
      </div>
    );
  }
  if (request) {
    // A sender without room for more friends can't be accepted, so only the button to decline
    // remains. While the answer is LOADING just the style changes.
    const { responseStatus } = request;
    const hasSenderRoom = responseStatus !== "SENDER_REACHED_FRIEND_LIMIT";
    return (
      <div className={classes[responseStatus === "LOADING" ? "status-waiting" : "status"]}>
        {t(
          hasSenderRoom
            ? "popups.profile.wantsToBeFriends"
            : "popups.inviteLink.senderReachedMaximumNumberOfFriends",
        )}
        {hasSenderRoom && (
          <TouchClick
            styleCSS="round-check"
            onAction={() => dispatch(FriendsThunks.acceptFriendRequest(request.id))}
          />
        )}
        <TouchClick
          styleCSS="round-x"
          onAction={() => dispatch(FriendsThunks.declineFriendRequest(request.id))}
        />
      </div>
    );
  }
  if (inviteStatus === "INVITED") {
    return (
      <div className={classes.status}>
        {t("popups.profile.friendrequest.sent")}
        <span className={classes.sent} />
      </div>
    );
  }
  // The offer goes through the team, so a player from elsewhere gets none. A team mate without a
  // known inviteStatus does get it.
  if (!isInOwnTeam) return null;
  return (
    <div className={classes[inviteStatus === "LOADING" ? "status-waiting" : "status"]}>
      {t("profile.sendFriendRequest")}
      <TouchClick
        styleCSS="round-email-invite"
        onAction={() => dispatch(TeamOperations.sendFriendRequestToMember(userId))}
      />
    </div>
  );
}
