/*
 * Draws the gallery with its two tabs, where the tab in the store decides which list, header and
 * background are shown. Tapping a tile opens the picture or, in edit mode, selects it for the
 * delete footer. Before a picture opens, the scroll offset goes into a module variable, which
 * outlives the component. When the gallery is mounted again and has finished loading, a layout
 * effect takes the offset from there and resets it.
 */
import { type RefObject, useCallback, useLayoutEffect, useRef } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LabelButton } from "#ui-kit/controls/label-button.tsx";
import { BatchDeleteFooter } from "#ui-kit/lists/batch-delete-footer.tsx";
import { EditModeToggle } from "#ui-kit/lists/edit-mode-toggle.tsx";
import { useEditMode } from "#ui-kit/lists/use-edit-mode.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { CardWall } from "#ui-kit/scrolling/nearness.tsx";
import { Scroller } from "#ui-kit/scrolling/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { confirmDeleteScreenshots } from "../delete-screenshots-thunks.ts";
import { ScreenshotThunks } from "../screenshot-thunks.ts";
import { selectLocalScreenshotList, selectSortedUploadedScreenshots } from "../screenshots-selectors.ts";
import type { AnyScreenshot } from "../screenshots-state.ts";
import { areUploadedScreenshotsLoading, hasPinwallFailed } from "../screenshots-state.ts";
import classes from "./gallery.module.css";
import { EmptyGallery, MyDeviceHeader, PinwallHeader } from "./gallery-headers.tsx";
import { Screenshot } from "./screenshot.tsx";

/** The player's pictures of the games: those on this device, and those on the pinwall for all to see. */
export function ScreenshotGallery({ isInEnterTransition }: { isInEnterTransition: boolean }) {
  const dispatch = useAppDispatch();
  const isOnDevice = useAppSelector(
    (state) => selectUi(state).get("navigationTab").screenshotGallery === "device",
  );
  const screenshots: readonly AnyScreenshot[] = useAppSelector((state) =>
    isOnDevice ? selectLocalScreenshotList(state) : selectSortedUploadedScreenshots(state),
  );
  // The enter transition counts as loading, so the tiles are first rendered when it is over. The
  // same flag holds back the restoring of the scroll offset.
  const isLoading = useAppSelector(areUploadedScreenshotsLoading) || isInEnterTransition;
  // A failed pinwall request must not hide the pictures on the device, so it counts on the pinwall
  // tab only.
  const hasFailed = useAppSelector(hasPinwallFailed) && !isOnDevice;
  const scroller = useRef<HTMLDivElement>(null);
  const keepPlace = useKeptPlace(scroller, !isLoading);
  // Lists are compared by identity, so a new array with the same pictures counts as a change. The
  // selected ids are strings, which is why the tiles below turn their own id into one before
  // looking it up.
  const { isInEditMode, toggleEditMode, leaveEditMode, selectedIds, toggleSelected } = useEditMode<
    string,
    readonly AnyScreenshot[]
  >(screenshots, (before, now) => before !== now);

  // Edit mode ends with the change of tab, since the selected ids belong to the list that is being
  // left.
  const changeTab = () => {
    const tab = isOnDevice ? "pinwall" : "device";
    dispatch(UiActions.changeNavigationTab({ target: "screenshotGallery", tab }));
    leaveEditMode();
  };
  // Kept stable between renders because the tiles are memoized: a new function each time would
  // render them all again. It changes with the tab, whose mode it passes on.
  const open = useCallback(
    (screenshotId: string) => {
      // Has to come before the overlay is shown. Once the gallery is unmounted its ref is null,
      // and 0 would be kept instead of the offset.
      keepPlace();
      dispatch(
        UiActions.showOverlay("screenshot-view-creator", { screenshotId, isPinwallMode: !isOnDevice }),
      );
    },
    [dispatch, isOnDevice, keepPlace],
  );
  // After a no or a failure the thunk gives false, and the player stays in edit mode.
  const deleteSelected = async () => {
    if (await dispatch(confirmDeleteScreenshots(!isOnDevice, selectedIds))) leaveEditMode();
  };
  return (
    <div className={classes[isOnDevice ? "bg-device" : "bg-pinwall"]}>
      <Scroller ref={scroller}>
        {isOnDevice ? (
          <MyDeviceHeader />
        ) : (
          <PinwallHeader currentScreenshotAmount={isLoading || hasFailed ? undefined : screenshots.length} />
        )}
        <div className={classes.controls}>
          <LabelButton
            styleCSS="slim-mini-btn-right"
            description={t(
              isOnDevice
                ? "overlays.screenshotPinwall.pinwall.header"
                : "overlays.screenshotPinwall.localImages.header",
            )}
            buttonStyle={isOnDevice ? "mini-pinwall" : "mini-device"}
            onAction={changeTab}
          />
          {screenshots.length > 0 && <EditModeToggle isInEditMode={isInEditMode} onToggle={toggleEditMode} />}
        </div>
        {isLoading ? (
          <div className={classes.loader}>
            <LoaderContent styleCSS="loader" />
          </div>
        ) : hasFailed ? (
          <div className={classes.warning}>
            <WarningContent
              messageKey="overlays.timedBonus.error"
              buttonTextKey="warning.retry"
              onAction={() => dispatch(ScreenshotThunks.fetchUploadedScreenshots())}
            />
          </div>
        ) : screenshots.length === 0 ? (
          <EmptyGallery />
        ) : (
          <div className={classes.tiles}>
            <CardWall key={`${isOnDevice}`} strip={scroller} isWholeAtOnce={keptPlace > 0}>
              {screenshots.map((screenshot, index) => (
                <Screenshot
                  key={screenshot.id}
                  index={index}
                  screenshot={screenshot}
                  isInEditMode={isInEditMode}
                  isSelected={selectedIds.includes(`${screenshot.id}`)}
                  onToggleSelected={toggleSelected}
                  handleOpenScreenshot={open}
                />
              ))}
            </CardWall>
          </div>
        )}
      </Scroller>
      {isInEditMode && selectedIds.length > 0 && (
        <BatchDeleteFooter
          selectedItemsLength={selectedIds.length}
          onAction={deleteSelected}
          origin="screenshot-gallery"
        />
      )}
    </div>
  );
}

/** How far down the gallery was when a picture took its place. */
let keptPlace = 0;

/** Leads the player who comes back from a picture to where it hangs. */
function useKeptPlace(scroller: RefObject<HTMLDivElement | null>, isListShown: boolean) {
  // A layout effect runs after the tiles are in the DOM but before the browser paints, so the list
  // isn't seen at the top first.
  useLayoutEffect(() => {
    // While the loader is shown this returns without touching the kept offset. With 840 kept, the
    // first run does nothing, and the run after loading scrolls to 840 and sets the variable to 0.
    if (!isListShown || !scroller.current) return;
    scroller.current.scrollTop = keptPlace;
    // Used up once, so that a later opening starts at the top. CardWall has already been given
    // `keptPlace > 0` in the render before this effect, so the reset doesn't take that from it.
    keptPlace = 0;
  }, [scroller, isListShown]);
  return useCallback(() => {
    keptPlace = scroller.current?.scrollTop ?? 0;
  }, [scroller]);
}
