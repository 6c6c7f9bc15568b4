/*
 * Shows one of the player's own pictures large, with a button to pin it or, once pinned, the means
 * to share it, and a way to delete it. isPinwallMode picks the list from the store, and the
 * picture is looked up there on each render. So changes made by thunks, such as a running upload
 * or a deletion, reach the view without being passed along. When the lookup finds nothing, the
 * view renders nothing and hides its own overlay.
 */
import { useEffect, useRef, useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import type { OverlayProps } from "#overlays/overlay-routes.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { confirmDeleteScreenshots } from "./delete-screenshots-thunks.ts";
import { ScreenshotThunks } from "./screenshot-thunks.ts";
import classes from "./screenshot-view.module.css";
import { ScreenshotView } from "./screenshot-view.tsx";
import { selectLocalScreenshotList, selectSortedUploadedScreenshots } from "./screenshots-selectors.ts";
import { ShareScreenshot } from "./share-screenshot.tsx";
import { type AnyScreenshot, isPinned } from "./use-screenshot-url.ts";

/** The player's own pictures, from this device or from the pinwall. The one that was tapped shows first. */
export default function ScreenshotCreatorView({
  screenshotId,
  isPinwallMode,
}: OverlayProps<"screenshot-view-creator">) {
  const dispatch = useAppDispatch();
  // Both selectors are memoized, so the list stays the same object until its table changes, though
  // this function is new on each render.
  const screenshots: readonly AnyScreenshot[] = useAppSelector((state) =>
    isPinwallMode ? selectSortedUploadedScreenshots(state) : selectLocalScreenshotList(state),
  );
  // The prop gives only the first value. A later change of screenshotId doesn't move shownId.
  const [shownId, setShownId] = useState(screenshotId);
  // Pinned ids are numbers and local ones are text, so both are compared as text: 2 matches \"2\".
  const screenshot = screenshots.find(({ id }) => `${id}` === shownId);
  const latestShownId = useLatestUntilLeft(shownId);

  // It has been deleted, here or by what went before.
  const isGone = !screenshot;
  // Hiding is a dispatch, so it waits for an effect and doesn't happen while rendering.
  useEffect(() => {
    if (isGone) dispatch(UiActions.hideOverlay("screenshot-view-creator", { screenshotId, isPinwallMode }));
  }, [dispatch, isGone, screenshotId, isPinwallMode]);
  // Has to stay below the hooks, which React needs in the same order on each render, picture or
  // not.
  if (!screenshot) return null;

  const close = () =>
    dispatch(UiActions.hideOverlay("screenshot-view-creator", { screenshotId, isPinwallMode }));
  /** On the pinwall it can be shared. */
  const pin = async () => {
    const pinnedId = await dispatch(ScreenshotThunks.uploadScreenshot(shownId));
    if (!pinnedId || latestShownId.current !== shownId) return;
    dispatch(
      UiActions.showOverlay("screenshot-view-creator", { screenshotId: pinnedId, isPinwallMode: true }),
    );
    close();
  };
  // Only a local record can be uploading. A missing flag counts as not uploading.
  const isUploading = !isPinned(screenshot) && screenshot.isUploading;
  return (
    <ScreenshotView {...{ screenshot, screenshots }} onTurn={({ id }) => setShownId(`${id}`)} onClose={close}>
      <p className={classes.call}>
        {t(
          isPinwallMode
            ? "overlays.screenshotPinwall.screenshotView.imperative"
            : "overlays.screenshotPinwall.localImages.subHeader2.upvotes",
        )}
      </p>
      {isPinned(screenshot) ? (
        <div className={classes.share}>
          <ShareScreenshot shareUrl={screenshot.shareUrl} />
        </div>
      ) : (
        <Button styleCSS={isUploading ? "small-loading" : "small"} onAction={pin}>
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

/** What shows right now, for those who come back to it later. Nothing once the view has gone. */
function useLatestUntilLeft(shownId: string) {
  const latest = useRef<string>(undefined);
  // When the id changes, the cleanup empties the ref and the effect fills it again right away.
  // When the view goes, only the cleanup runs, so undefined remains.
  useEffect(() => {
    latest.current = shownId;
    return () => {
      latest.current = undefined;
    };
  }, [shownId]);
  return latest;
}
