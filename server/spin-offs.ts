/** Spin-offs: of some games the one that is played most wins, and whoever has played in one of them gets a bonus. */
import type { spinOffApi } from "#competitions/spin-off/spin-off-api.ts";
import type { ApiSpinOff, SpinOffResult } from "#core/data/competition-records.ts";
import type { createBonuses } from "./bonuses.ts";
import { type Contest, type ContestPhase, type ContestSeconds, countCrowd, runContest } from "./contests.ts";
import type { createGameFeatures } from "./game-features.ts";
import { grantSession } from "./game-sessions.ts";
import { pictureUrls } from "./games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "./operation.ts";
import type { Player } from "./players.ts";

/**
 * In seconds: 10 minutes, 90 minutes, one minute and one hour. A contest that skips the
 * announcement is gone after 9060 seconds, or 151 minutes.
 */
const USUAL: ContestSeconds = { announced: 600, running: 5400, counting: 60, decided: 3600 };
const BONUS_CREDITS = 25_000;

/** They take turns: the games, and how many spins the crowd plays in each of them in a minute. */
const lineUps: readonly Record<number, number>[] = [
  { 11: 37, 4: 21, 12: 52, 2: 44, 9: 30 },
  { 10: 33, 1: 48, 17: 25, 14: 41 },
];

/**
 * There is no entry for the phase "over", so whoever looks up a state has to deal with that phase
 * first.
 */
const states = {
  announced: "published",
  running: "started",
  counting: "preliminary_ended",
  decided: "ended",
} as const satisfies Record<ContestPhase, ApiSpinOff["state"]>;

export type SpinOffTerms = Pick<
  ApiSpinOff,
  | "kickoutLosingGame"
  | "awardsBonus"
  | "winningXpFactor"
  | "winningMaxbetFactor"
  | "participatingXpFactor"
  | "participatingMaxbetFactor"
>;

const usualTerms: SpinOffTerms = {
  kickoutLosingGame: true,
  awardsBonus: true,
  winningXpFactor: 2,
  winningMaxbetFactor: 2,
  participatingXpFactor: 1.5,
  participatingMaxbetFactor: 1,
};

interface SpinOff {
  id: number;
  contest: Contest;
  terms: SpinOffTerms;
  /**
   * Spins per minute by game id. Its keys also decide which games take part.
   */
  crowd: Record<number, number>;
  spins: Map<number, number>;
  /**
   * A set, so that each player gets one bonus, however many spins were played.
   */
  participants: Set<Player>;
}

