/** Spin-offs: of some games the one that is played most wins, and whoever has played in one of them gets a bonus. */
import type { ApiSpinOff, SpinOffResult } from "#competitions/competition-records.ts";
import type { spinOffApi } from "#competitions/spin-off/spin-off-api.ts";
import { SPIN_OFF_RECIPE_ID } from "../bonuses/bonus-recipes.ts";
import type { createBonuses } from "../bonuses/bonuses.ts";
import type { createGameFeatures } from "../lobby/game-features.ts";
import { grantSession } from "../lobby/game-sessions.ts";
import { pictureUrls } from "../lobby/games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import type { Player } from "../people/players.ts";
import { type Contest, countCrowd, createContests } from "./contests.ts";

const BONUS = { bonusRecipeId: SPIN_OFF_RECIPE_ID, credits: 25_000 };

/** They take turns: the games, and how many spins the crowd plays in each of them in a minute. */
const lineUps: readonly Record<number, number>[] = [
  { 10: 33, 1: 48, 17: 25, 14: 41 },
  { 11: 37, 4: 21, 12: 52, 2: 44, 9: 30 },
];

/**
 * One object for all spin-offs, also spread into the answer to the app, so a change here reaches
 * the rewards and what the app is told.
 */
const usualTerms = {
  kickoutLosingGame: true,
  awardsBonus: true,
  winningXpFactor: 2,
  winningMaxbetFactor: 2,
  participatingXpFactor: 1.5,
  participatingMaxbetFactor: 1,
};

/**
 * Both last phases look the same to the app. A phase that is missing here doesn't compile.
 */
const states = {
  announced: "published",
  running: "started",
  counting: "preliminary_ended",
  decided: "ended",
  over: "ended",
} as const satisfies Record<Contest["phase"], ApiSpinOff["state"]>;

export function createSpinOffs(
  bonuses: ReturnType<typeof createBonuses>,
  features: ReturnType<typeof createGameFeatures>,
) {
  const contests = createContests({
    usual: { announced: 600, running: 5400, counting: 60, decided: 3600 },
    // A function, so the setting is read when it is asked for, not once at the creation.
    comeByThemselves: () => bonuses.comeByThemselves,
    // The remainder of the id picks the line-up: 4 gets the first, 5 the second. Spins and
    // participants start empty for each contest.
    prepare: (id) => ({
      terms: usualTerms,
      crowd: lineUps[id % lineUps.length] ?? {},
      spins: new Map<number, number>(),
      participants: new Set<Player>(),
    }),
    onPhase(spinOff) {
      const { contest, terms, participants } = spinOff;
      // Rewards are given on entering this one phase, after the counting.
      if (contest.phase !== "decided") return;
      const boost = { xpFactor: terms.winningXpFactor, maxbetFactor: terms.winningMaxbetFactor };
      // The scores stand still by now: countCrowd stops at endsAt, and countSpin takes nothing
      // after the running phase.
      const [winner] = rankingOf(spinOff);
      if (winner) features.award(winner.gameId, boost, contest.retiresAt);
      if (!terms.awardsBonus) return;
      // A set, so a player gets one bonus, however many spins or games it were.
      for (const player of participants) bonuses.grant(player, "recipe", BONUS);
    },
  });
  type SpinOff = NonNullable<ReturnType<typeof contests.current>>;

  // Crowd and players together: game 10 with 33 spins a minute has 33 * (60 + 30) = 2,970 after
  // half an hour, and 5 spins by players make 2,975.
  const resultsOf = (spinOff: SpinOff): SpinOffResult[] =>
    Object.entries(spinOff.crowd).map(([id, perMinute]) => {
      const gameId = Number(id);
      return { gameId, score: countCrowd(perMinute, spinOff.contest) + (spinOff.spins.get(gameId) ?? 0) };
    });

  // Sorts the fresh array from resultsOf. Equal scores keep their order, which is by rising game
  // id, so the lower id wins a tie and the highest id loses one.
  const rankingOf = (spinOff: SpinOff) => resultsOf(spinOff).sort((one, other) => other.score - one.score);

  return {
    ...contests,
    resultsOf,

    /** The loser is out of the lobby until the contest has gone. */
    hasKickedOut(gameId: number) {
      const spinOff = contests.currentIn("decided");
      return !!spinOff?.terms.kickoutLosingGame && rankingOf(spinOff).at(-1)?.gameId === gameId;
    },

    /** While it runs, all its games give more. */
    boostOf(gameId: number) {
      // Without a running contest crowd is empty and terms is undefined, so both factors stay 1.
      // In a running one its games get 1.5 times the XP by the usual terms.
      const { crowd = {}, terms } = contests.currentIn("running") ?? {};
      const isBoosted = terms && gameId in crowd;
      return {
        xpFactor: isBoosted ? terms.participatingXpFactor : 1,
        maxbetFactor: isBoosted ? terms.participatingMaxbetFactor : 1,
      };
    },
  };
}

const findSpinOff = ({ world, params }: Call) => {
  const spinOff = world.spinOffs.current();
  // Only the current spin-off can be reached; the id of an earlier one gives a 404.
  return spinOff?.id === Number(params.spinOffId) ? spinOff : refuse(404, "unknown_spin_off");
};

const dateOf = (time: number) => new Date(time).toISOString();

export const spinOffOperations: Operations = {
  "GET v2/spin_offs"({ world, origin }): AnswerOf<typeof spinOffApi.fetchSpinOffs> {
    const spinOff = world.spinOffs.current();
    if (!spinOff) return { spinOffs: [] };
    const { id, contest, terms } = spinOff;
    const games = world.spinOffs.resultsOf(spinOff);
    // Needs at least one game, as there is no start value. Only a higher score replaces the
    // leader, so a tie goes to the same game as in rankingOf.
    const leader = games.reduce((best, game) => (game.score > best.score ? game : best));
    const slide = `${origin}/pictures/games/${leader.gameId}/slide`;
    return {
      spinOffs: [
        {
          id,
          state: states[contest.phase],
          games,
          startsAt: dateOf(contest.startsAt),
          endsAt: dateOf(contest.endsAt),
          retiresAt: dateOf(contest.retiresAt),
          ...terms,
          ...pictureUrls("ongoingSkyscraperImage", slide),
          ...pictureUrls("winningSkyscraperImage", slide),
        },
      ],
    };
  },

  "GET v2/spin_offs/:spinOffId/live_result": (call): AnswerOf<typeof spinOffApi.fetchSpinOffLiveResult> => ({
    spinOff: { games: call.world.spinOffs.resultsOf(findSpinOff(call)) },
  }),

  "POST v2/spin_offs/:spinOffId/games/:gameId/sessions"(call) {
    const spinOff = findSpinOff(call);
    const gameId = Number(call.params.gameId);
    if (spinOff.contest.phase !== "running") refuse(422, "spin_off_not_started");
    if (!(gameId in spinOff.crowd)) refuse(422, "spin_off_game_id_mismatch");
    return grantSession(call, {
      countSpin(player) {
        // Asked again at each spin, because a session opened in time may go on after the end.
        if (spinOff.contest.phase !== "running") return;
        spinOff.spins.set(gameId, (spinOff.spins.get(gameId) ?? 0) + 1);
        // Opening a session isn't enough for the bonus; the first counted spin is.
        spinOff.participants.add(player);
      },
    });
  },
};
