/*
 * Draws a row with a mark for an open or closed team, its age in days, and a question mark whose
 * tooltip says both in words.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { SPACE } from "#core/constants.ts";
import { t } from "#core/i18n/i18n.ts";
import type { TeamRecord } from "../../team-records.ts";
import classes from "./privacy-detail.module.css";

/** Whether a team takes anybody, and how old it is. */
export function PrivacyDetail({ team: { isPublic, daysSinceCreation } }: { team: TeamRecord }) {
  // Zero and one day share the text without a number, though the row itself prints the 0. From 2
  // on the number goes into the text.
  const age =
    daysSinceCreation > 1
      ? t("overlays.teamMissionsOverview.team.info.days.tooltip", { number: daysSinceCreation })
      : t("overlays.teamMissionsOverview.team.info.day.tooltip");
  const privacy = t(`overlays.teamMissionsOverview.team.info.${isPublic ? "open" : "closed"}.tooltip`);
  return (
    <div className={classes.row}>
      <span className={classes[isPublic ? "opened" : "closed"]} />
      <span className={classes.days}>{daysSinceCreation}</span>
      <TooltipPosition type="TEAM_OVERVIEW_ACCESSIBILITY" data={{ description: age + SPACE + privacy }}>
        <span className={classes.questionmark} />
      </TooltipPosition>
    </div>
  );
}
