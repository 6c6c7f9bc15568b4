/*
 * Lays out one large screenshot beside its details, for whichever view wraps it. The picture to
 * show comes from outside: a swipe calls `onTurn`, and the caller answers with a new `screenshot`,
 * from which the slider's neighbours and the details follow. The only state kept here is the
 * address of the enlarged picture, which `ScreenshotPrint` sets and `FullscreenScreenshot` clears.
 */
import { type ReactNode, useState } from "react";
import { formatDate } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { CloseButton } from "#ui-kit/controls/close-button.tsx";
import { Slider } from "#ui-kit/scrolling/slider.tsx";
import { type AnyScreenshot, isPinned } from "../screenshots-state.ts";
import { FullscreenScreenshot, ScreenshotPrint } from "./screenshot-print.tsx";
import classes from "./screenshot-view.module.css";

type ScreenshotViewProps = {
  /**
   * If `screenshots` is given, this must be the very object from that list, since its place is
   * looked up by identity and not by id.
   */
  screenshot: AnyScreenshot;
  /** All that the player can leaf through from there. */
  screenshots?: readonly AnyScreenshot[];
  /**
   * The caller has to pass the picture back as `screenshot`. Otherwise the slider moves on while
   * the pictures around the old place stay the ones that are drawn.
   */
  onTurn?: (screenshot: AnyScreenshot) => void;
  onClose: () => void;
  /** Beside the picture, under what is known of it. */
  children?: ReactNode;
};

/** One picture, large, and what is to be said of it. */
export const ScreenshotView = ({ screenshot, onClose, children, ...others }: ScreenshotViewProps) => (
  <div className={classes[isPinned(screenshot) ? "pinwall" : "device"]}>
    <CloseButton styleCSS="overlay" onAction={onClose} />
    <div className={classes.content}>
      <Prints screenshot={screenshot} {...others} />
      <div className={classes.information}>
        <Information screenshot={screenshot} />
        {children}
      </div>
    </div>
  </div>
);

type PrintsProps = Pick<ScreenshotViewProps, "screenshot" | "screenshots" | "onTurn">;

/** The device opens the picture that shows, and those beside it. */
function Prints({ screenshot, screenshots = [screenshot], onTurn }: PrintsProps) {
  // Undefined while no picture fills the screen.
  const [enlargedSrc, setEnlargedSrc] = useState<string>();
  // Slides within one step of this index get a picture, the others stay empty but keep their
  // place. At index 3 of 8, slides 2, 3 and 4 are drawn. Without a list, the single picture is at
  // 0 and there is no navigation.
  const shownIndex = screenshots.indexOf(screenshot);
  return (
    <div className={classes.picture}>
      <Slider
        withNavigation={screenshots.length > 1}
        initialSlide={shownIndex}
        onSlideChange={({ activeIndex }) => {
          // An index outside the list gives undefined, and then no turn is reported.
          const next = screenshots[activeIndex];
          if (next) onTurn?.(next);
        }}
      >
        {screenshots.map((each, index) => (
          <div key={each.id} className={classes.slide}>
            {Math.abs(index - shownIndex) <= 1 && (
              <ScreenshotPrint screenshot={each} onEnlarge={setEnlargedSrc} />
            )}
          </div>
        ))}
      </Slider>
      <FullscreenScreenshot src={enlargedSrc} onClose={() => setEnlargedSrc(undefined)} />
    </div>
  );
}

/**
 * A pinned picture brings its game's name along, and has a pin date, votes and views. Others have
 * just the game's id, so their title is looked up in the store.
 */
const Information = ({ screenshot }: { screenshot: AnyScreenshot }) => (
  <>
    <h2>{isPinned(screenshot) ? screenshot.slotData.gameName : <GameTitle gameId={screenshot.gameId} />}</h2>
    <p>
      {t("overlays.screenshotPinwall.screenshotView.captureDate", {
        date: formatDate(readServerDate(screenshot.takenAt)),
      })}
    </p>
    {isPinned(screenshot) && (
      <>
        <p>
          {t("overlays.screenshotPinwall.screenshotView.pinnedDate", {
            date: formatDate(readServerDate(screenshot.uploadedAt)),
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
  </>
);

/**
 * A component of its own, because the title is needed for some pictures only and a hook can't be
 * called conditionally. An unknown game leaves the heading empty.
 */
const GameTitle = ({ gameId }: { gameId: number }) => useAppSelector(selectGameById(gameId))?.title;
