/*
 * Shows one request with the buttons that its state allows. The answer goes out as a thunk with
 * the request's id, and its progress comes back through responseStatus: while that is LOADING a
 * loader replaces both buttons, so no second answer can be given from here.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import type { FriendRequestRecord } from "../friends-records.ts";
import { FriendsThunks } from "../friends-thunks.ts";
import { FriendInformationBox } from "./friend-information-box.tsx";
import classes from "./friend-request-item.module.css";

/**
 * The limit here is the player's own and the same for all requests; that of the sender is told by
 * the request's responseStatus.
 */
type FriendRequestItemProps = { request: FriendRequestRecord; reachedFriendLimit: boolean };

/** Somebody wants to be the player's friend. A full list on either side leaves only a no. */
export function FriendRequestItem({ request, reachedFriendLimit }: FriendRequestItemProps) {
  const { id, senderAsFriend, responseStatus } = request;
  // A request may come without its sender. The hook below has to be called in any case, so 0 takes
  // the place of the id.
  const senderId = senderAsFriend?.userId ?? 0;
  const name = useSelectUserProfile(senderId)?.name ?? "";
  const dispatch = useAppDispatch();
  // Room is assumed until the status says otherwise: undefined and LOADING both count as room.
  const hasSenderRoom = responseStatus !== "SENDER_REACHED_FRIEND_LIMIT";
  return (
    <FriendInformationBox
      userId={senderId}
      friendInformationBoxType={hasSenderRoom ? "plain" : "warning"}
      description={
        hasSenderRoom
          ? t("overlays.friends.active.friendRequest", { name })
          : t("overlays.friends.friendRequest.friendReachedMaxFriends", { name })
      }
    >
      {responseStatus === "LOADING" ? (
        <div className={classes.loader}>
          <LoaderContent styleCSS="loader" />
        </div>
      ) : (
        <>
          {hasSenderRoom && !reachedFriendLimit && (
            <TouchClick
              styleCSS="round-check"
              onAction={() => dispatch(FriendsThunks.acceptFriendRequest(id))}
            />
          )}
          <TouchClick styleCSS="round-x" onAction={() => dispatch(FriendsThunks.declineFriendRequest(id))} />
        </>
      )}
    </FriendInformationBox>
  );
}
