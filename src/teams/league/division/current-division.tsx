/*
 * Shows the division of the player's own team by filling DivisionOverview with the tier, rank and
 * team id from the store, and puts a box beside the bonuses. The box holds the countdown to the
 * season's end and the button that leads to the ladder. Rank and team id also drive the badge and
 * the highlighted rows further down the tree.
 */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { formatCountdownParts } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { LabelButton } from "#ui-kit/controls/label-button.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import type { LeagueDivisionRecord } from "../../team-contest-records.ts";
import { TeamUiThunks } from "../../team-ui-thunks.ts";
import { selectCurrentLeague, selectOwnRank } from "../team-league-state.ts";
import classes from "./current-division.module.css";
import { DivisionOverview } from "./division-overview.tsx";

/** Where the player's team plays, with the time that is left. */
export function CurrentDivision({ division }: { division: LeagueDivisionRecord }) {
  // The season may lack an end time; the countdown is then not mounted and the button stands
  // alone. A null team id becomes undefined below, because the optional prop doesn't accept null.
  const { tierKey, season } = useAppSelector(selectCurrentLeague);
  return (
    <DivisionOverview
      division={division}
      tierKey={tierKey}
      currentRank={useAppSelector(selectOwnRank)}
      ownTeamId={useAppSelector(selectCurrentUserTeamId) ?? undefined}
    >
      <div className={classes["season-box"]}>
        {season.endTime && <SeasonEndCountdown endTime={season.endTime} />}
        <ToLadder />
      </div>
    </DivisionOverview>
  );
}

/**
 * A component of its own because hooks can't be called conditionally: CurrentDivision mounts it
 * only with an end time, so the countdown hook never has to deal with a missing date.
 */
function SeasonEndCountdown({ endTime }: { endTime: string }) {
  // The hook starts from the seconds left until the end time. What it returns is the number on
  // display, split into parts that fill the placeholders of the translated text.
  const secondsRemaining = useCountdown({
    countdownKey: "TEAM_LEAGUE_CURRENT_SEASON",
    initialValue: calculateSecondsUntil(endTime, true),
  });
  return (
    <div>
      <p className={classes.time}>
        <Markup
          text="overlays.teamLeagues.divisionOverview.timer"
          values={formatCountdownParts(secondsRemaining)}
        />
      </p>
      <p className={classes.description}>{t("overlays.teamLeagues.divisionOverview.season")}</p>
    </div>
  );
}

/** All tiers of the league, in the place of the own division. */
export function ToLadder() {
  // The way back is BackToDivision in the ladder overview, which dispatches the same thunk with
  // the tab "league".
  const dispatch = useAppDispatch();
  return (
    <LabelButton
      description={t("overlays.teamLeagues.divisionOverview.ladder.button")}
      buttonStyle="round-league"
      onAction={() =>
        dispatch(TeamUiThunks.changeNavigationTab({ target: "member", tab: "league-ladder-overview" }))
      }
    />
  );
}
