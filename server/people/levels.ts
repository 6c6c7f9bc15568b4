/** What each level asks of the player and what it allows. */
import type { betStepsApi } from "#game/bridge/bet-steps-api.ts";
import { getLevelNumber, hasEarnedNewPrestigeGem, isLegendaryLevel } from "#profile/legendary-levels.ts";
import { BET_FIELDS, type HighrollerBets } from "#profile/level-records.ts";
import type { profileApi } from "#profile/profile-api.ts";
import { betsBetween, LOWEST_BET, roundUpToBet } from "../lobby/bet-ladder.ts";
import type { AnswerOf, Operations } from "../operation.ts";
import type { Player } from "./players.ts";

/** Up to there, five prestige gems can be earned. */
const HIGHEST_LEVEL = 7 * 999;

const maxBetOf = (level: number) => roundUpToBet(500 * level ** 1.3);

export const experienceThresholdOf = (level: number) => 100 * Math.round(level ** 1.2);

/**
 * Only the highest bet rises: nobody has to bet more than before for having reached a level. Whoever has unlocked the
 * first high-roller level of a game plays in that in place of usual play, so it begins with the same bet.
 */
const betsOf = (level: number) => {
  const maxBet = maxBetOf(level);
  const highrollerBets = [1, 2, 3].flatMap((highroller) => {
    const lowest = LOWEST_BET * 10 ** (highroller - 1);
    return [
      [`highrollerLevel${highroller}MinBet`, lowest],
      [`highrollerLevel${highroller}DefaultBet`, lowest],
      [`highrollerLevel${highroller}MaxBet`, maxBet * 10 ** highroller],
    ];
  });
  return {
    minBet: LOWEST_BET,
    defaultBet: LOWEST_BET,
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

const isMilestone = (level: number) =>
  hasEarnedNewPrestigeGem(level) || (isLegendaryLevel(level) && getLevelNumber(level) % 10 === 0);

/** What the player gets for reaching a level. */
export const levelUpBonusOf = (level: number) => ({
  levelUpBonusCredits: 10 * maxBetOf(level),
  levelUpBonusTickets: 1 + Math.floor((level - 1) / 10),
  milestoneBonusCredits: isMilestone(level) ? 100 * maxBetOf(level) : undefined,
});

/** For a consent, and for each way to sign in. */
export const THANKS = {
  consentBonusCredits: 25_000,
  emailConnectBonusCredits: 50_000,
  googleConnectBonusCredits: 50_000,
  appleConnectBonusCredits: 50_000,
};

export const teamCreationCostsOf = (level: number) => 20 * maxBetOf(level);
/** So many credits to win for one point of the team league. */
export const leaguePointsDivisorOf = (level: number) => maxBetOf(level) / 100;

const levelOf = (index: number) => ({
  index,
  ...betsOf(index),
  ...THANKS,
  teamCreationCosts: teamCreationCostsOf(index),
  leaguePointsDivisor: leaguePointsDivisorOf(index),
  next: index < HIGHEST_LEVEL ? { ...betsOf(index + 1), ...levelUpBonusOf(index + 1) } : undefined,
});

const EXPERIENCE_OF_HIGHEST_BET = 60;

/** What a spin adds to the player's experience. Gives the events that tell it. */
export function gainExperience(player: Player, totalBet: number, xpFactor: number) {
  // A quarter of the bet brings half as much: who bets little gets on as well.
  const share = Math.sqrt(totalBet / maxBetOf(player.user.levelId));
  return addExperience(player, Math.ceil(xpFactor * EXPERIENCE_OF_HIGHEST_BET * share));
}

export function addExperience(player: Player, xp: number) {
  const { user } = player;
  player.levelXp += xp;
  const threshold = experienceThresholdOf(user.levelId);
  const isLevelUp = player.levelXp >= threshold && user.levelId < HIGHEST_LEVEL;
  if (isLevelUp) {
    player.levelXp -= threshold;
    user.levelId += 1;
  }
  // The app keeps the old level in sight from the moment when it hears of less experience than before.
  const update = { event: "experience_updated", payload: { data: { xp: player.levelXp } } };
  return isLevelUp ? [update, { event: "level_up", payload: {} }] : [update];
}

export const levelOperations: Operations = {
  "GET v2/level": ({ player }): AnswerOf<typeof profileApi.fetchLevel> => ({
    level: levelOf(player.user.levelId),
    experience: {
      levelXp: player.levelXp,
      levelXpThreshold: experienceThresholdOf(player.user.levelId),
    },
  }),

  "GET v2/bet_steps/:supplier": ({ player }): AnswerOf<typeof betStepsApi.fetchBetStepsList> => ({
    betStepList: {
      levelId: player.user.levelId,
      // Up to the highest that a high roller may make.
      entries: betsBetween(LOWEST_BET, 1000 * maxBetOf(player.user.levelId)),
    },
  }),
};
