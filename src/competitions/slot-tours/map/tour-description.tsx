/*
 * Puts the tour's own description above two general lines; a general text replaces one that is
 * missing or empty.
 */
import { t } from "#core/i18n/i18n.ts";
import classes from "./tour-description.module.css";

export const TourDescription = ({ description }: { description: string | null | undefined }) => (
  <div className={classes.description}>
    <p>{description || t("overlays.slotTours.map.interface.generic.description")}</p>
    <p>{t("overlays.slotTours.map.interface.generic.subhead1")}</p>
    <p>{t("overlays.slotTours.map.interface.generic.subhead2")}</p>
  </div>
);
