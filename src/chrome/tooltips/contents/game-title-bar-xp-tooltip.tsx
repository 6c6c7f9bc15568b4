/*
 * Draws the translated title and description of the XP hint, in a bubble styled by its own sheet
 * and aligned as the caller asks.
 */
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./game-title-bar-xp-tooltip.module.css";

export const GameTitleBarXpTooltip = ({ labelAlignment }: { labelAlignment: TooltipAlignment }) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <h2>{t("game.xp.tooltip.title")}</h2>
    <p>{t("game.xp.tooltip.description")}</p>
  </Label>
);
