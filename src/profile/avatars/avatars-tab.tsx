/*
 * Shows the open drops, each with its own AvatarSelection, above the avatars that the player owns,
 * and asks the server for both when it mounts. What the store already holds is drawn at once while
 * the fetch runs; the loader and the retry warning appear only when there is nothing to draw.
 * Having drops on this tab also marks them as seen, which takes them out of the count of new
 * avatars. A tap on an owned avatar opens its info popup.
 */
import { memo, useCallback, useEffect, useRef, useState } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { UserProfileImage } from "#ui-kit/avatars/user-profile-image.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { CardWall, useIsNear } from "#ui-kit/scrolling/nearness.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { AvatarSelectors, AvatarsSlice } from "../avatars-state.ts";
import { selectCurrentUser } from "../current-user-state.ts";
import { AvatarSelection } from "./avatar-selection.tsx";
import classes from "./avatars-tab.module.css";
import { AvatarThunks } from "./avatars-thunks.ts";

/** The player's collection of avatars, and above it those that are new. */
export function AvatarsTab() {
  const drops = useAppSelector(AvatarSelectors.selectOpenDrops);
  const collection = useAppSelector(AvatarSelectors.selectCollection);
  const activeUrl = useAppSelector((state) => selectCurrentUser(state).avatarUrl);
  const { isUpToDate, load } = useUserAvatars();
  const scroller = useRef<HTMLDivElement>(null);
  useMarkAsSeen(drops);

  // A running or failed fetch matters only when both lists are empty. With 0 drops and 2 owned
  // avatars the sum is 2, and the collection stays on screen even if the server can't be reached.
  if (drops.length + collection.length === 0) {
    // Undefined means that the answer is still awaited. It has to be told apart from false, which
    // means that the fetch failed.
    if (isUpToDate === undefined) return <LoaderContent />;
    if (!isUpToDate) {
      return (
        <WarningContent
          messageKey="overlays.timedBonus.error"
          buttonTextKey="warning.retry"
          onAction={load}
        />
      );
    }
  }
  return (
    <Scroller ref={scroller}>
      <div className={classes.content}>
        {drops.map((drop) => (
          <AvatarSelection key={drop.id} drop={drop} />
        ))}
        {collection.length === 0 && <p>{t("overlays.avatars.empty")}</p>}
        <div className={classes.collection}>
          <CardWall strip={scroller}>
            {collection.map(({ id, avatar }, index) => (
              <Avatar
                key={id}
                index={index}
                userAvatarId={id}
                avatarUrl={avatar?.imageUrl}
                isActive={avatar?.imageUrl === activeUrl}
              />
            ))}
          </CardWall>
          <TooltipPosition type="AVATAR_DROPS">
            <div className={classes.undiscovered}>?</div>
          </TooltipPosition>
        </div>
      </div>
    </Scroller>
  );
}

type AvatarProps = { index: number; userAvatarId: number; avatarUrl?: string | null; isActive: boolean };

/** A face's place in the collection, `index` from 0. The face is drawn while the player is near. */
const Avatar = memo(function Avatar({ index, userAvatarId, avatarUrl, isActive }: AvatarProps) {
  const dispatch = useAppDispatch();
  const { isNear, place } = useIsNear(index);
  return (
    <div ref={place} className={classes[isActive ? "active-avatar" : "avatar"]}>
      {isNear && (
        <TouchClickSelectableIcon
          onAction={() => dispatch(UiActions.showPopup("avatar-info", { userAvatarId }))}
        >
          <UserProfileImage imageData={{ kind: "AvatarData", avatarUrl }} />
        </TouchClickSelectableIcon>
      )}
    </div>
  );
});

/** Gives whether the server has told the newest; nothing while it is asked. */
function useUserAvatars() {
  const dispatch = useAppDispatch();
  const [isUpToDate, setIsUpToDate] = useState<boolean>();
  const load = useCallback(async () => {
    // Going back to undefined shows the loader again on a retry, in place of the warning.
    setIsUpToDate(undefined);
    setIsUpToDate(await dispatch(AvatarThunks.fetchUserAvatars()));
  }, [dispatch]);
  // `load` stays the same function as long as `dispatch` does, so the fetch runs on mount and not
  // after each render.
  useEffect(() => void load(), [load]);
  return { isUpToDate, load };
}

/**
 * The reducer finds the open drops by itself; `drops` serves only as the trigger. Its selector
 * gives the same array until the entities change, so marking, which touches only the seen ids,
 * doesn't start the effect again. A drop that arrives while the tab is open makes a new array and
 * is marked too.
 */
function useMarkAsSeen(drops: readonly unknown[]) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (drops.length > 0) dispatch(AvatarsSlice.actions.avatarDropsSee());
  }, [dispatch, drops]);
}
