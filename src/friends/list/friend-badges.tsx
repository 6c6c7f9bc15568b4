/*
 * Chooses the one mark or button that sits on a friend's picture. Edit mode wins over everything
 * else; after it the tab decides between the badge for a new friend and what concerns a poke. A
 * poke's progress comes back through the friend's record, so pressing the button changes nothing
 * here directly.
 */
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { NewBadge } from "#ui-kit/badges/new-badge.tsx";
import { Badges } from "#ui-kit/lists/badges.tsx";
import { MicroButton } from "#ui-kit/lists/micro-button.tsx";
import type { FriendRecord } from "../friends-records.ts";
import { FriendsSelectors } from "../friends-selectors.ts";
import { FriendsThunks } from "../friends-thunks.ts";
import classes from "./friend-badges.module.css";

type FriendBadgesProps = {
  friend: FriendRecord;
  navigationTab: "active" | "inactive";
  /** Selects the friend, or no longer. */
  onEditMode?: () => void;
  isSelected: boolean;
};

/**
 * A friend without a poke status is never looked up here: such a friend gets the button instead.
 */
const pokeBadges = { LOADING: "loading", POKED: "waiting", ERROR: "error" } as const;

/** On the corner of a friend's picture: that the friend is new, or what can be done with a friend who is away. */
export function FriendBadges({ friend, navigationTab, onEditMode, isSelected }: FriendBadgesProps) {
  const dispatch = useAppDispatch();
  // The hooks stand before the early returns, since React needs them in the same order each time.
  const isNew = useAppSelector((state) =>
    FriendsSelectors.acceptedRequestFriends(state).some(({ userId }) => userId === friend.userId),
  );
  if (onEditMode) {
    return (
      <MicroButton styleCSS={isSelected ? "micro-radio-checked" : "micro-radio"} onAction={onEditMode} />
    );
  }
  if (navigationTab === "active") {
    return (
      isNew && (
        <div className={classes.new}>
          <NewBadge />
        </div>
      )
    );
  }
  return friend.pokeStatus ? (
    <Badges styleCSS={pokeBadges[friend.pokeStatus]} />
  ) : (
    <MicroButton styleCSS="micro-notify" onAction={() => dispatch(FriendsThunks.poke(friend))} />
  );
}
