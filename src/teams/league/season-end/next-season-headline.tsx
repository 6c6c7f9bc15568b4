/*
 * Tells in a heading that the next season has begun, or counts down to it. It takes no props, so
 * the league tab and the bonus overlay can both use it.
 */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import { TeamLeagueSelectors } from "../team-league-selectors.ts";
import { selectCurrentLeague } from "../team-league-state.ts";
import classes from "./next-season-headline.module.css";

/** That the next season has begun, or when it will. Nothing as long as neither is known. */
export function NextSeasonHeadline() {
  const hasStarted = useAppSelector(TeamLeagueSelectors.hasNextSeasonStarted);
  const { season, seasonResult } = useAppSelector(selectCurrentLeague);
  // Either sign is enough. A bonus may be opened when the new season is already loaded as
  // "active", whatever the flag says.
  if (hasStarted || season.state === "active") {
    return <h2>{t("overlays.teamLeagues.bonus.nextSeason.started")}</h2>;
  }
  // The start time comes with the season's result, which the reducer empties when another season
  // arrives.
  if (!seasonResult.nextSeasonStartsAt) return null;
  return (
    <h2>
      {t("overlays.teamLeagues.bonus.nextSeason.countdown")}
      <span className={classes.time}>
        <KeyedCountdown
          countdownKey="TEAM_LEAGUE_NEXT_SEASON"
          secondsRemaining={calculateSecondsUntil(seasonResult.nextSeasonStartsAt, true)}
        />
      </span>
    </h2>
  );
}
