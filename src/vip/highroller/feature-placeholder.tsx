import { useAppSelector } from "#core/store/hooks.ts";
import { selectUserGameById } from "#lobby/state/user-games-state.ts";
import { HighrollerBundleLevelIcon } from "./highroller-bundle-level-icon.tsx";
import { HighrollerModeSwitch } from "./highroller-mode-switch.tsx";

/** The high-roller levels: on a game's card the one that the player has reached in it, elsewhere the way to them. */
export const FeaturePlaceholder = ({ gameId }: { gameId?: number }) =>
  gameId === undefined ? <HighrollerModeSwitch /> : <ReachedLevel gameId={gameId} />;

function ReachedLevel({ gameId }: { gameId: number }) {
  const highrollerLevel = useAppSelector(selectUserGameById(gameId))?.highrollerLevel;
  return <HighrollerBundleLevelIcon type="game-card" highrollerLevel={highrollerLevel} />;
}
