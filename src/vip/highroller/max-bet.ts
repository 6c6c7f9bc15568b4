import type { SpinOffRecord } from "#competitions/competition-records.ts";
import type { GameFeatureRecord } from "#lobby/game-features/game-feature-records.ts";

/** What the level allows, raised by the boost of the game or of the spin-off that it takes part in. */
export function getMaxBetForGame(
  gameId: number,
  maxBetOfLevel: number,
  features: ReadonlyMap<number, Pick<GameFeatureRecord, "maxbetFactor">>,
  spinOff?: Pick<SpinOffRecord, "gameIds" | "participatingMaxbetFactor">,
) {
  const spinOffFactor = spinOff?.gameIds.includes(gameId) ? spinOff.participatingMaxbetFactor : 1;
  const factor = Math.max(1, features.get(gameId)?.maxbetFactor ?? 1, spinOffFactor ?? 1);
  return Math.floor(maxBetOfLevel * factor);
}
