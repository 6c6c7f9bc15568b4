/** The points of a slot battle: spins in the games, and votes on the fan page. */
import type { SlotBattleDetailsRecord, SlotBattleScoreRecord } from "#core/data/competition-records.ts";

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

/** Of two equal sides the right one leads, as it does while no side is known. */
export const computeLeadingSide = (leftTotalScore: number, rightTotalScore: number) =>
  leftTotalScore > rightTotalScore ? "left" : "right";
