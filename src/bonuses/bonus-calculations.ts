/** What a promotion makes of a bonus. */

/** In whole credits, as the game server pays them. */
const calculateCredits = (credits: number, percentage: number) =>
  Math.floor(credits * (1 + percentage / 100));

/** The wait for the timed bonus, in whole minutes. */
const calculateReductionMinutes = (intervalMinutes: number, percentage: number) =>
  Math.round(intervalMinutes * (1 - percentage / 100));

export const BonusCalculations = { calculateCredits, calculateReductionMinutes };