export function createSpinOffs(
  bonuses: ReturnType<typeof createBonuses>,
  features: ReturnType<typeof createGameFeatures>,
) {
  let count = 0;
  let current: SpinOff | undefined;

  // Object keys are strings, so they are turned back into numbers to match the keys of `spins`.
  // Whole-number keys come in ascending order, whatever the order in the line-up: 2, 4, 9, 11, 12
  // for the first one.
  const resultsOf = ({ contest, crowd, spins }: SpinOff): SpinOffResult[] =>
    Object.entries(crowd).map(([gameId, perMinute]) => ({
      gameId: Number(gameId),
      score: countCrowd(perMinute, contest) + (spins.get(Number(gameId)) ?? 0),
    }));

  // Sorts the fresh array from `resultsOf`, so nothing shared changes. The sort is stable: with
  // equal scores the game with the lower id stands first.
  const rankingOf = (spinOff: SpinOff) => resultsOf(spinOff).sort((one, other) => other.score - one.score);

  function reward(spinOff: SpinOff) {
    const { terms, contest, participants } = spinOff;
    const [winner] = rankingOf(spinOff);
    const { winningXpFactor: xpFactor, winningMaxbetFactor: maxbetFactor } = terms;
    // Before the check of `awardsBonus`, because the winning game gets its factors even when the
    // players get no bonus. They last until the contest retires.
    if (winner) features.award(winner.gameId, { xpFactor, maxbetFactor }, contest.retiresAt);
    if (!terms.awardsBonus) return;
    for (const player of participants) bonuses.grant(player, "compensation", { credits: BONUS_CREDITS });
  }

  return {
    /** In place of one that runs. */
    start(seconds: Partial<ContestSeconds> = {}, terms: SpinOffTerms = {}) {
      this.stop();
      // The callback reads `spinOff`, which is declared only below, so `runContest` must not
      // report "decided" before it has returned. Given `seconds` come last and replace single
      // phases.
      const contest = runContest({ ...USUAL, announced: 0, ...seconds }, (phase) => {
        if (phase === "decided") reward(spinOff);
      });
      // The count before it is raised picks the line-up: spin-offs 1 and 3 get the first, spin-off
      // 2 the second.
      const spinOff: SpinOff = {
        id: count + 1,
        contest,
        terms: { ...usualTerms, ...terms },
        crowd: lineUps[count % lineUps.length] ?? {},
        spins: new Map(),
        participants: new Set(),
      };
      current = spinOff;
      count += 1;
    },

    stop() {
      current?.contest.stop();
      current = undefined;
    },

    /** The first one runs when the first player comes; each other is announced when the one before has gone. */
    current() {
      const isOver = !current || current.contest.phase === "over";
      // After `stop` nothing is remembered, so the next spin-off runs at once, as the very first
      // does. After one that has ended by itself, the players get 600 seconds of announcement.
      if (isOver && bonuses.comeByThemselves) this.start({ announced: current ? USUAL.announced : 0 });
      // Read anew, as `start` may just have replaced it. If none come by themselves, a finished
      // one stays stored but isn't shown.
      return current?.contest.phase === "over" ? undefined : current;
    },

    resultsOf,

    /** The loser is out of the lobby until the contest has gone. */
    hasKickedOut(gameId: number) {
      if (current?.contest.phase !== "decided" || !current.terms.kickoutLosingGame) return false;
      // The last in the ranking, so among equal scores at the bottom the game with the highest id
      // is out.
      return rankingOf(current).at(-1)?.gameId === gameId;
    },

    /** While it runs, all its games give more. */
    boostOf(gameId: number) {
      const isBoosted = current?.contest.phase === "running" && gameId in current.crowd;
      // A factor of 1 changes nothing and stands in whenever there is no boost. With the usual
      // terms, game 4 in a running first line-up gives 1.5 times the XP.
      return {
        xpFactor: (isBoosted && current?.terms.participatingXpFactor) || 1,
        maxbetFactor: (isBoosted && current?.terms.participatingMaxbetFactor) || 1,
      };
    },
  };
}

const findSpinOff = ({ world, params }: Pick<Call, "world" | "params">) => {
  // Asking for the present spin-off may start the next one, so an id that the app still holds from
  // the one before is refused.
  const spinOff = world.spinOffs.current();
  return spinOff?.id === Number(params.spinOffId) ? spinOff : refuse(404, "unknown_spin_off");
};

const dateOf = (time: number) => new Date(time).toISOString();

export const spinOffOperations: Operations = {
  "GET v2/spin_offs"({ world, origin }): AnswerOf<typeof spinOffApi.fetchSpinOffs> {
    const spinOff = world.spinOffs.current();
    if (!spinOff) return { spinOffs: [] };
    const { id, contest, terms } = spinOff;
    const games = world.spinOffs.resultsOf(spinOff);
    // Only a higher score takes the lead, so a tie goes to the lower id, as in `rankingOf`. There
    // is no starting value, so a line-up must never be empty.
    const leader = games.reduce((best, game) => (game.score > best.score ? game : best));
    const slide = `${origin}/pictures/games/${leader.gameId}/slide`;
    return {
      spinOffs: [
        {
          id,
          state: contest.phase === "over" ? "ended" : states[contest.phase],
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
    const { contest, crowd, spins, participants } = findSpinOff(call);
    const gameId = Number(call.params.gameId);
    if (contest.phase !== "running") refuse(422, "spin_off_not_started");
    if (!(gameId in crowd)) refuse(422, "spin_off_game_id_mismatch");
    return grantSession(call, {
      // Asks for the phase again with each spin, since a session can outlast the contest. Only a
      // spin that counts makes a participant: opening a session alone earns no bonus.
      countSpin(player) {
        if (contest.phase !== "running") return;
        spins.set(gameId, (spins.get(gameId) ?? 0) + 1);
        participants.add(player);
      },
    });
  },
};
