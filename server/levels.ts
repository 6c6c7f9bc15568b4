/** What each level asks of the player and what it allows. */
import { BET_FIELDS, type HighrollerBets } from "#core/data/level-records.ts";
import type { betStepsApi } from "#game/bridge/bet-steps-api.ts";
import type { profileApi } from "#profile/profile-api.ts";
import type { AnswerOf, Operations } from "./operation.ts";
import type { Player } from "./players.ts";

const HIGHEST_LEVEL = 1998;

const ROUND_AMOUNTS = [1, 1.5, 2, 3, 5, 7.5, 10];

/** The next amount that is pleasant to bet. */
const roundUp = (amount: number) => {
  const magnitude = 10 ** Math.floor(Math.log10(amount));
  return magnitude * (ROUND_AMOUNTS.find((round) => round * magnitude >= amount) ?? 10);
};

const maxBetOf = (level: number) => roundUp(500 * level ** 1.3);

const experienceThresholdOf = (level: number) => roundUp(100 * level ** 1.2);

const betsOf = (level: number) => {
  const maxBet = maxBetOf(level);
  const highrollerBets = [1, 2, 3].flatMap((highroller) => {
    const highest = maxBet * 10 ** highroller;
    return [
      [`highrollerLevel${highroller}MinBet`, highest / 100],
      [`highrollerLevel${highroller}DefaultBet`, highest / 10],
      [`highrollerLevel${highroller}MaxBet`, highest],
    ];
  });
  return {
    minBet: maxBet / 100,
    defaultBet: maxBet / 10,
    maxBet,
    ...(Object.fromEntries(highrollerBets) as HighrollerBets),
  };
};

/** What may be bet in a high-roller level, or with 0 in usual play. */
export function betLimitsOf(level: number, highrollerLevel: number) {
  const fields = BET_FIELDS[highrollerLevel] ?? BET_FIELDS[0];
  const bets = betsOf(level);
  return { minBet: bets[fields.minBet], maxBet: bets[fields.maxBet] };
}

/** What the player gets for reaching a level. */
export const levelUpBonusOf = (level: number) => ({
  levelUpBonusCredits: 10 * maxBetOf(level),
  levelUpBonusTickets: 1 + Math.floor((level - 1) / 10),
  milestoneBonusCredits: level % 10 === 0 ? 100 * maxBetOf(level) : undefined,
});

/** For a consent, and for each way to sign in. */
export const THANKS = {
  consentBonusCredits: 25_000,
  emailConnectBonusCredits: 50_000,
  googleConnectBonusCredits: 50_000,
  appleConnectBonusCredits: 50_000,
};

const levelOf = (index: number) => ({
  index,
  ...betsOf(index),
  ...THANKS,
  teamCreationCosts: 20 * maxBetOf(index),
  leaguePointsDivisor: maxBetOf(index) / 100,
  next: index < HIGHEST_LEVEL ? { ...betsOf(index + 1), ...levelUpBonusOf(index + 1) } : undefined,
});

/** A usual bet brings a tenth of what the first level takes. */
const EXPERIENCE_OF_DEFAULT_BET = 10;

/** What a spin adds to the player's experience. Gives the event that tells it. */
export const gainExperience = (player: Player, totalBet: number, xpFactor: number) =>
  addExperience(
    player,
    Math.ceil((xpFactor * EXPERIENCE_OF_DEFAULT_BET * totalBet) / betsOf(player.user.levelId).defaultBet),
  );

export function addExperience(player: Player, xp: number) {
  const { user } = player;
  player.levelXp += xp;
  const threshold = experienceThresholdOf(user.levelId);
  if (player.levelXp < threshold || user.levelId === HIGHEST_LEVEL) {
    return { event: "experience_updated", payload: { data: { xp: player.levelXp } } };
  }
  player.levelXp -= threshold;
  user.levelId += 1;
  return { event: "level_up", payload: {} };
}

/** Total bets, up to the highest that a high roller may make. */
const betStepsOf = (level: number) => {
  const steps = [10];
  for (let step = 10; step < 1000 * maxBetOf(level); steps.push(step)) step = roundUp(step + 1);
  return steps;
};

export const levelOperations: Operations = {
  "GET v2/level": ({ player }): AnswerOf<typeof profileApi.fetchLevel> => ({
    level: levelOf(player.user.levelId),
    experience: {
      levelXp: player.levelXp,
      levelXpThreshold: experienceThresholdOf(player.user.levelId),
    },
  }),

  "GET v2/bet_steps/:supplier": ({ player }): AnswerOf<typeof betStepsApi.fetchBetStepsList> => ({
    betStepList: { levelId: player.user.levelId, entries: betStepsOf(player.user.levelId) },
  }),
};
