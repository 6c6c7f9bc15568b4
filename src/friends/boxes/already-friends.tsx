/*
 * Tells the player that the owner of the followed link is a friend already; the check button
 * dispatches the acknowledgement, and the box itself keeps no state.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { FriendsThunks } from "../friends-thunks.ts";
import { FriendInformationBox } from "./friend-information-box.tsx";

/** The player has followed the invite link of this friend. */
export function AlreadyFriends({ userId }: { userId: number }) {
  const dispatch = useAppDispatch();
  // Without a loaded profile the name is empty, so the sentence is shown without it rather than
  // failing.
  const name = useSelectUserProfile(userId)?.name ?? "";
  return (
    <FriendInformationBox
      userId={userId}
      description={t("overlays.friends.active.alreadyFriends.description", { name })}
      friendInformationBoxType="information"
    >
      <TouchClick
        styleCSS="round-check"
        onAction={() => dispatch(FriendsThunks.acknowledgeAlreadyFriendsFriendRequest())}
      />
    </FriendInformationBox>
  );
}
