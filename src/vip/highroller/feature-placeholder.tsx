import { useAppSelector } from "#core/store/hooks.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { HighrollerBundleLevelIcon } from "./highroller-bundle-level-icon.tsx";

/** The high-roller level that the player has reached in a game, on the game's card. */
export function FeaturePlaceholder({ gameId }: { gameId: number }) {
  const highrollerLevel = useAppSelector(selectUserGameById(gameId))?.highrollerLevel;
  return <HighrollerBundleLevelIcon type="game-card" highrollerLevel={highrollerLevel} />;
}
