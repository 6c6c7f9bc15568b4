/*
 * Draws one friend: the profile picture, the badges on it, the name, and in edit mode a target
 * that selects the friend by a touch. The selection itself lives with the list; an item only
 * reports its user id upwards. A poked friend's badge is also wrapped in a tooltip, placed by the
 * friend's index in the list.
 */
import { memo } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { FRIENDS_PER_LINE_COUNT } from "#core/constants.ts";
import { useSelectUserProfile } from "#profile/use-select-user-profile.ts";
import { UserProfile } from "#ui-kit/avatars/user-profile.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import type { FriendRecord } from "../friends-records.ts";
import { FriendBadges } from "./friend-badges.tsx";
import classes from "./friend-item.module.css";

type FriendItemProps = {
  friend: FriendRecord;
  navigationTab: "active" | "inactive";
  /** The friend's place in the list, and how many are in it. */
  tooltipPositionIndex: number;
  friendsCount: number;
  isInEditMode: boolean;
  isSelected: boolean;
  /**
   * Has to stay the same function between drawings, or `memo` finds a changed prop in every item.
   */
  onToggleSelected: (userId: number) => void;
};

/** Of two hundred friends only those are drawn anew who have changed. */
export const FriendItem = memo(function FriendItem({
  friend,
  navigationTab,
  tooltipPositionIndex,
  friendsCount,
  isInEditMode,
  isSelected,
  onToggleSelected,
}: FriendItemProps) {
  const { userId, pokeStatus } = friend;
  // Empty until the profile is known; the line with the name is left out for that long.
  const name = useSelectUserProfile(userId)?.name ?? "";
  const toggle = () => onToggleSelected(userId);
  const badges = (
    <FriendBadges
      friend={friend}
      navigationTab={navigationTab}
      onEditMode={isInEditMode ? toggle : undefined}
      isSelected={isSelected}
    />
  );
  // In edit mode the corner holds the selection mark, so there is no waiting poke to explain.
  const isExplained = navigationTab === "inactive" && pokeStatus === "POKED" && !isInEditMode;
  return (
    <UserProfile userId={userId} showVipStatus showLevelStar disableOpenProfile={isInEditMode}>
      {isExplained ? (
        <TooltipPosition
          type="FRIENDS_LIST_INACTIVE_POKED"
          data={{ name }}
          index={tooltipPositionIndex}
          alignment={alignmentOf(tooltipPositionIndex, friendsCount)}
        >
          {badges}
        </TooltipPosition>
      ) : (
        badges
      )}
      {isInEditMode && (
        <div className={classes.target}>
          <TouchClickSelectableIcon onAction={toggle} />
        </div>
      )}
      {name && <UserName>{name}</UserName>}
    </UserProfile>
  );
});

/** Towards the middle of the line, where there is room. */
export function alignmentOf(index: number, friendsCount: number) {
  // A single short line is measured by its own length. With 4 friends the half is 2, so index 1
  // gives "right" and index 2 gives "left".
  const lineLength = Math.min(friendsCount, FRIENDS_PER_LINE_COUNT);
  return index % FRIENDS_PER_LINE_COUNT >= lineLength / 2 ? "left" : "right";
}

const UserName = ({ children }: { children: string }) => <div className={classes.name}>{children}</div>;
