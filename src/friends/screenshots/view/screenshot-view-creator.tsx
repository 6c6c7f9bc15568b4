/*
 * Lets players leaf through their own screenshots, and pin, share or delete the one that shows.
 * The list comes from the store, and the component keeps just the id of the shown picture, so an
 * upload or a deletion is seen as soon as the store changes. Turning the page changes that id.
 * When no picture in the list has it any more, the overlay hides itself.
 */
import { useEffect, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { confirmDeleteScreenshots } from "../delete-screenshots-thunks.ts";
import { ScreenshotThunks } from "../screenshot-thunks.ts";
import {
  selectLocalScreenshotList,
  selectPinned,
  selectSortedUploadedScreenshots,
} from "../screenshots-selectors.ts";
import { type AnyScreenshot, isPinned } from "../screenshots-state.ts";
import classes from "./screenshot-view.module.css";
import { ScreenshotView } from "./screenshot-view.tsx";
import { ShareScreenshot } from "./share-screenshot.tsx";

/** The player's own pictures, from this device or from the pinwall. The one that was tapped shows first. */
export default function ScreenshotCreatorView({
  screenshotId,
  isPinwallMode,
}: OverlayProps<"screenshot-view-creator">) {
  const dispatch = useAppDispatch();
  // The two lists hold different kinds of screenshots; the wider type lets the rest of the view
  // treat them alike.
  const screenshots: readonly AnyScreenshot[] = useAppSelector((state) =>
    isPinwallMode ? selectSortedUploadedScreenshots(state) : selectLocalScreenshotList(state),
  );
  // The prop counts for the first render alone. After that, turning the pages decides.
  const [shownId, setShownId] = useState(screenshotId);
  // Ids are compared as text, because the shown id is a string: an id of 12 is found by "12".
  const screenshot = screenshots.find(({ id }) => `${id}` === shownId);
  // In the local list too, a picture may have a pinned counterpart. It decides between the share
  // buttons and the upload button. The hook must run before the early return below, also when
  // `screenshot` is undefined.
  const pinned = useAppSelector(selectPinned(screenshot));

  // It has been deleted, here or by what went before.
  const isGone = !screenshot;
  // Hiding changes the store, which must not happen during a render, so it waits for the effect.
  useEffect(() => {
    // The overlay is hidden with the props that it was opened with. `shownId` may be another
    // picture by now.
    if (isGone) dispatch(UiActions.hideOverlay("screenshot-view-creator", { screenshotId, isPinwallMode }));
  }, [dispatch, isGone, screenshotId, isPinwallMode]);
  if (!screenshot) return null;

  const close = () =>
    dispatch(UiActions.hideOverlay("screenshot-view-creator", { screenshotId, isPinwallMode }));
  const isUploading = !isPinned(screenshot) && screenshot.isUploading;
  return (
    <ScreenshotView
      screenshot={screenshot}
      screenshots={screenshots}
      onTurn={({ id }) => setShownId(`${id}`)}
      onClose={close}
    >
      <p className={classes.call}>
        {t(
          pinned
            ? "overlays.screenshotPinwall.screenshotView.imperative"
            : "overlays.screenshotPinwall.localImages.subHeader2.upvotes",
        )}
      </p>
      {pinned ? (
        <div className={classes.share}>
          <ShareScreenshot key={pinned.id} shareUrl={pinned.shareUrl} />
        </div>
      ) : (
        <Button
          styleCSS={isUploading ? "small-loading" : "small"}
          onAction={() => dispatch(ScreenshotThunks.uploadScreenshot(shownId))}
        >
          {t("overlays.screenshotPinwall.pinwall.header")}
        </Button>
      )}
      <div className={classes[isUploading ? "delete-uploading" : "delete"]}>
        <TouchClick
          nodeName="div"
          onAction={() => dispatch(confirmDeleteScreenshots(isPinwallMode, [shownId]))}
        >
          {t("overlays.screenshotPinwall.screenshotView.delete")}
        </TouchClick>
      </div>
    </ScreenshotView>
  );
}
