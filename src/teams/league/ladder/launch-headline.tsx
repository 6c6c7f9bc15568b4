/*
 * Builds the headline that counts down to the league's first season. It hands the remaining
 * seconds to DaysOrCountdown with two wordings, one in days and one with a clock. Both undefined
 * and 0 are falsy, so either gives no headline.
 */
import { t } from "#core/i18n/i18n.ts";
import { calculateDaysFromSeconds } from "#core/time/time-units.ts";
import { DaysOrCountdown } from "#lobby/cards/days-or-countdown.tsx";

const tellDays = (secondsRemaining: number) =>
  t("overlays.teamLeagues.ladderOverview.headline.launchPhase.days", {
    countdown: calculateDaysFromSeconds(secondsRemaining),
  });

/** When the first season of the team league starts; nothing once it has. */
export const getTeamLeaguesLaunchPhaseNotStartedHeadline = (secondsRemaining?: number) =>
  secondsRemaining ? (
    <DaysOrCountdown
      countdownKey="TEAM_LEAGUE_NEXT_SEASON"
      secondsRemaining={secondsRemaining}
      tellDays={tellDays}
      translation={{
        key: "overlays.teamLeagues.ladderOverview.headline.launchPhase.countdown",
        token: "countdown",
      }}
    />
  ) : undefined;
