/*
 * Shows one tab's friends in portions and lets the player select some for removal.
 * `withRenderDelayed` supplies the limit and the index up to which friends are drawn, and this
 * component asks it for more when the list changes or the player wants it. `useEditMode` keeps the
 * selection, which goes down to the grid as ids and from there to `removeFriends`. The footer for
 * deleting appears only once something is selected.
 */
import type { List } from "immutable";
import { useEffect } from "react";
import { FRIENDS_PER_LINE_COUNT } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { BatchDeleteFooter } from "#ui-kit/lists/batch-delete-footer.tsx";
import { EditModeToggle } from "#ui-kit/lists/edit-mode-toggle.tsx";
import { ShowMoreContributors } from "#ui-kit/lists/show-more-contributors.tsx";
import { useEditMode } from "#ui-kit/lists/use-edit-mode.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { type RenderDelayed, withRenderDelayed } from "#ui-kit/scrolling/render-delayed.tsx";
import type { FriendRecord } from "../friends-records.ts";
import { FriendsSelectors } from "../friends-selectors.ts";
import { FriendsGrid } from "./friends-grid.tsx";
import classes from "./friends-list.module.css";
import { removeFriends } from "./remove-friends-thunks.ts";

type FriendsListProps = RenderDelayed & {
  navigationTab: "active" | "inactive";
  friends: List<FriendRecord>;
};

/**
 * Used outside edit mode only, which has a heading of its own for both tabs.
 */
const headings = {
  active: "overlays.friends.active.description",
  inactive: "overlays.friends.inactive.description",
} as const;

/** Friends, as many as the player wants to see, of whom the player can also part. */
export const FriendsList = withRenderDelayed(function FriendsList({
  navigationTab,
  friends,
  renderDelayed,
  renderUntilIndex,
  currentRenderLimit,
}: FriendsListProps) {
  const dispatch = useAppDispatch();
  const elementsCount = friends.size;
  const maxRenderLimit = useAppSelector(FriendsSelectors.friendLimit);
  // A changed number of friends or a changed limit has to be announced again, or drawing would go
  // by the old numbers. No increase is given here: only the player's wish for more raises the
  // limit.
  useEffect(
    () => renderDelayed({ elementsCount, maxRenderLimit }),
    [renderDelayed, elementsCount, maxRenderLimit],
  );
  // The second argument tells when the selection is out of date: when there are fewer friends than
  // before, as from 3 to 2. Selected ids might then belong to friends who are gone.
  const { isInEditMode, toggleEditMode, leaveEditMode, selectedIds, toggleSelected } = useEditMode<
    number,
    number
  >(elementsCount, (before, now) => now < before);

  // The index counts from 0, hence the minus one: with a limit of 12 and 8 friends, loading lasts
  // until index 7 is reached. With no friends the bound is -1, so an index of 0 doesn't count as
  // loading. While it lasts, the loader stands in place of the button for more.
  const isLoading = renderUntilIndex < Math.min(currentRenderLimit, elementsCount) - 1;
  // Two more lines at a time.
  const showMore = () =>
    renderDelayed({ elementsCount, maxRenderLimit, increaseRenderLimitBy: 2 * FRIENDS_PER_LINE_COUNT });
  const remove = async () => {
    // False means that the player thought better of it, so the selection stays for another try.
    if (await dispatch(removeFriends(selectedIds))) leaveEditMode();
  };
  return (
    <div className={classes[isInEditMode ? "list-in-edit-mode" : "list"]}>
      <div className={classes.header}>
        <h2>{t(isInEditMode ? "overlays.friends.edit.description" : headings[navigationTab])}</h2>
        <EditModeToggle isInEditMode={isInEditMode} onToggle={toggleEditMode} />
      </div>
      <FriendsGrid
        friends={friends}
        navigationTab={navigationTab}
        renderUntilIndex={renderUntilIndex}
        currentRenderLimit={currentRenderLimit}
        isInEditMode={isInEditMode}
        selectedFriends={selectedIds}
        onToggleSelected={toggleSelected}
      />
      {elementsCount > currentRenderLimit && currentRenderLimit < maxRenderLimit && !isLoading && (
        <ShowMoreContributors text={t("overlays.friends.showMore")} showMore={showMore} />
      )}
      {isLoading && (
        <div className={classes.loader}>
          <LoaderContent styleCSS="loader" />
        </div>
      )}
      {isInEditMode && selectedIds.length > 0 && (
        <BatchDeleteFooter selectedItemsLength={selectedIds.length} onAction={remove} origin="friends-list" />
      )}
    </div>
  );
});
