/*
 * Draws one tile of the gallery: the small picture and, if it is pinned, its likes, views and
 * date. Outside edit mode a tap opens the picture. In edit mode the same tap selects it, as does
 * the radio button that then appears. The tile keeps no selection itself but reports ids to its
 * parent.
 */
import { memo } from "react";
import { formatDate } from "#core/i18n/formats.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { MicroButton } from "#ui-kit/controls/micro-button.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import classes from "./screenshot.module.css";
import { type AnyScreenshot, isPinned, useScreenshotUrl } from "./use-screenshot-url.ts";

type ScreenshotProps = {
  screenshot: AnyScreenshot;
  isInEditMode: boolean;
  isSelected: boolean;
  /**
   * Both callbacks should keep their identity between the parent's renders, or memo can't spare
   * the tile a new one.
   */
  onToggleSelected: (id: string) => void;
  handleOpenScreenshot: (id: string) => void;
};

/** A picture in the gallery. */
export const Screenshot = memo(function Screenshot({
  screenshot,
  isInEditMode,
  isSelected,
  onToggleSelected,
  handleOpenScreenshot,
}: ScreenshotProps) {
  // Pinned ids are numbers, but the callbacks take text: 7 becomes \"7\".
  const id = `${screenshot.id}`;
  const toggle = () => onToggleSelected(id);
  // useScreenshotUrl is called within the markup. That works because the img is rendered
  // unconditionally; under a condition it would break the order of hooks.
  return (
    <div className={classes.tile}>
      <TouchClickSelectableIcon
        styleCSS={isInEditMode ? "idle" : "shrink-transparent-active"}
        onAction={isInEditMode ? toggle : () => handleOpenScreenshot(id)}
      >
        <img
          className={classes.picture}
          src={useScreenshotUrl(screenshot, "small")}
          alt={formatDate(new Date(screenshot.takenAt))}
          loading="lazy"
          decoding="async"
          draggable={false}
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
    </div>
  );
});
