import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import classes from "./league-info.module.css";

/** From this level on a league point takes more. */
export const LeagueInfo = ({ divisor }: { divisor: number }) => (
  <div className={classes["league-info-container"]}>
    <div className={classes.medal} />
    <p>{t("overlays.gameIntro.teamLeague.points", { number: formatCredits(divisor) })}</p>
  </div>
);
