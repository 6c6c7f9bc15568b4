import { formatCredits } from "#core/i18n/formats.ts";
import type { SlotBattleDetailsRecord } from "../../competition-records.ts";
import { computeLeadingSide, computeScores } from "../slot-battle-score.ts";
import classes from "./vote-bars.module.css";

/** In percent. Where there is nothing to share, both have half. */
const shareOf = (part: number, whole: number) => (whole ? (100 * part) / whole : 50);

/** The points of both sides push against each other. */
export function VoteBars({ details }: { details: SlotBattleDetailsRecord }) {
  const { leftTotalScore, leftScoreSpins, rightTotalScore, rightScoreSpins } = computeScores(details);
  const sum = leftTotalScore + rightTotalScore;
  return (
    <div className={classes[computeLeadingSide(leftTotalScore, rightTotalScore) ?? "even"]}>
      <Bar side="left" total={leftTotalScore} spins={leftScoreSpins} sum={sum} />
      <Bar side="right" total={rightTotalScore} spins={rightScoreSpins} sum={sum} />
    </div>
  );
}

interface BarProps {
  side: "left" | "right";
  total: number;
  /** Of the total, what players have done in the game. The rest are votes. */
  spins: number;
  sum: number;
}

const Bar = ({ side, total, spins, sum }: BarProps) => (
  <div className={classes[`bar-${side}`]} style={{ width: `${shareOf(total, sum)}%` }}>
    <div className={classes["facebook-votes"]} />
    <div className={classes["in-app-votes"]} style={{ width: `${shareOf(spins, total)}%` }} />
    <div className={classes.glove} />
    <div className={classes["total-number"]}>{formatCredits(total)}</div>
  </div>
);
