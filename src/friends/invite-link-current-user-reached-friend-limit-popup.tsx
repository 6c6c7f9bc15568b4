/*
 * Tells the player that the list of friends is full, naming the limit from the state, and offers
 * to open the friends so that room can be made.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { PlayerProfileThunks } from "#profile/player-profile-thunks.ts";
import { PopupTemplate } from "#ui-kit/popups/popup-template.tsx";
import { FriendsSelectors } from "./friends-selectors.ts";

/** Nobody more can become the player's friend, unless somebody else goes. */
export default function InviteLinkCurrentUserReachedFriendLimitPopup() {
  const dispatch = useAppDispatch();
  const maxFriends = useAppSelector(FriendsSelectors.friendLimit);
  // The name must be the one that the popup was shown with, as in acceptFriendRequest.
  const close = () => dispatch(UiActions.hidePopup("invite-link-current-user-reached-friend-limit"));
  const editFriends = () => {
    // The second button calls editFriends alone, so the popup has to be hidden here too.
    close();
    dispatch(PlayerProfileThunks.showOverlayWithFriendsTab());
  };
  return (
    <PopupTemplate
      styleCSS="popup-red-error"
      titleKey="error.title"
      messageKey="overlays.friends.maxFriendsWarning.description"
      translationReplacementKeys={{ maxFriends }}
      buttonTextKey="common.ok"
      onAction={close}
      buttonSecondTextKey="overlays.friends.edit.button"
      onSecondAction={editFriends}
    />
  );
}
