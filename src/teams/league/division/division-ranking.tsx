/*
 * Draws the teams of a division as a table made of bands. The sections come in order from
 * rankingSectionsOfDivision, and the position of a section, together with the tier key, decides
 * through getDirection whether its teams go up, go down or stay. The teams without contribution
 * follow below, outside the bands and without a badge. The state of the season changes the
 * headlines, the outer class and whether the prize bar may appear.
 */
import type { ReactNode } from "react";
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import type { LeagueDivisionRecord, LeagueRankingRecord } from "../../team-contest-records.ts";
import {
  getDirection,
  noContributionRankingsOfDivision,
  rankingSectionsOfDivision,
} from "../league-division.ts";
import { PrizeBar } from "../prize-bar.tsx";
import { TeamLeagueSelectors } from "../team-league-selectors.ts";
import classes from "./division-ranking.module.css";
import { RankingRow } from "./ranking-row.tsx";

/** While the season runs, while its points are counted, and when it is over. */
type Season = "running" | "counted" | "over";

type DivisionRankingProps = {
  division: LeagueDivisionRecord;
  tierKey?: string;
  /** The player's, if it plays here. */
  ownTeamId?: number;
  /**
   * DivisionOverview leaves this out and so gets the default, "running". Both other values take
   * the slim layout; "over" adds the headline for the final score, while "counted" leaves only the
   * one for the points.
   */
  season?: Season;
};

/** The table of a division, with the bands that go up and down. */
export function DivisionRanking({ division, tierKey, ownTeamId, season = "running" }: DivisionRankingProps) {
  // The selector stands first so that its hook runs on each render. Behind the season test, it
  // would be skipped for a season that isn't running, and the number of hooks could change between
  // renders.
  const hasPrizes = useAppSelector(TeamLeagueSelectors.isDuringLaunchPhase) && season === "running";
  // Sections are mapped with the empty ones still in the list, because the index is what gives a
  // band its direction. If they were filtered out first, sections of 0, 10 and 5 teams would
  // shift, and the 10 would be taken for position 0.
  return (
    <div className={classes[season === "running" ? "division-ranking" : "division-ranking-slim"]}>
      <Header season={season} />
      <div className={classes.sections}>
        {rankingSectionsOfDivision(division).map((rankings, position) => (
          <Band
            // biome-ignore lint/suspicious/noArrayIndexKey: a band is nothing but its place
            key={position}
            rankings={rankings}
            ownTeamId={ownTeamId}
            direction={getDirection(position, tierKey)}
          >
            {hasPrizes && position === 0 && <PrizeBar />}
          </Band>
        ))}
      </div>
      <div className={classes["no-contribution"]}>
        {noContributionRankingsOfDivision(division).map((ranking) => (
          <RankingRow key={ranking.teamProfile.teamId} ranking={ranking} ownTeamId={ownTeamId} />
        ))}
      </div>
    </div>
  );
}

type BandProps = {
  rankings: readonly LeagueRankingRecord[];
  /**
   * Handed through to RankingRow, which compares it with the id of its team.
   */
  ownTeamId?: number;
  /** Where its teams go. */
  direction?: "up" | "down";
  /**
   * Stands between the badge and the first row. It is the prize bar for the first band while there
   * are prizes, and otherwise false, which React renders as nothing.
   */
  children: ReactNode;
};

/**
 * An empty band drops its children along with its badge, so the prize bar doesn't show when the
 * first section has no teams.
 */
const Band = ({ rankings, ownTeamId, direction, children }: BandProps) =>
  rankings.length === 0 ? (
    <span />
  ) : (
    <section>
      <Badge direction={direction} teamCount={rankings.length} />
      {children}
      {rankings.map((ranking) => (
        <RankingRow key={ranking.teamProfile.teamId} ranking={ranking} ownTeamId={ownTeamId} />
      ))}
    </section>
  );

/**
 * While the season runs, the headlines match the four columns of RankingRow: rank, team, members
 * and points. A new column there needs its headline here. In the other states the first three are
 * left out, and the points keep theirs with its tooltip.
 */
const Header = ({ season }: { season: Season }) => (
  <div className={classes.headlines}>
    {season === "running" && (
      <>
        <span className={classes.rank}>{t("overlays.teamLeagues.divisionOverview.ranking.rank")}</span>
        <span className={classes.team}>{t("overlays.teamLeagues.divisionOverview.ranking.teams")}</span>
        <span className={classes.members}>{t("overlays.teamLeagues.divisionOverview.ranking.members")}</span>
      </>
    )}
    {season === "over" && <span>{t("overlays.teamLeagues.bonus.finalScore")}</span>}
    <span className={classes.points}>
      {t("overlays.teamLeagues.divisionOverview.ranking.points")}
      <TooltipPosition type="TEAM_LEAGUES_POINTS">
        <span className={classes.questionmark} />
      </TooltipPosition>
    </span>
  </div>
);

/** The band's colour, and where its teams go. One team has no room for the word, and two have it beside the arrow. */
const Badge = ({ direction, teamCount }: { direction?: "up" | "down"; teamCount: number }) => (
  <div className={classes[direction ? (`badge-${direction}` as const) : "badge"]}>
    {direction && teamCount > 1 && (
      <span className={teamCount === 2 ? classes.beside : undefined}>
        {t(`overlays.teamLeagues.divisionOverview.ranking.${direction === "up" ? "promote" : "relegate"}`)}
      </span>
    )}
  </div>
);
