/** The points of a slot battle: spins in the games, and votes on the fan page. */
import type { SlotBattleDetailsRecord, SlotBattleScoreRecord } from "../competition-records.ts";

export function computeScores({ leftScore, rightScore, settings }: SlotBattleDetailsRecord) {
  const pointsOf = (score?: SlotBattleScoreRecord | null) => {
    const spins = (score?.spins ?? 0) * settings.spinFactor;
    return { spins, total: spins + (score?.facebookVotes ?? 0) * settings.facebookVoteFactor };
  };
  const [left, right] = [pointsOf(leftScore), pointsOf(rightScore)];
  return {
    leftTotalScore: left.total,
    leftScoreSpins: left.spins,
    rightTotalScore: right.total,
    rightScoreSpins: right.spins,
  };
}

/** Nobody leads while both have the same. */
export function computeLeadingSide(leftTotalScore: number, rightTotalScore: number) {
  if (leftTotalScore === rightTotalScore) return undefined;
  return leftTotalScore > rightTotalScore ? "left" : "right";
}
