/*
 * Draws the translated special-tour hint in an arrow bubble that points sideways.
 */
import { t } from "#core/i18n/i18n.ts";
import { DirectionArrow } from "../../highlights/bubbles/direction-arrow.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./special-tour-tooltip.module.css";

/**
 * Only "left" and "right" reach the arrow: any other alignment, such as "center", becomes "right".
 */
export const SpecialTourTooltip = ({ labelAlignment }: { labelAlignment: TooltipAlignment }) => (
  <DirectionArrow styles={classes} styleCSS={labelAlignment === "left" ? "left" : "right"}>
    {t("overlays.slotTours.hub.specialTour.tooltip")}
  </DirectionArrow>
);
