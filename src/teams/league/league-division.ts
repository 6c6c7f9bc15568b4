/** How a division's table is read. */
import {
  type LeagueDivisionRecord,
  type LeagueRankingRecord,
  lowestTierkey,
  type RelegationType,
} from "../team-contest-records.ts";

/** The teams that have points, by the bands that share a bonus: the first one goes up and the fourth goes down. */
export function rankingSectionsOfDivision({ bonusConfiguration, rankings }: LeagueDivisionRecord) {
  const contributing = rankings.filter(({ leaguePoints }) => leaguePoints > 0);
  let end = 0;
  return bonusConfiguration.map(({ rankCount }): readonly LeagueRankingRecord[] => {
    const start = end;
    end += rankCount;
    return contributing.slice(start, end);
  });
}

/** They are in no band until a member wins the first point. */
export const noContributionRankingsOfDivision = ({ rankings }: LeagueDivisionRecord) =>
  rankings.filter(({ leaguePoints }) => leaguePoints === 0);

/** Some team is promoted, or stays, only because a place had become free. */
export const hasLuckyResultInDivision = ({ rankings }: LeagueDivisionRecord, lucky: RelegationType) =>
  rankings.some((ranking) => ranking.lucky && ranking.result === lucky);

/** Teams with as many points share a rank. The name may have changed since. */
export function findTeamAt(rank: number, name: string, { rankings }: LeagueDivisionRecord) {
  const teams = rankings.filter((ranking) => ranking.rank === rank).map(({ teamProfile }) => teamProfile);
  return (teams.find((team) => team.name === name) ?? teams[0])?.teamId;
}

/** Refers to the footnotes below the table. */
export const getLuckyMark = ({ lucky, result }: { lucky?: boolean; result?: string | null }) => {
  if (!lucky) return "";
  return result === "promotion" ? "*" : result === "stay" ? "**" : "";
};

/** Where the teams of a band go after the season; nothing for those that stay. */
export function getDirection(bandPosition: number, tierKey: string | undefined): "up" | "down" | undefined {
  if (bandPosition === 0 && tierKey !== "elite") return "up";
  if (bandPosition === 3 && (tierKey || lowestTierkey) !== lowestTierkey) return "down";
}
