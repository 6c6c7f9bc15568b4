import { t } from "#core/i18n/i18n.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { calculateDaysFromSeconds } from "#core/time/time-units.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";

/** When the first season of the team league starts; nothing once it has. */
export const getTeamLeaguesLaunchPhaseNotStartedHeadline = (secondsRemaining?: number) => {
  if (!secondsRemaining) return;
  if (secondsRemaining > SECONDS_PER_DAY) {
    const countdown = calculateDaysFromSeconds(secondsRemaining);
    return t("overlays.teamLeagues.ladderOverview.headline.launchPhase.days", { countdown });
  }
  return (
    <KeyedCountdown
      countdownKey="TEAM_LEAGUE_NEXT_SEASON"
      secondsRemaining={secondsRemaining}
      translation={{
        key: "overlays.teamLeagues.ladderOverview.headline.launchPhase.countdown",
        token: "countdown",
      }}
    />
  );
};
