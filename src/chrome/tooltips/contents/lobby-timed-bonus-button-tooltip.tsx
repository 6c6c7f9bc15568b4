/*
 * Draws the translated timed-bonus hint in an arrow bubble with a fixed "top" style, whatever
 * alignment was registered.
 */
import { t } from "#core/i18n/i18n.ts";
import { DirectionArrow } from "../../highlights/bubbles/direction-arrow.tsx";
import classes from "./lobby-timed-bonus-button-tooltip.module.css";

export const LobbyTimedBonusButtonTooltip = () => (
  <DirectionArrow styles={classes} styleCSS="top">
    {t("lobby.timedBonus.tooltip")}
  </DirectionArrow>
);
