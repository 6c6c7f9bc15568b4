/*
 * Puts three translated sentences into one tooltip paragraph, parted by SPACE because JSX drops
 * the line breaks between expressions and the sentences would otherwise run together.
 */
import { Label } from "#chrome/tooltips/label.tsx";
import type { TooltipAlignment } from "#chrome/tooltips/tooltip-records.ts";
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import classes from "./mission-overview-points.module.css";

/**
 * The level and maxPoints go into the second sentence alone; labelAlignment is handed on as the
 * Label's styleCSS.
 */
type MissionOverviewPointsProps = { labelAlignment: TooltipAlignment; level: number; maxPoints: number };

/** How the mission points are shared out. */
export const MissionOverviewPoints = ({ labelAlignment, level, maxPoints }: MissionOverviewPointsProps) => (
  <Label styles={classes} styleCSS={labelAlignment}>
    <p>
      {t("overlays.teamMissionsOverview.mission.ranking.points.tooltip")}
      {SPACE}
      {t("overlays.teamMissionsOverview.mission.ranking.points.tooltip.line2", { level, maxPoints })}
      {SPACE}
      {t("overlays.teamMissionsOverview.mission.ranking.points.tooltip.line3")}
    </p>
  </Label>
);
