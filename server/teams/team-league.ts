/** The league of the teams. Its seasons follow each other by themselves: each is played, then counted, then over. */
import type { ApiBonus } from "#bonuses/bonus-records.ts";
import {
  type LeagueSeasonRecord,
  lowestTierkey,
  TEAM_LEAGUE_TIER_ORDER,
} from "#teams/team-contest-records.ts";
import type { createBonuses } from "../bonuses/bonuses.ts";
import { betLimitsOf, leaguePointsDivisorOf } from "../people/levels.ts";
import type { createPlayers, Player } from "../people/players.ts";
import { type FinalPlace, judge, type Place } from "./league-results.ts";
import type { createTeams, Team } from "./teams.ts";

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
const SEASON_MS = 7 * DAY_MS;

/** From the top of each division down: how many teams share a bonus, and how many highest bets it is worth. */
const BANDS = [
  { rankCount: 3, bets: 40 },
  { rankCount: 3, bets: 25 },
  { rankCount: 3, bets: 15 },
  { rankCount: 3, bets: 8 },
];

export const bonusBandsOf = (tierKey: string, levelId: number) => {
  const height = TEAM_LEAGUE_TIER_ORDER.length - TEAM_LEAGUE_TIER_ORDER.indexOf(tierKey);
  const { maxBet } = betLimitsOf(levelId, 0);
  return BANDS.map(({ rankCount, bets }) => ({ rankCount, credits: bets * height * maxBet }));
};

function bonusOf(rank: number, tierKey: string, levelId: number) {
  let end = 0;
  return bonusBandsOf(tierKey, levelId).find(({ rankCount }) => {
    end += rankCount;
    return rank <= end;
  })?.credits;
}

interface Neighbours {
  players: ReturnType<typeof createPlayers>;
  teams: ReturnType<typeof createTeams>;
  bonuses: ReturnType<typeof createBonuses>;
  tell(player: Player, event: string, payload: object): void;
}

