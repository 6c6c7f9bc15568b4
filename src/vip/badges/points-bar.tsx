/*
 * Draws a tappable bar that shows points both as a fill and as text.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import classes from "./points-bar.module.css";

type PointsBarProps = {
  onAction: () => void;
  currentPoints: number;
  /** For the next level; in the last one the bar is full. */
  levelPoints?: number;
};

/**
 * With 150 of 600 points the fill is 100 * 150 / 600 = 25% wide; 700 points would give more than
 * 100% and are capped. A levelPoints of 0 counts as missing, which also avoids dividing by it.
 */
export const PointsBar = ({ onAction, currentPoints, levelPoints }: PointsBarProps) => (
  <TouchClick nodeName="div" onAction={onAction}>
    <div className={classes.bar}>
      <div
        className={classes.fill}
        style={{ width: `${levelPoints ? Math.min(100, (100 * currentPoints) / levelPoints) : 100}%` }}
      />
      <span className={classes.text}>
        {formatCredits(currentPoints)}
        {levelPoints ? `/${formatCredits(levelPoints)}` : ""}
      </span>
    </div>
  </TouchClick>
);
