/*
 * Draws the gallery with its two tabs, and picks the list, header and background by the tab in the
 * store. One local hook fetches the pinwall on mounting and remembers whether that failed; another
 * keeps edit mode and the selected ids in component state. The tiles report taps through stable
 * callbacks, and the footer hands the selected ids to the deleting thunk, whose answer decides
 * whether edit mode ends.
 */
import { useCallback, useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { EditModeToggle } from "#ui-kit/controls/edit-mode-toggle.tsx";
import { LabelButton } from "#ui-kit/controls/label-button.tsx";
import { BatchDeleteFooter } from "#ui-kit/status/batch-delete-footer.tsx";
import { LoaderContent } from "#ui-kit/status/loader-content.tsx";
import { Scroller } from "#ui-kit/status/scroller.tsx";
import { WarningContent } from "#ui-kit/status/warning-content.tsx";
import { confirmDeleteScreenshots } from "./delete-screenshots-thunks.ts";
import { EmptyGallery, MyDeviceHeader, PinwallHeader } from "./gallery-headers.tsx";
import { Screenshot } from "./screenshot.tsx";
import classes from "./screenshot-gallery.module.css";
import { ScreenshotThunks } from "./screenshot-thunks.ts";
import { selectLocalScreenshotList, selectSortedUploadedScreenshots } from "./screenshots-selectors.ts";
import { areUploadedScreenshotsLoading } from "./screenshots-state.ts";
import type { AnyScreenshot } from "./use-screenshot-url.ts";

/** The player's pictures of the games: those on this device, and those on the pinwall for all to see. */
export function ScreenshotGallery({ isInEnterTransition }: { isInEnterTransition: boolean }) {
  const dispatch = useAppDispatch();
  const isOnDevice = useAppSelector(
    (state) => selectUi(state).get("navigationTab").screenshotGallery === "device",
  );
  const screenshots: readonly AnyScreenshot[] = useAppSelector((state) =>
    isOnDevice ? selectLocalScreenshotList(state) : selectSortedUploadedScreenshots(state),
  );
  // Checked before the failure and the empty list further down, so a retry shows the loader
  // although the earlier failure is still remembered, and an empty list isn't announced while the
  // answer is on its way.
  const isLoading = useAppSelector(areUploadedScreenshotsLoading);
  const { hasFailed, load } = usePinwall();
  const { isInEditMode, toggleEditMode, selectedIds, toggleSelected } = useSelection(screenshots);

  const changeTab = () => {
    const tab = isOnDevice ? "pinwall" : "device";
    dispatch(UiActions.changeNavigationTab({ target: "screenshotGallery", tab }));
    // The function flips the mode, so without this check a change of tab outside edit mode would
    // turn it on.
    if (isInEditMode) toggleEditMode();
  };
  // Stable as long as the tab stays the same, so that it doesn't make memoized tiles render again.
  const open = useCallback(
    (screenshotId: string) =>
      dispatch(
        UiActions.showOverlay("screenshot-view-creator", { screenshotId, isPinwallMode: !isOnDevice }),
      ),
    [dispatch, isOnDevice],
  );
  const deleteSelected = async () => {
    // A no or a failure gives false and leaves edit mode on. The footer still goes if the list has
    // changed meanwhile, since that empties the selection.
    if (await dispatch(confirmDeleteScreenshots(!isOnDevice, selectedIds))) toggleEditMode();
  };
  return (
    <div className={classes[isOnDevice ? "bg-device" : "bg-pinwall"]}>
      <Scroller>
        {isOnDevice ? <MyDeviceHeader /> : <PinwallHeader currentScreenshotAmount={screenshots.length} />}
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
        {isInEnterTransition || isLoading ? (
          <div className={classes.loader}>
            <LoaderContent styleCSS="loader" />
          </div>
        ) : !isOnDevice && hasFailed ? (
          <div className={classes.warning}>
            <WarningContent
              messageKey="overlays.timedBonus.error"
              buttonTextKey="warning.retry"
              onAction={load}
            />
          </div>
        ) : screenshots.length === 0 ? (
          <EmptyGallery />
        ) : (
          <div className={classes.tiles}>
            {screenshots.map((screenshot) => (
              <Screenshot
                key={screenshot.id}
                screenshot={screenshot}
                isInEditMode={isInEditMode}
                isSelected={selectedIds.includes(`${screenshot.id}`)}
                onToggleSelected={toggleSelected}
                handleOpenScreenshot={open}
              />
            ))}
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

/** Others like and view what hangs there, so it is asked for anew whenever the gallery opens. */
function usePinwall() {
  const dispatch = useAppDispatch();
  const [hasFailed, setHasFailed] = useState(false);
  const load = useCallback(async () => {
    // The thunk's answer is truthy on success. The flag keeps its old value until then, and load
    // serves both the first request and the retry button.
    setHasFailed(!(await dispatch(ScreenshotThunks.fetchUploadedScreenshots())));
  }, [dispatch]);
  // An effect may return only a cleanup function or nothing, so `void` discards the promise. As
  // load depends on dispatch alone, this runs on mounting and not after every render.
  useEffect(() => void load(), [load]);
  return { hasFailed, load };
}

/** Nothing stays selected when the pictures have changed: the player shall see what goes. */
function useSelection(screenshots: readonly AnyScreenshot[]) {
  const [isInEditMode, setIsInEditMode] = useState(false);
  const [selectedIds, setSelectedIds] = useState<readonly string[]>([]);
  // The list that the present selection was made from.
  const [known, setKnown] = useState(screenshots);
  // Setting state while rendering makes React start this component over before it renders the
  // children, so no tile is drawn with an outdated selection. With A and B selected, a new list
  // without A empties the whole selection, B included. The comparison is by identity: a selector
  // that built a new array on every call would make this repeat until React gives up.
  if (screenshots !== known) {
    // Has to be set along with the selection, or the condition would hold again in the repeated
    // render.
    setKnown(screenshots);
    setSelectedIds([]);
  }
  const toggleEditMode = () => {
    setIsInEditMode((isOn) => !isOn);
    // Cleared on entering as well as on leaving, so each round of editing starts with nothing
    // selected.
    setSelectedIds([]);
  };
  // Works from the state React passes in, so it needs no dependencies and stays the same function
  // for every tile. From ["A"], tapping B gives ["A", "B"], and tapping A then gives ["B"].
  const toggleSelected = useCallback(
    (id: string) =>
      setSelectedIds((selected) =>
        selected.includes(id) ? selected.filter((each) => each !== id) : [...selected, id],
      ),
    [],
  );
  return { isInEditMode, toggleEditMode, selectedIds, toggleSelected };
}
