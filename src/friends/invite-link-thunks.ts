/** The link by which players make their friends from outside friends in here, and what becomes of it there. */
import { ApiClient } from "#core/api/api-client.ts";
import { isApiError, isServerOut } from "#core/api/request.ts";
import { askUntilHeard } from "#core/api/send-until-heard.ts";
import { t } from "#core/i18n/i18n.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { isRecordWith, isText } from "#core/utils/shapes.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { ShareService } from "#device/share-service.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { alreadyFriendsError, friendAddedNotice, inviteLinkReceive } from "./friends-actions.ts";

/** The links known already do until the next time. */
export const refreshInviteLink = (): AppThunk<Promise<void>> => async (dispatch) => {
  try {
    const { branchUrl } = (await ApiClient.createInviteLink()).inviteLink;
    dispatch(inviteLinkReceive({ inviteLink: branchUrl }));
  } catch {}
};

type ShareOrigin = "native" | "browser";

/** Browsers have no sheet that shares with other apps. */
export const shareOrigin = selectByPlatform<ShareOrigin>("native", "browser", "browser");

/** Each link is for one round of invitations: the next one gets another. */
export const shareInviteLink =
  (link: string, origin: ShareOrigin): AppThunk =>
  (dispatch) => {
    dispatch(refreshInviteLink());
    if (origin === "native") ShareService.share(t("email.nativeShare.message"), link);
    else dispatch(UiActions.showPopup("social-share"));
  };

/** Who has made the link, as the link tells it. */
const isInviter = isRecordWith({ userId: isText, name: isText, avatarUrl: isText });

/** The player has opened the link of somebody. One that doesn't tell of whom leads nowhere. */
export const followInviteLink =
  (inviteLinkToken: string | undefined, inviter: unknown): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!inviteLinkToken || !isInviter(inviter)) return;
    await dispatch(createFriendRequest({ ...inviter, inviteLinkToken, userId: Number(inviter.userId) }));
  };

/**
 * Whoever was no friend before, and turns out to be one already, has become one by this very invitation: the answer to it
 * was lost, or the browser itself has sent it twice.
 */
async function acceptInvitation(inviteLinkToken: string, userId: number) {
  const { friends } = await askUntilHeard(ApiClient.fetchFriends);
  const wasFriend = friends.some(({ id }) => id === userId);
  await askUntilHeard(() => ApiClient.createFriendRequest(inviteLinkToken)).catch((error) => {
    const areFriends = isApiError(error) && error.serverInfo.type === "already_friends";
    if (!areFriends || wasFriend) throw error;
  });
}

/** Whoever follows an invite link accepts the invitation by that. Rejects when it has to be tried again. */
const createFriendRequest =
  ({ inviteLinkToken, userId }: { inviteLinkToken: string; userId: number }): AppThunk<Promise<void>> =>
  async (dispatch) => {
    try {
      await acceptInvitation(inviteLinkToken, userId);
      // The server's own word of it may come later than the list shows.
      dispatch(friendAddedNotice());
      dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
    } catch (error) {
      if (isServerOut(error)) {
        dispatch(UiActions.showPopup("unexpected-error"));
        throw error;
      }
      switch (isApiError(error) && error.serverInfo.type) {
        case "invalid_invite_link":
          dispatch(UiActions.showPopup("invite-link-invalid"));
          return;
        case "can_not_accept_own_request":
          dispatch(UiActions.showPopup("invite-link-cannot-accept-own-request"));
          return;
        case "current_user_reached_friend_limit":
          dispatch(UiActions.showPopup("invite-link-current-user-reached-friend-limit"));
          return;
        case "sender_reached_friend_limit":
          dispatch(UiActions.showPopup("invite-link-sender-reached-friend-limit"));
          return;
        case "already_friends":
          dispatch(alreadyFriendsError({ friendId: userId }));
          dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
          return;
        case "friend_request_already_exists":
          dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
      }
    }
  };
