import { t } from "#core/i18n/i18n.ts";
import classes from "./find-tour-info-text.module.css";

type FindTourInfoTextProps = {
  hasEnoughTickets: boolean;
  /** There are more expensive tours than the player may take now. */
  isSliderLocked: boolean;
};

/** What keeps the player from the tour, over the slider. */
export const FindTourInfoText = ({ hasEnoughTickets, isSliderLocked }: FindTourInfoTextProps) => (
  <div className={classes.notes}>
    {!hasEnoughTickets && (
      <div className={classes["text-not-enough"]}>
        {t("overlays.slotTours.hub.classicTour.notEnoughTickets")}
      </div>
    )}
    {isSliderLocked && (
      <div className={classes["text-locked"]}>{t("overlays.slotTours.hub.classicTour.locked")}</div>
    )}
  </div>
);
