/*
 * Sums up a list of new friends in one box, with the profile of the last one and a text chosen by
 * how many others there are.
 */
import type { List } from "immutable";
import { t } from "#core/i18n/i18n.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import type { FriendRecord } from "../friends-records.ts";
import { FriendInformationBox } from "./friend-information-box.tsx";

/** They have accepted the player's invitation. The last of them is named and shown. */
export function NewFriends({ friends }: { friends: List<FriendRecord> }) {
  // An empty list would give id 0 and a count of -1, so it should be drawn only with at least one
  // friend.
  const userId = friends.last()?.userId ?? 0;
  const name = useSelectUserProfile(userId)?.name ?? "";
  return <FriendInformationBox userId={userId} description={describe(name, friends.size - 1)} />;
}

/**
 * The count leaves out the friend who is named: of three new friends one is named and friendsCount
 * is 2, which takes the last text.
 */
function describe(name: string, friendsCount: number) {
  if (friendsCount === 0) return t("overlays.friends.active.newFriends.oneFriend", { name });
  if (friendsCount === 1) return t("overlays.friends.active.newFriends.twoFriends", { name });
  return t("overlays.friends.active.newFriends.multipleFriends", { name, friendsCount });
}
