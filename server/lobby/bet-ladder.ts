/**
 * What can be bet in the house, from the lowest bet up; all are total bets. Every game has the same ladder and a new
 * level only adds higher steps, so a bet once chosen stays good, in this game and in the next.
 */
export const LOWEST_BET = 50;

/** A level allows one of them at most. The double, which a boosted game allows, is on the ladder too. */
const HIGHEST_OF_LEVELS = [1, 1.5, 2, 3, 4, 5];
const AMOUNTS = [1, 1.5, 2, 3, 4, 5, 6, 8];

export function betsBetween(minBet: number, maxBet: number) {
  const bets: number[] = [];
  for (let magnitude = 10; magnitude <= maxBet; magnitude *= 10) {
    bets.push(...AMOUNTS.map((amount) => amount * magnitude));
  }
  return bets.filter((bet) => bet >= minBet && bet <= maxBet);
}

/** The next step that a level may end with. */
export function roundUpToBet(amount: number) {
  const magnitude = 10 ** Math.floor(Math.log10(amount));
  return magnitude * (HIGHEST_OF_LEVELS.find((round) => round * magnitude >= amount) ?? 10);
}
