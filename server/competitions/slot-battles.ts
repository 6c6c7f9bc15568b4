/** Slot battles: two games that newcomers can't play yet compete, and players hear at once how far that is. */
import type { ApiSlotBattle, SlotBattleSettings } from "#competitions/competition-records.ts";
import type { slotBattleApi } from "#competitions/slot-battle/slot-battle-api.ts";
import { computeLeadingSide, computeScores } from "#competitions/slot-battle/slot-battle-score.ts";
import type { createGameFeatures } from "../lobby/game-features.ts";
import { grantSession } from "../lobby/game-sessions.ts";
import { pictureUrls } from "../lobby/games.ts";
import { type AnswerOf, type Call, type Operations, refuse } from "../operation.ts";
import { type Contest, countCrowd, createContests } from "./contests.ts";

/** What the crowd does in a minute for one of the games. */
interface Side {
  /**
   * Also the key under which the players' own spins are counted.
   */
  gameId: number;
  spins: number;
  votes: number;
}

/** They take turns. */
const pairs: readonly { left: Side; right: Side }[] = [
  { left: { gameId: 26, spins: 170, votes: 3 }, right: { gameId: 32, spins: 240, votes: 4 } },
  { left: { gameId: 28, spins: 260, votes: 5 }, right: { gameId: 19, spins: 210, votes: 3 } },
];

/**
 * These travel with the scores in detailsOf, so the details that the app gets and the choice of
 * the winner rest on the same factors. The level for each game is read in levelThatOpens.
 */
const settings: SlotBattleSettings = {
  facebookVoteFactor: 5,
  spinFactor: 0.1,
  winningGame: { minUserLevelId: 1, xpFactor: 0, maxbetFactor: 2, listPriority: 595 },
  losingGame: { minUserLevelId: 12, xpFactor: 0, maxbetFactor: 0, listPriority: 440 },
};

/**
 * A battle is dropped as soon as it is over, but the type asks for an entry for each phase.
 */
const states = {
  announced: "published",
  running: "active",
  counting: "processing",
  decided: "finalised",
  over: "finalised",
} as const satisfies Record<Contest["phase"], ApiSlotBattle["state"]>;

/**
 * Nothing is told when a battle is announced or over, so those phases have no entry.
 */
const events = {
  running: "slotbattle_started",
  counting: "slotbattle_ended",
  decided: "slotbattle_finalised",
};

/** The votes are counted only now and then. */
const VOTES_AGE_MS = 8 * 60_000;

export function createSlotBattles(
  tellAll: (event: string) => void,
  comeByThemselves: () => boolean,
  features: ReturnType<typeof createGameFeatures>,
) {
  // Times are in seconds, so a battle runs for three days and its result stands for one. The first
  // battle skips the announcement.
  const contests = createContests({
    usual: { announced: 900, running: 3 * 86_400, counting: 60, decided: 86_400 },
    comeByThemselves,
    // Ids begin with 1, so the first battle takes the second pair, 28 against 19, and the next one
    // the first pair. Each battle gets a new map, so no spins carry over.
    prepare: (id) => ({
      ...(pairs[id % pairs.length] as (typeof pairs)[number]),
      spins: new Map<number, number>(),
    }),
    // The phase has already changed when this is called. A battle without announcement comes by
    // here for "running" too, as the timer of its empty first phase fires at once.
    onPhase(battle) {
      const { phase, retiresAt } = battle.contest;
      if (phase === "decided") {
        // Awarded before the players hear of the result, and until the battle retires.
        features.award(winnerOf(battle).gameId, { maxbetFactor: 2 }, retiresAt);
      }
      if (phase !== "announced" && phase !== "over") tellAll(events[phase]);
    },
  });
  type Battle = NonNullable<ReturnType<typeof contests.current>>;

  // Counts afresh at each call. The crowd starts with an hour's worth: 170 spins a minute make 170
  // × 70 = 11,900 after ten minutes. It stops at the end of the battle, as do the players' spins,
  // so the scores hold still afterwards.
  const detailsOf = (battle: Battle) => {
    const scoreOf = ({ gameId, spins, votes }: Side) => ({
      spins: countCrowd(spins, battle.contest) + (battle.spins.get(gameId) ?? 0),
      facebookVotes: countCrowd(votes, battle.contest),
    });
    return { leftScore: scoreOf(battle.left), rightScore: scoreOf(battle.right), settings };
  };

  // While the battle runs, this is the game in the lead. If no side leads, the right one is taken,
  // so there is a winner in any case.
  const winnerOf = (battle: Battle) => {
    const { leftTotalScore, rightTotalScore } = computeScores(detailsOf(battle));
    return battle[computeLeadingSide(leftTotalScore, rightTotalScore) ?? "right"];
  };

  return {
    ...contests,
    detailsOf,
    winnerOf,
    /** By the result one game opens to all, and the other at a level that many reach. */
    levelThatOpens(gameId: number) {
      // Asks for the decided phase without starting a new battle, which current() might do.
      const battle = contests.currentIn("decided");
      if (!battle || ![battle.left.gameId, battle.right.gameId].includes(gameId)) return undefined;
      // If 28 wins against 19, game 28 opens at level 1 and game 19 at level 12. Other games get
      // undefined above, as the battle says nothing about them.
      return settings[winnerOf(battle).gameId === gameId ? "winningGame" : "losingGame"].minUserLevelId;
    },
  };
}

/**
 * An id from an earlier battle no longer fits once another has taken its place, and is refused.
 */
const findBattle = ({ world, params }: Call) => {
  const battle = world.slotBattles.current();
  return battle?.id === Number(params.battleId) ? battle : refuse(404);
};

export const slotBattleOperations: Operations = {
  "GET v2/slotbattle"({ world, origin }): AnswerOf<typeof slotBattleApi.fetchSlotBattle> {
    const battle = world.slotBattles.current();
    // There may be none, when battles don't come by themselves and nobody has started one.
    if (!battle) return { slotbattle: null };
    const { id, contest, left, right } = battle;
    const slideOf = ({ gameId }: Side) => `${origin}/pictures/games/${gameId}/slide`;
    return {
      slotbattle: {
        id,
        state: states[contest.phase],
        leftGameId: left.gameId,
        rightGameId: right.gameId,
        endTime: new Date(contest.endsAt).toISOString(),
        ...pictureUrls("skyscraperImage", slideOf(left)),
        ...pictureUrls("winningSkyscraperImage", slideOf(world.slotBattles.winnerOf(battle))),
      },
    };
  },

  "GET v2/slotbattle/:battleId/details": (call): AnswerOf<typeof slotBattleApi.fetchSlotBattleDetails> => ({
    slotbattleDetails: {
      ...call.world.slotBattles.detailsOf(findBattle(call)),
      facebookLastUpdatedAt: new Date(Date.now() - VOTES_AGE_MS).toISOString(),
    },
  }),

  "POST v2/slotbattle/:battleId/games/:gameId/sessions"(call) {
    const battle = findBattle(call);
    const gameId = Number(call.params.gameId);
    const isInBattle = gameId === battle.left.gameId || gameId === battle.right.gameId;
    // Both games can be played here by players below their usual level, but only during the
    // battle.
    if (battle.contest.phase !== "running" || !isInBattle) refuse(404);
    return grantSession(call, {
      countSpin() {
        // A session may last longer than the battle, so the phase is checked again at each spin.
        // Late ones don't change a result that is being counted.
        if (battle.contest.phase === "running") battle.spins.set(gameId, (battle.spins.get(gameId) ?? 0) + 1);
      },
    });
  },
};
