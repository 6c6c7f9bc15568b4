/** What players ask of the server about the team league. */
import type { teamLeagueApi } from "#teams/league/team-league-api.ts";
import { TEAM_LEAGUE_TIER_ORDER } from "#teams/team-contest-records.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { teamProfileOf } from "../people/profiles.ts";
import { bonusBandsOf } from "./team-league.ts";
import { maxMemberCountOf, teamPictureUrls } from "./teams.ts";

/** As it is now: the next step may have come since the last question. */
function leagueOf({ world }: Call) {
  // Plays each turn that is due, which can change the season's state, its number and the tier of a
  // team. Handlers therefore call this before they read any of these; a tierKey read earlier could
  // belong to the season before.
  world.teamLeague.goOn();
  return world.teamLeague;
}

const toDate = (time: number) => new Date(time).toISOString();

export const teamLeagueOperations: Operations = {
  "GET v2/team_league/current"(call): AnswerOf<typeof teamLeagueApi.fetchCurrentLeague> {
    const league = leagueOf(call);
    const team = call.world.teams.of(call.player.user.id) ?? refuse(422, "not_a_team_member");
    const { avatar2xUrl: teamAvatar2xUrl, avatar4xUrl: teamAvatar4xUrl } = teamPictureUrls(
      team.emblem,
      call.origin,
    );
    // A team that hasn't won a point yet has no tier. Its divisionId is then left out, and rankOf
    // finds no place for it, so the rank is undefined too.
    const { tierKey } = team;
    return {
      currentLeague: {
        divisionId: tierKey ? league.divisionIdOf(tierKey) : undefined,
        tierKey,
        rank: league.rankOf(team),
        teamAvatar2xUrl,
        teamAvatar4xUrl,
      },
    };
  },

  "GET v2/team_league/season"(call): AnswerOf<typeof teamLeagueApi.fetchCurrentLeagueSeason> {
    const league = leagueOf(call);
    // The number is part of each division id, so topDivisionId changes with every season and can't
    // be kept by a client for the next one.
    const { number, state, startedAt, endingAt } = league.season();
    return {
      leagueSeason: {
        name: `${number}`,
        state,
        startTime: toDate(startedAt),
        endTime: toDate(endingAt),
        topDivisionId: league.divisionIdOf("elite"),
      },
    };
  },

  "GET v2/team_league/season/result"(call): AnswerOf<typeof teamLeagueApi.fetchCurrentLeagueSeasonResult> {
    const league = leagueOf(call);
    const { state, turningAt } = league.season();
    // Only in the break after the counting does turningAt mean the start of the next season;
    // before that it is the end of the season or of the counting.
    if (state !== "finished") refuse(404);
    const team = call.world.teams.of(call.player.user.id);
    const currentTierKey = team?.tierKey;
    // In this state tableOf gives the stored final table, and the teams still carry the tier they
    // played in, since they move only when the break ends. Without a team or a tier the table is
    // empty, and just the start of the next season is told.
    const table = currentTierKey ? league.tableOf(league.divisionIdOf(currentTierKey)) : [];
    const { nextTierKey, lucky } = table.find((place) => place.team === team) ?? {};
    return { leagueResult: { nextSeasonStartsAt: toDate(turningAt), currentTierKey, nextTierKey, lucky } };
  },

  "GET v2/team_league/divisions/:divisionId"(call): AnswerOf<typeof teamLeagueApi.fetchLeagueDivision> {
    const league = leagueOf(call);
    const id = Number(call.params.divisionId);
    // The last two digits of the id choose the tier: 1203 is the third of the order in season 12.
    // Text that isn't a number becomes NaN and ends in the 404.
    const tierKey = league.tierKeyOf(id) ?? refuse(404);
    // The bonus is reckoned from the level of the player who asks, so two players can see
    // different credits for one division. While a season runs, the places come from a live table
    // and have neither result nor lucky.
    return {
      leagueDivision: { id, bonusConfiguration: bonusBandsOf(tierKey, call.player.user.levelId) },
      leagueRankings: league.tableOf(id).map(({ team, rank, points, result, lucky }) => ({
        rank,
        leaguePoints: points,
        currentMemberCount: team.members.length,
        maxMemberCount: maxMemberCountOf(team.levelId),
        result,
        lucky,
        teamProfile: teamProfileOf(team, call),
      })),
    };
  },

  "GET v2/team_league/tiers": ({ world }): AnswerOf<typeof teamLeagueApi.fetchLeagueTiers> => ({
    leagueTiers: TEAM_LEAGUE_TIER_ORDER.map((tierKey) => ({
      tierKey,
      teamCount: world.teams.all().filter((team) => team.tierKey === tierKey).length,
    })),
  }),
};
