import { memo, useEffect, useState } from "react";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { ConditionalWrapper } from "#ui-kit/controls/conditional-wrapper.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { getBadgeTypes, getCountdownKey } from "../../game-features/game-feature-records.ts";
import { type Boosts, FeaturedBadge, type FeaturedBadgeLook } from "./featured-badge.tsx";

const TURN_INTERVAL_MS = 4000;

interface FeaturedBadgesProps {
  /** Without an id nothing counts down: the boosts stay for as long as they are shown. */
  gameFeature: Boosts & { id?: number; gameId?: number; endingAt?: string; timeoutDelay?: number };
  styleCSS: FeaturedBadgeLook;
}

/** One badge for each boost of a game. In the lobby they turn by themselves, and at a tap. */
export const FeaturedBadges = memo(function FeaturedBadges({ gameFeature, styleCSS }: FeaturedBadgesProps) {
  const { id, endingAt, timeoutDelay } = gameFeature;
  const secondsRemaining = useCountdown({
    countdownKey: id === undefined ? undefined : getCountdownKey(gameFeature),
    initialValue: endingAt ? calculateSecondsUntil(endingAt) : Number.MAX_SAFE_INTEGER,
  });
  const turnsInLobby = styleCSS === "lobby";
  const { shouldShowTimerSide, turn } = useTurns(
    turnsInLobby && timeoutDelay !== undefined ? timeoutDelay * TURN_INTERVAL_MS : undefined,
  );
  return (
    <ConditionalWrapper
      condition={turnsInLobby}
      wrapper={(badges) => (
        <TouchClick nodeName="div" onAction={turn} disableClickDelay preventMouseMoveClicks>
          {badges}
        </TouchClick>
      )}
    >
      {getBadgeTypes(gameFeature).map((badgeType) => (
        <FeaturedBadge
          key={badgeType}
          gameFeature={gameFeature}
          badgeType={badgeType}
          styleCSS={styleCSS}
          shouldShowTimerSide={shouldShowTimerSide}
          secondsRemaining={secondsRemaining}
        />
      ))}
    </ConditionalWrapper>
  );
});

interface Turn {
  shouldShowTimerSide: boolean;
  /** Until the next turn. Without it the badges stay until they are tapped. */
  waitMs: number | undefined;
}

const next = ({ shouldShowTimerSide }: Turn): Turn => ({
  shouldShowTimerSide: !shouldShowTimerSide,
  waitMs: TURN_INTERVAL_MS,
});

/** Each turn, also one by hand, begins a new wait. */
function useTurns(firstWaitMs: number | undefined) {
  const [current, setCurrent] = useState<Turn>({ shouldShowTimerSide: false, waitMs: firstWaitMs });
  useEffect(() => {
    if (current.waitMs === undefined) return;
    const timer = setTimeout(() => setCurrent(next), current.waitMs);
    return () => clearTimeout(timer);
  }, [current]);
  return { shouldShowTimerSide: current.shouldShowTimerSide, turn: () => setCurrent(next) };
}
