/*
 * Lays out a single picture with its game, its dates and a close button, and leaves room for
 * whatever the caller puts below. isPinned decides between two looks: a pinned picture also shows
 * when it was pinned, its likes and its views, which a local record doesn't have. The print is
 * keyed by the picture's id, so another picture gets a fresh one with no state left from the last.
 */
import type { ReactNode } from "react";
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { ScreenshotPrint } from "./screenshot-print.tsx";
import classes from "./screenshot-view.module.css";
import { type AnyScreenshot, isPinned } from "./use-screenshot-url.ts";

type ScreenshotViewProps = {
  screenshot: AnyScreenshot;
  onClose: () => void;
  /** Beside the picture, under what is known of it. */
  children?: ReactNode;
};

/** One picture, large, and what is to be said of it. */
export const ScreenshotView = ({ screenshot, onClose, children }: ScreenshotViewProps) => (
  <div className={classes[isPinned(screenshot) ? "pinwall" : "device"]}>
    <CloseButton styleCSS="overlay" onAction={onClose} />
    <div className={classes.content}>
      <div className={classes.picture}>
        <ScreenshotPrint key={screenshot.id} screenshot={screenshot} />
      </div>
      <div className={classes.information}>
        <h2>
          {isPinned(screenshot) ? screenshot.slotData.gameName : <GameTitle gameId={screenshot.gameId} />}
        </h2>
        <p>
          {t("overlays.screenshotPinwall.screenshotView.captureDate", {
            date: formatDate(new Date(screenshot.takenAt)),
          })}
        </p>
        {isPinned(screenshot) && (
          <>
            <p>
              {t("overlays.screenshotPinwall.screenshotView.pinnedDate", {
                date: formatDate(new Date(screenshot.uploadedAt)),
              })}
            </p>
            <div className={classes.statistics}>
              <span>
                <IconSolid styleCSS="like" /> {screenshot.votesCount}
              </span>
              <span>
                <IconSolid styleCSS="view" /> {screenshot.viewsCount}
              </span>
            </div>
          </>
        )}
        {children}
      </div>
    </div>
  </div>
);

/**
 * A component of its own because it calls a hook, which couldn't stand in one branch of the
 * heading. Only local pictures need it, since pinned ones bring their gameName along. For a game
 * that the store doesn't know, the heading stays empty.
 */
const GameTitle = ({ gameId }: { gameId: number }) => useAppSelector(selectGameById(gameId))?.title;
