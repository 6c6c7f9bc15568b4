import type { GameFeatureBadgeType } from "../../game-features/game-feature-records.ts";
import { CountdownCircle } from "./countdown-circle.tsx";
import { FeatureFactorValue } from "./feature-factor-value.tsx";
import { FeatureTimer } from "./feature-timer.tsx";
import classes from "./featured-badge.module.css";

/** A boost of a game: of one that is on for a while, or of one that has won a contest. */
export interface Boosts {
  xpFactor?: number;
  maxbetFactor?: number;
}

export type FeaturedBadgeLook = "default" | "lobby" | "skyscraper";

interface FeaturedBadgeProps {
  gameFeature: Boosts;
  badgeType: GameFeatureBadgeType;
  styleCSS: FeaturedBadgeLook;
  /** In the lobby the badge shows its factor and the time left in turn. */
  shouldShowTimerSide: boolean;
  secondsRemaining: number;
}

export function FeaturedBadge({
  gameFeature,
  badgeType,
  styleCSS,
  shouldShowTimerSide,
  secondsRemaining,
}: FeaturedBadgeProps) {
  const boost = badgeType === "XP" ? "xp" : "max-bet";
  const look = styleCSS === "default" ? boost : (`${boost}-${styleCSS}` as const);
  const factor = badgeType === "XP" ? gameFeature.xpFactor : gameFeature.maxbetFactor;
  const [factorSide, timerSide] = shouldShowTimerSide
    ? (["factor-hide", "timer-show"] as const)
    : (["factor-show", "timer-hide"] as const);
  return (
    <div className={classes[look]}>
      <CountdownCircle styleCSS={boost} secondsRemaining={secondsRemaining} />
      <div className={classes[styleCSS === "skyscraper" ? "factor-skyscraper" : factorSide]}>
        <FeatureFactorValue factorValue={factor ?? 1} />
      </div>
      {styleCSS === "lobby" && (
        <div className={classes[timerSide]}>
          <FeatureTimer secondsRemaining={secondsRemaining} />
        </div>
      )}
    </div>
  );
}
