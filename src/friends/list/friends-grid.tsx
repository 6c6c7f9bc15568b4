/*
 * Lays out the friends up to the current limit and fills their places step by step as
 * `renderUntilIndex` grows. The list above owns both numbers and the selection; the grid keeps no
 * state.
 */
import type { List } from "immutable";
import { FRIENDS_PER_LINE_COUNT } from "#core/constants.ts";
import type { RenderDelayed } from "#ui-kit/scrolling/render-delayed.tsx";
import type { FriendRecord } from "../friends-records.ts";
import { FriendItem } from "./friend-item.tsx";
import classes from "./friends-grid.module.css";

type FriendsGridProps = Pick<RenderDelayed, "renderUntilIndex" | "currentRenderLimit"> & {
  navigationTab: "active" | "inactive";
  friends: List<FriendRecord>;
  isInEditMode: boolean;
  /**
   * Taken out of the props that are passed on: an item gets only its own yes or no, so selecting
   * one friend leaves the others' props alone.
   */
  selectedFriends: readonly number[];
  onToggleSelected: (userId: number) => void;
};

/** Lines of friends. Those who are still to be drawn have their places already. */
export function FriendsGrid({
  friends,
  currentRenderLimit,
  renderUntilIndex,
  selectedFriends,
  ...item
}: FriendsGridProps) {
  // Its size, not that of all friends, also goes to the tooltips, because they are placed within
  // the lines that are shown.
  const shown = friends.take(currentRenderLimit);
  return (
    <div className={classes[shown.size < FRIENDS_PER_LINE_COUNT ? "short-line" : "lines"]}>
      {shown.map((friend, index) => (
        <div key={friend.userId} className={classes[index <= renderUntilIndex ? "drawn" : "place"]}>
          {index <= renderUntilIndex && (
            <FriendItem
              friend={friend}
              tooltipPositionIndex={index}
              friendsCount={shown.size}
              isSelected={selectedFriends.includes(friend.userId)}
              {...item}
            />
          )}
        </div>
      ))}
    </div>
  );
}
