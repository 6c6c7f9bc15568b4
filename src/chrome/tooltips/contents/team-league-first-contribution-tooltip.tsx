/*
 * Draws the headline and description for a first contribution to the team league. The bubble keeps
 * its plain look, because the local sheet is used only for the container inside it and is not
 * handed to Label.
 */
import { t } from "#core/i18n/i18n.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./team-league-first-contribution-tooltip.module.css";

type TeamLeagueFirstContributionTooltipProps = { labelAlignment: TooltipAlignment };

export const TeamLeagueFirstContributionTooltip = ({
  labelAlignment,
}: TeamLeagueFirstContributionTooltipProps) => (
  <Label styleCSS={labelAlignment}>
    <div className={classes.container}>
      <h3>{t("overlays.teamLeagues.divisionOverview.header.tooltip.firstContribution.headline")}</h3>
      <p>{t("overlays.teamLeagues.divisionOverview.header.tooltip.firstContribution.description")}</p>
    </div>
  </Label>
);
