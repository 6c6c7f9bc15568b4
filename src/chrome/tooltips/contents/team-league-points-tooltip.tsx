/*
 * Explains how league points are counted, with the divisor of the player's current level put into
 * the sentence and a note below it.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectLevel } from "#profile/level-state.ts";
import { Label } from "../label.tsx";
import type { TooltipAlignment } from "../tooltip-records.ts";
import classes from "./team-league-points-tooltip.module.css";

export function TeamLeaguePointsTooltip({ labelAlignment }: { labelAlignment: TooltipAlignment }) {
  // The default covers only undefined, so a level without a divisor shows a formatted 0; null
  // would pass through.
  const { leaguePointsDivisor = 0 } = useAppSelector(selectLevel);
  return (
    <Label styles={classes} styleCSS={labelAlignment}>
      <p>
        {t("overlays.teamLeagues.divisionOverview.ranking.points.tooltip", {
          number: formatCredits(leaguePointsDivisor),
        })}
      </p>
      <p className={classes.note}>{t("overlays.teamLeagues.divisionOverview.ranking.points.tooltip.note")}</p>
    </Label>
  );
}
