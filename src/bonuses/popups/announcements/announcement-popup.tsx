/*
 * Draws one announcement from the store, with its picture, up to two lines of text and a button
 * that carries out its task. Pressing the button first records the try and then starts the task.
 * The recorded try brings out a close button even where the announcement asks for none, so the
 * player has a way out if the task doesn't close the popup. Closing by that button marks the
 * announcement as read.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { replaceToken } from "#core/utils/app-utils.ts";
import { ImageCachePaths } from "#device/images/image-cache-paths.ts";
import { popupTry } from "#overlays/ui-actions.ts";
import { hasTriedPopup } from "#overlays/ui-state.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { CachedImage } from "#ui-kit/pictures/cached-image.tsx";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { selectAnnouncement } from "../../announcements/announcements-state.ts";
import { Announcements } from "../../announcements/announcements-thunks.ts";
import classes from "./announcement-popup.module.css";

/** News in one picture. */
export default function AnnouncementPopup({ announcementId }: PopupProps<"announcement">) {
  const dispatch = useAppDispatch();
  const announcement = useAppSelector(selectAnnouncement("popup", announcementId));
  // When the way that it leads can't be gone now, the player needn't wait for it.
  const hasTried = useAppSelector(hasTriedPopup("announcement"));
  // The announcement can be gone from the store while the popup is still open. This return has to
  // stay below the hooks, because React needs the same hooks in the same order on each render.
  if (!announcement) return null;
  const { firstLine, secondLine, imageUrl, buttonLabel, showCloseButton, hideFooter } = announcement;
  const close = () => dispatch(Announcements.setAsRead(announcementId, "popup"));
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-custom-bg"
      buttonContent={buttonLabel || t("common.ok")}
      onAction={() => {
        // Recorded before the task starts, so the close button doesn't depend on how the task
        // ends.
        dispatch(popupTry({ type: "announcement" }));
        dispatch(Announcements.doTask(announcement, "popup"));
      }}
      onActionCloseBtn={showCloseButton || hasTried ? close : undefined}
    >
      {imageUrl && (
        <div className={classes["loader-container"]}>
          <LoaderContent styleCSS="loader" />
        </div>
      )}
      <div className={classes.container}>
        <CachedImage
          src={imageUrl ?? undefined}
          cachePath={replaceToken(ImageCachePaths.ANNOUNCEMENT_IMAGE, "announcementId", announcementId)}
        />
        {!hideFooter && <div className={classes.footer} />}
        <div className={classes.lines}>
          {firstLine && <h1>{firstLine}</h1>}
          {secondLine && <p>{secondLine}</p>}
        </div>
      </div>
    </PopupShellNew>
  );
}