export function createTeamLeague({ players, teams, bonuses, tell }: Neighbours) {
  let seasonMs = SEASON_MS;
  let number = 12;
  let state: LeagueSeasonRecord["state"] = "active";
  let startedAt = Date.now() - 3 * DAY_MS;
  let endingAt = startedAt + seasonMs;
  /** When the season is counted, and when the next one begins. */
  let turningAt = endingAt;
  /** What players have won for their teams. */
  const gained = new Map<Team, number>();
  /** By the division's id, also those of earlier seasons. */
  const finalTables = new Map<number, FinalPlace[]>();

  const tellAll = (event: string) => {
    for (const player of players.all()) tell(player, event, {});
  };

  const divisionIdOf = (tierKey: string) => 100 * number + TEAM_LEAGUE_TIER_ORDER.indexOf(tierKey) + 1;
  const tierKeyOf = (divisionId: number) => TEAM_LEAGUE_TIER_ORDER[(divisionId % 100) - 1];

  /** The people of this world win bit by bit until the season's end. Each season other teams sleep through it. */
  const shareOver = () => (state === "active" ? (Date.now() - startedAt) / (endingAt - startedAt) : 1);

  function pointsOf(team: Team, share: number) {
    const hasPeople = team.members.some(({ userId }) => !players.withId(userId));
    const isAsleep = (7 * team.id + number) % 19 === 3;
    const strength = hasPeople && !isAsleep ? 600 + ((7919 * team.id + 613 * number) % 4001) : 0;
    return Math.max(0, Math.round(strength * share) + (gained.get(team) ?? 0));
  }

  const liveTableOf = (tierKey: string, share = shareOver()): Place[] =>
    teams
      .all()
      .filter((team) => team.tierKey === tierKey)
      .map((team) => ({ team, points: pointsOf(team, share) }))
      .sort((one, other) => other.points - one.points)
      .map((place, _, places) => ({
        ...place,
        rank: 1 + places.findIndex(({ points }) => points === place.points),
      }));

  const tableOf = (divisionId: number): (Place & Partial<FinalPlace>)[] =>
    finalTables.get(divisionId) ?? liveTableOf(tierKeyOf(divisionId) ?? "");

  /** How the season ends if players win nothing more. */
  const forecast = () => judge(TEAM_LEAGUE_TIER_ORDER.map((tierKey) => liveTableOf(tierKey, 1)));

  function reward({ team, points, rank, ...result }: FinalPlace, tierKey: string) {
    if (!points) return;
    for (const player of teams.playersIn(team)) {
      const credits = bonusOf(rank, tierKey, player.user.levelId);
      if (!credits) continue;
      const bonus: Partial<ApiBonus<"team_league">> = {
        credits,
        rank,
        divisionId: divisionIdOf(tierKey),
        teamName: team.name,
        currentTierKey: tierKey,
        nextTierKey: result.nextTierKey,
        relegationType: result.result,
        lucky: result.lucky,
        seasonName: `${number}`,
        seasonStartTime: new Date(startedAt).toISOString(),
        seasonEndTime: new Date(endingAt).toISOString(),
      };
      bonuses.add(player, "team_league", bonus);
    }
  }

  /** What follows, and how long it lasts. */
  const turns = {
    active() {
      endingAt = Math.min(endingAt, Date.now());
      turningAt = Date.now() + Math.min(2 * MINUTE_MS, seasonMs / 10);
      state = "processing";
      tellAll("season_ended");
    },
    processing() {
      forecast().forEach((table, rung) => {
        const tierKey = TEAM_LEAGUE_TIER_ORDER[rung] ?? lowestTierkey;
        finalTables.set(divisionIdOf(tierKey), table);
        for (const place of table) reward(place, tierKey);
      });
      turningAt = Date.now() + Math.min(60 * MINUTE_MS, seasonMs / 4);
      state = "finished";
      tellAll("season_finished");
    },
    finished() {
      for (const tierKey of TEAM_LEAGUE_TIER_ORDER) {
        for (const { team, nextTierKey } of finalTables.get(divisionIdOf(tierKey)) ?? [])
          team.tierKey = nextTierKey;
      }
      gained.clear();
      number += 1;
      startedAt = Date.now();
      endingAt = turningAt = startedAt + seasonMs;
      state = "active";
      tellAll("season_started");
    },
  };

  return {
    forecast,

    /** Ends what goes on now: the season, the counting, or the break after it. */
    turn: () => turns[state](),

    /** Now and then, and before each answer. */
    goOn() {
      while (Date.now() >= turningAt) turns[state]();
    },

    /** The running season ends in so many seconds, and those after it last as long. */
    hurry(seconds: number) {
      // Seasons without any length would follow each other for ever.
      seasonMs = 1000 * Math.max(1, seconds);
      if (state === "active") endingAt = turningAt = Date.now() + seasonMs;
    },

    season: () => ({ number, state, startedAt, endingAt, turningAt }),
    divisionIdOf,
    tierKeyOf,
    tableOf,
    rankOf: (team: Team) =>
      tableOf(divisionIdOf(team.tierKey ?? "")).find((place) => place.team === team)?.rank,

    /** With its first point a team enters the league. */
    gain(team: Team, points: number) {
      if (state !== "active") return;
      team.tierKey ??= lowestTierkey;
      gained.set(team, (gained.get(team) ?? 0) + points);
    },

    addWin(player: Player, credits: number) {
      const points = Math.floor(credits / leaguePointsDivisorOf(player.user.levelId));
      const team = teams.of(player.user.id);
      if (!team || !points || state !== "active") return;
      this.gain(team, points);
      const news = { targetType: "LeagueDivision", targetId: divisionIdOf(team.tierKey ?? lowestTierkey) };
      for (const mate of teams.playersIn(team)) tell(mate, "game_event_aggregator_updated", news);
    },
  };
}
