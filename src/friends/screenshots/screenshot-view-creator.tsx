import { useEffect, useRef } from "react";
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
import { selectLocalScreenshots, selectUploadedScreenshots } from "./screenshots-state.ts";
import { ShareScreenshot } from "./share-screenshot.tsx";
import { isPinned } from "./use-screenshot-url.ts";

/** The player's own picture, from this device or from the pinwall. */
export default function ScreenshotCreatorView({
  screenshotId,
  isPinwallMode,
}: OverlayProps<"screenshot-view-creator">) {
  const dispatch = useAppDispatch();
  const screenshot = useAppSelector(
    (state) => (isPinwallMode ? selectUploadedScreenshots : selectLocalScreenshots)(state)[screenshotId],
  );
  const close = () =>
    dispatch(UiActions.hideOverlay("screenshot-view-creator", { screenshotId, isPinwallMode }));

  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  // It has been deleted, here or by what went before.
  const isGone = !screenshot;
  useEffect(() => {
    if (isGone) dispatch(UiActions.hideOverlay("screenshot-view-creator", { screenshotId, isPinwallMode }));
  }, [dispatch, isGone, screenshotId, isPinwallMode]);
  if (!screenshot) return null;

  /** On the pinwall it can be shared. */
  const pin = async () => {
    const pinnedId = await dispatch(ScreenshotThunks.uploadScreenshot(screenshotId));
    if (!pinnedId || !isOpen.current) return;
    dispatch(
      UiActions.showOverlay("screenshot-view-creator", { screenshotId: pinnedId, isPinwallMode: true }),
    );
    close();
  };
  const isUploading = !isPinned(screenshot) && screenshot.isUploading;
  return (
    <ScreenshotView screenshot={screenshot} onClose={close}>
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
      <TouchClick
        nodeName="div"
        onAction={() => dispatch(confirmDeleteScreenshots(isPinwallMode, [screenshotId]))}
      >
        <span className={classes[isUploading ? "delete-uploading" : "delete"]}>
          {t("overlays.screenshotPinwall.screenshotView.delete")}
        </span>
      </TouchClick>
    </ScreenshotView>
  );
}
