/*
 * Draws the translated partner-apps hint of the daily bonus in a bubble with its own sheet,
 * aligned as asked.
 */
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./partner-apps-tooltip.module.css";

export const PartnerAppsTooltip = ({ labelAlignment }: { labelAlignment: TooltipAlignment }) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <p>{t("dailyBonus.tooltip.partnerApps")}</p>
  </Label>
);
