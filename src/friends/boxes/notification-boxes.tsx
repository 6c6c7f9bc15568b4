/*
 * Stacks the notices above the lists of friends: first the friend whose link was followed, then
 * the requests, then those who have accepted. It reads everything from the selectors and hands it
 * down, so that the boxes for single requests needn't ask for the player's limit themselves. The
 * warning about a full list appears only along with requests, since only they are held up by it.
 */
import { useAppSelector } from "#core/store/hooks.ts";
import { spareDoubleTap } from "#ui-kit/controls/use-touch.ts";
import { BackgroundWithDividingLine } from "#ui-kit/frames/background-with-dividing-line.tsx";
import { FriendsSelectors } from "../friends-selectors.ts";
import { AlreadyFriends } from "./already-friends.tsx";
import { FriendLimitWarning } from "./friend-limit-warning.tsx";
import { FriendRequestItem } from "./friend-request-item.tsx";
import { NewFriends } from "./new-friends.tsx";
import classes from "./notification-boxes.module.css";

/** What is new among the friends, and who waits for the player's answer. */
export function NotificationBoxes() {
  const alreadyFriend = useAppSelector(FriendsSelectors.alreadyFriendsFriendRequestFriend);
  const requests = useAppSelector(FriendsSelectors.pendingRequests);
  const newFriends = useAppSelector(FriendsSelectors.acceptedRequestFriends);
  const reachedFriendLimit = useAppSelector(FriendsSelectors.reachedFriendLimit);
  // This comes after the other selectors because hooks must run in the same number and order at
  // each drawing; an earlier return would break that when the first notice arrives.
  if (!useAppSelector(FriendsSelectors.hasNotifications)) return null;
  return (
    <BackgroundWithDividingLine styleCSS="profile-bg">
      {/* With each new drawing: when a request is answered, the next one comes under the finger. */}
      <div ref={(boxes) => spareDoubleTap(boxes)} className={classes.boxes}>
        {alreadyFriend && <AlreadyFriends userId={alreadyFriend.userId} />}
        {requests.size > 0 && reachedFriendLimit && <FriendLimitWarning />}
        {requests.map((request) => (
          <FriendRequestItem key={request.id} request={request} reachedFriendLimit={reachedFriendLimit} />
        ))}
        {newFriends.size > 0 && <NewFriends friends={newFriends} />}
      </div>
    </BackgroundWithDividingLine>
  );
}
