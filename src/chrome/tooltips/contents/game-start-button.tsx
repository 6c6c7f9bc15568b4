/*
 * Draws a title, a description and a good-luck line in the plain bubble; the sheet imported here
 * only aligns the last line.
 */
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./game-start-button.module.css";

export const GameStartButton = ({ labelAlignment }: { labelAlignment: TooltipAlignment }) => (
  <Label styleCSS={labelAlignment}>
    <h2>{t("game.spin.tooltip.title")}</h2>
    <p>{t("game.spin.tooltip.description")}</p>
    <p className={classes["align-right"]}>{t("game.spin.tooltip.goodLuck")}</p>
  </Label>
);
