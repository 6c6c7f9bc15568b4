/*
 * Shows a tile with a text and a control over a backdrop of four blank placeholders. It keeps no
 * state: the caller passes in whether loading runs or has failed. Text and control are chosen
 * separately, and the error text wins over the loading text, so a caller that wants the latter
 * during a new attempt must clear hasFailed meanwhile.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { LoaderContent } from "#ui-kit/loading/loader-content.tsx";
import classes from "./get-more-slots-button.module.css";
import { Placeholder } from "./placeholder.tsx";

interface GetMoreSlotsButtonProps {
  /**
   * Can be called only while isLoading is off, because the loader then replaces the arrow.
   */
  onAction: () => void;
  isLoading?: boolean;
  /** The rest hasn't come, or not all of it. */
  hasFailed?: boolean;
}

/** The end of the list's first part, and the way to the rest. */
export const GetMoreSlotsButton = ({ onAction, isLoading, hasFailed }: GetMoreSlotsButtonProps) => (
  <div className={classes["get-more-container"]}>
    <div className={classes.block}>
      <div className={classes.background}>
        <Placeholder styleCSS="blank" />
        <Placeholder styleCSS="blank" />
        <Placeholder styleCSS="blank" />
        <Placeholder styleCSS="blank" />
      </div>
      <div className={classes.content}>
        <p>
          {hasFailed ? (
            t("games.download.error")
          ) : (
            <Markup text={`lobby.moreSlots.${isLoading ? "loading" : "showMore"}`} />
          )}
        </p>
        {isLoading ? (
          <div className={classes.wait}>
            <LoaderContent styleCSS="loader" />
          </div>
        ) : (
          <TouchClick styleCSS="round-arrow-right" onAction={onAction} sound="button" />
        )}
      </div>
    </div>
  </div>
);
