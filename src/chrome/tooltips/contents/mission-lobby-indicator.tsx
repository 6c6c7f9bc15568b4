/*
 * Tells the team either of its first contribution or of a mission whose time is over, in one
 * bubble with one sheet.
 */
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./mission-lobby-indicator.module.css";

type MissionLobbyIndicatorProps = {
  /**
   * Only the first value is tested below; whatever else is added here would get the time-over
   * text.
   */
  type: "TEAM_MISSIONS_FIRST_CONTRIBUTION" | "TEAM_MISSIONS_MISSION_FAILED";
  labelAlignment: TooltipAlignment;
};

/**
 * The time-over branch keeps an empty h3, so both variants have the same element structure.
 */
export const MissionLobbyIndicator = ({ type, labelAlignment }: MissionLobbyIndicatorProps) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    {type === "TEAM_MISSIONS_FIRST_CONTRIBUTION" ? (
      <>
        <h3>{t("overlays.teamMissionsOverview.mission.header.tooltip.congratulation")}</h3>
        {t("overlays.teamMissionsOverview.mission.header.tooltip.firstContribution")}
      </>
    ) : (
      <>
        <h3 />
        {t("overlays.teamMissionsOverview.mission.header.tooltip.timeOver")}
      </>
    )}
  </Label>
);
