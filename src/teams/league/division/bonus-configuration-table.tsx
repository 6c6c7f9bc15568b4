/*
 * Lists the rank bands of a division with the credits that each one pays. The bands in the record
 * carry only a count of ranks, so the table turns them into first and last ranks with a running
 * total while it maps over them, and hands each pair to Band, which draws one row. The player's
 * team is looked up in the same division's rankings, so that the band holding its rank gets the
 * highlighted look.
 */
import { TooltipPosition } from "#chrome/tooltips/tooltip-position.tsx";
import { t } from "#core/i18n/i18n.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import type { LeagueDivisionRecord } from "../../team-contest-records.ts";
import { getDirection } from "../league-division.ts";
import classes from "./bonus-configuration-table.module.css";

type BonusConfigurationTableProps = {
  division: LeagueDivisionRecord;
  tierKey?: string;
  ownTeamId?: number;
};

/** The season's bonus for each band of ranks. That of the player's team stands out once it has points. */
export function BonusConfigurationTable({ division, tierKey, ownTeamId }: BonusConfigurationTableProps) {
  const ownRanking = division.rankings.find(({ teamProfile }) => teamProfile.teamId === ownTeamId);
  // Rank 0 stands for no highlight, since the first band starts at 1 and no band can contain 0. A
  // team that isn't in the rankings ends up here as well as one without points.
  const bonusRank = ownRanking && ownRanking.leaguePoints > 0 ? ownRanking.rank : 0;
  // The last rank so far, carried from one band to the next, so the bands have to be mapped in
  // their order. Counts of 3, 5 and 0 give 1 to 3, 4 to 8, and 9 to 8.
  let end = 0;
  return (
    <div className={classes.table}>
      <p className={classes.note}>
        {t("overlays.teamLeagues.divisionOverview.bonus")}
        <TooltipPosition type="TEAM_LEAGUES_SEASON_BONUS">
          <span className={classes.questionmark} />
        </TooltipPosition>
      </p>
      <div className={classes.rows}>
        {division.bonusConfiguration.map(({ rankCount, credits }, position) => {
          const start = end + 1;
          end += rankCount;
          const isOwn = bonusRank >= start && bonusRank <= end;
          return (
            <Band
              // biome-ignore lint/suspicious/noArrayIndexKey: a band is nothing but its place
              key={position}
              start={start}
              end={end}
              credits={credits}
              isOwn={isOwn}
              direction={getDirection(position, tierKey)}
            />
          );
        })}
      </div>
    </div>
  );
}

interface BandProps {
  /** The first rank and the last one. */
  start: number;
  end: number;
  credits: number;
  isOwn: boolean;
  direction?: "up" | "down";
}

/**
 * A band with a count of 0 arrives with its start one above its end and leaves just an empty span.
 * A single rank reads "4." and not "4.-4.".
 */
const Band = ({ start, end, credits, isOwn, direction }: BandProps) =>
  start > end ? (
    <span />
  ) : (
    <div className={classes[isOwn ? "row-self-indicator" : "row"]}>
      <span className={classes[direction ?? "stay"]} />
      <span>{start === end ? `${start}.` : `${start}.-${end}.`}</span>
      <span className={classes.credits}>
        <CreditsWithCoin credits={credits} styleCSS="xs-coin" />
      </span>
    </div>
  );
