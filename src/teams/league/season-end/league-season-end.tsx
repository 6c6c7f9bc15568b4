/*
 * Fills the league tab from the end of a season until the next one is loaded. While the points are
 * counted, a note stands above the table; once the season is finished, the team's result takes its
 * place, and a headline with a button is put before the table. The inner components read the store
 * themselves, so a change of the season's state switches the view without props being passed down.
 */
import { useState } from "react";
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { selectCurrentUserTeamId } from "#profile/current-user-state.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import type { LeagueDivisionRecord } from "../../team-contest-records.ts";
import { TeamSelectors } from "../../team-selectors.ts";
import { ToLadder } from "../division/current-division.tsx";
import { TeamLeagueSelectors } from "../team-league-selectors.ts";
import { selectCurrentLeague, selectOwnRank } from "../team-league-state.ts";
import { TeamLeagueThunks } from "../team-league-thunks.ts";
import { FinalRanking } from "./final-ranking.tsx";
import classes from "./league-season-end.module.css";
import { NextSeasonHeadline } from "./next-season-headline.tsx";
import { SeasonFrame } from "./season-frame.tsx";
import { SeasonResultHeader } from "./season-result-header.tsx";

/** From the season's end to the beginning of the next one. */
export function LeagueSeasonEnd({ division }: { division: LeagueDivisionRecord }) {
  const { tierKey, season } = useAppSelector(selectCurrentLeague);
  const teamId = useAppSelector(selectCurrentUserTeamId);
  // Everything but "finished" is treated as counting, above all the "processing" that
  // notifySeasonEnded sets.
  const isCounted = season.state !== "finished";
  return (
    <SeasonFrame header={isCounted ? <Counting /> : <Result />}>
      {!isCounted && <NextSeason />}
      <FinalRanking
        division={division}
        tierKey={tierKey}
        ownTeamId={teamId ?? undefined}
        isCounted={isCounted}
      />
    </SeasonFrame>
  );
}

const Counting = () => (
  <div className={classes.counting}>
    <h1>
      <Markup text="overlays.teamLeagues.bonus.calculate" />
    </h1>
    <p>{t("overlays.teamLeagues.bonus.calculate.note")}</p>
  </div>
);

function Result() {
  // The result is held as a partial record, so the props after the spread supply fallbacks: a
  // missing relegationType, for example, is shown as "stay".
  const { season, seasonResult } = useAppSelector(selectCurrentLeague);
  return (
    <SeasonResultHeader
      {...seasonResult}
      relegationType={seasonResult.relegationType ?? "stay"}
      name={season.name ?? ""}
      startTime={season.startTime ?? ""}
      endTime={season.endTime ?? ""}
      teamName={useAppSelector(TeamSelectors.current)?.name ?? ""}
      rank={useAppSelector(selectOwnRank) ?? 0}
    />
  );
}

function NextSeason() {
  // Until the flag is set there is no season to go on to, so the button leads to the ladder
  // instead.
  const hasStarted = useAppSelector(TeamLeagueSelectors.hasNextSeasonStarted);
  return (
    <div className={classes["next-season"]}>
      <NextSeasonHeadline />
      {hasStarted ? <ToNextSeason /> : <ToLadder />}
    </div>
  );
}

/** When the new season can't be had, the player can try again. */
function ToNextSeason() {
  const dispatch = useAppDispatch();
  const [isLoading, setIsLoading] = useState(false);
  // The loading style is set before the request goes out and taken back when its promise resolves,
  // so the button looks normal again if the old season is still shown.
  const next = () => {
    setIsLoading(true);
    dispatch(TeamLeagueThunks.update()).then(() => setIsLoading(false));
  };
  return (
    <Button styleCSS={isLoading ? "medium-loading" : "medium"} onAction={next}>
      {t("general.continue")}
    </Button>
  );
}
