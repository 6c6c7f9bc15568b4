/*
 * Shows the badge with the level of the current session, as long as the bundles are enabled. Level
 * 0 stands for a game at no special table, and then nothing is rendered.
 */
import { isHighrollerBundlesFeatureEnabled } from "#core/settings/feature-flags-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { selectGameSessionHighrollerLevel } from "#game/session/game-play-state.ts";
import { HighrollerBadge } from "./highroller-badge.tsx";

/** Tells the player at which table the running game is played. */
export function HighrollerBadgeWrapper() {
  const hasBundles = useAppSelector(isHighrollerBundlesFeatureEnabled);
  const highrollerLevel = useAppSelector(selectGameSessionHighrollerLevel);
  return (
    hasBundles && highrollerLevel > 0 && <HighrollerBadge type="slot-ui" highrollerLevel={highrollerLevel} />
  );
}
