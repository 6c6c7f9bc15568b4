/*
 * Picks the text that goes with the ladder by the launch phase and by whether the player has a
 * team. The checks run in order and the first match wins: launch not started, launch running, no
 * team, and at last a bare headline. Both launch texts share one frame and name the prize from
 * getLaunchPrize. A player without a team therefore meets the invitation only when neither launch
 * text applies.
 */
import type { ReactNode } from "react";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { getLaunchPrize } from "../launch-prize.ts";
import { TeamLeagueSelectors } from "../team-league-selectors.ts";
import { selectCurrentLeague } from "../team-league-state.ts";
import classes from "./ladder-description.module.css";
import { getTeamLeaguesLaunchPhaseNotStartedHeadline } from "./launch-headline.tsx";

/** What the ladder means to the player: before the league's first seasons, during them, and ever since. */
export function LadderDescription() {
  // The four selectors are all read before the first return, because React needs the same hooks in
  // the same order on each render. One placed below a return would be skipped in some phases and
  // break the component when the phase changes.
  const hasStarted = useAppSelector(TeamLeagueSelectors.hasLaunchPhaseStarted);
  const isLaunching = useAppSelector(TeamLeagueSelectors.isDuringLaunchPhase);
  const hasTeam = Boolean(useAppSelector(selectCurrentUserTeamId));
  const { tierKey } = useAppSelector(selectCurrentLeague);
  if (!hasStarted) return <BeforeLaunch />;
  if (isLaunching) {
    return (
      <Launch headline={t("overlays.teamLeagues.ladderOverview.headline.launchPhase")}>
        <Markup
          text="overlays.teamLeagues.ladderOverview.text.launchPhase.prizes"
          values={{ value: getLaunchPrize() }}
        />
      </Launch>
    );
  }
  if (!hasTeam) return <Invitation />;
  // The text key ends in 1 if the team has a tier and in 2 if it has none yet, so "headline1" and
  // "headline2" must both exist in the translations.
  return (
    <div className={classes.description}>
      <h1>{t(`overlays.teamLeagues.ladderOverview.headline${tierKey ? 1 : 2}`)}</h1>
    </div>
  );
}

function BeforeLaunch() {
  const { nextSeasonStartsAt } = useAppSelector(selectCurrentLeague).seasonResult;
  // Undefined rather than 0 when no start is known, so that the headline helper can tell an
  // unknown start from one that is due. This component runs no timer of its own; it only passes on
  // the seconds as they are at render.
  const secondsRemaining = nextSeasonStartsAt ? calculateSecondsUntil(nextSeasonStartsAt, true) : undefined;
  return (
    <Launch headline={getTeamLeaguesLaunchPhaseNotStartedHeadline(secondsRemaining)}>
      <Markup
        text="overlays.teamLeagues.ladderOverview.text.launchPhase.countdown"
        values={{ value: getLaunchPrize() }}
      />
    </Launch>
  );
}

/**
 * Both parts are nodes and not strings, as the texts come as Markup and one headline comes from a
 * helper.
 */
const Launch = ({ headline, children }: { headline: ReactNode; children: ReactNode }) => (
  <div className={classes["launch-description"]}>
    <h1>{headline}</h1>
    <p>{children}</p>
  </div>
);

function Invitation() {
  const dispatch = useAppDispatch();
  // The count is one of teams, not of credits; formatCredits just serves as the number format.
  const number = formatCredits(useAppSelector(TeamLeagueSelectors.teamCount));
  return (
    <div className={classes.description}>
      <h1>{t("overlays.teamLeagues.ladderOverview.introduction.headline")}</h1>
      <p>
        <Markup text="overlays.teamLeagues.ladderOverview.introduction.description" values={{ number }} />
      </p>
      <Button onAction={() => dispatch(TeamUiThunks.joinOrCreateTeamFromOverlay())}>
        {t("overlays.teamMissionsNoMember.join.button.join")}
      </Button>
    </div>
  );
}
