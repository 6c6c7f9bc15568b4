/*
 * Draws a screenshot in its frame, and the same picture over the whole screen. `ScreenshotPrint`
 * gets the full-size address from its hook and passes it to `onEnlarge` when the toggle is tapped.
 * It doesn't enlarge anything itself: the caller keeps that address and gives it to
 * `FullscreenScreenshot`, which draws nothing without one and calls `onClose` to have it cleared.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import { ScreenshotImage } from "../screenshot-image.tsx";
import { type AnyScreenshot, isPinned } from "../screenshots-state.ts";
import { useScreenshotUrl } from "../use-screenshot-url.ts";
import classes from "./screenshot-print.module.css";

type ScreenshotPrintProps = { screenshot: AnyScreenshot; onEnlarge: (src: string) => void };

/** The picture in its frame, which the player can let fill the screen. */
export function ScreenshotPrint({ screenshot, onEnlarge }: ScreenshotPrintProps) {
  // The address may not be there yet. Until it is, the toggle stands there but a tap on it does
  // nothing.
  const src = useScreenshotUrl(screenshot, "full");
  // `isUploading` is read just for pictures that aren't pinned, so the `isPinned` test has to come
  // first.
  const isUploading = !isPinned(screenshot) && screenshot.isUploading;
  return (
    <div className={classes.print}>
      <div className={classes.frame}>
        <ScreenshotImage screenshot={screenshot} src={src} className={classes.picture} />
      </div>
      {isUploading && (
        <div className={classes.uploading}>
          <div className={classes["uploading-text"]}>
            {t("overlays.screenshotPinwall.screenshotView.uploading")}
          </div>
          <div className={classes.loader}>
            <LoaderContent styleCSS="loader" />
          </div>
        </div>
      )}
      <TouchClick nodeName="div" onAction={() => src && onEnlarge(src)}>
        <div className={classes[isUploading ? "fullscreen-toggle-uploading" : "fullscreen-toggle"]} />
      </TouchClick>
    </div>
  );
}

/** A touch anywhere closes it. */
export const FullscreenScreenshot = ({ src, onClose }: { src?: string; onClose: () => void }): ReactNode =>
  src && (
    <TouchClick nodeName="div" onAction={onClose}>
      <div className={classes.fullscreen}>
        <img src={src} alt="" draggable={false} />
        <CloseButton styleCSS="overlay" shouldUseSimpleButton onAction={onClose} />
      </div>
    </TouchClick>
  );
