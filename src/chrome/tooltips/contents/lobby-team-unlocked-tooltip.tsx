/*
 * Draws the translated teams hint in an arrow bubble with a fixed "top" style, so it takes no
 * alignment.
 */
import { t } from "#core/i18n/i18n.ts";
import { DirectionArrow } from "../../highlights/bubbles/direction-arrow.tsx";
import classes from "./lobby-team-unlocked-tooltip.module.css";

export const LobbyTeamUnlockedTooltip = () => (
  <DirectionArrow styles={classes} styleCSS="top">
    {t("lobby.tooltip.teams")}
  </DirectionArrow>
);
