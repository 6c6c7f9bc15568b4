/*
 * Draws one tile of the gallery. The outer element is always there and carries the ref by which
 * nearness is measured, while the picture and its controls are mounted only when the tile is near.
 * The hook that asks for the picture's address sits in the inner component, so it runs for near
 * tiles only. Memoizing the tile pays off as long as the gallery passes stable callbacks.
 */
import { memo } from "react";
import { formatDate } from "#core/i18n/formats.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { MicroButton } from "#ui-kit/lists/micro-button.tsx";
import { useIsNear } from "#ui-kit/scrolling/nearness.tsx";
import { ScreenshotImage } from "../screenshot-image.tsx";
import { type AnyScreenshot, isPinned } from "../screenshots-state.ts";
import { useScreenshotUrl } from "../use-screenshot-url.ts";
import classes from "./screenshot.module.css";

type PrintProps = {
  screenshot: AnyScreenshot;
  isInEditMode: boolean;
  isSelected: boolean;
  /**
   * Both callbacks take the id as a string, whatever type the record's own id has.
   */
  onToggleSelected: (id: string) => void;
  handleOpenScreenshot: (id: string) => void;
};

/** A picture's place in the gallery, `index` from 0. The device opens the picture while the player is near. */
export const Screenshot = memo(function Screenshot({ index, ...print }: PrintProps & { index: number }) {
  // The ref belongs on the outer element: on the inner part it would vanish with the picture, and
  // nothing would be left to measure.
  const { isNear, place } = useIsNear(index);
  return (
    <div ref={place} className={classes[isPinned(print.screenshot) ? "pinned-tile" : "tile"]}>
      {isNear && <Print {...print} />}
    </div>
  );
});

function Print({ screenshot, isInEditMode, isSelected, onToggleSelected, handleOpenScreenshot }: PrintProps) {
  // Pinned pictures can have numeric ids, so 7 becomes "7" to match the gallery's list of selected
  // strings.
  const id = `${screenshot.id}`;
  // Shared by the picture and the radio button, so in edit mode a tap on either does the same.
  const toggle = () => onToggleSelected(id);
  return (
    <>
      <TouchClickSelectableIcon
        styleCSS={isInEditMode ? "idle" : "shrink-transparent-active"}
        onAction={isInEditMode ? toggle : () => handleOpenScreenshot(id)}
      >
        <ScreenshotImage
          screenshot={screenshot}
          src={useScreenshotUrl(screenshot, "small")}
          className={classes.picture}
        />
      </TouchClickSelectableIcon>
      {isInEditMode && (
        <MicroButton
          styles={{ "micro-button": classes.selection }}
          styleCSS={isSelected ? "micro-radio-checked" : "micro-radio"}
          onAction={toggle}
        />
      )}
      {isPinned(screenshot) && (
        <div className={classes.statistics}>
          <span>
            <IconSolid styleCSS="like-dark" /> {screenshot.votesCount}
          </span>
          <span>
            <IconSolid styleCSS="view-dark" /> {screenshot.viewsCount}
          </span>
          <span>
            <IconSolid styleCSS="pin-dark" /> {formatDate(new Date(screenshot.uploadedAt))}
          </span>
        </div>
      )}
    </>
  );
}
