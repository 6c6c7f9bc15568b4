import {
  useSelectHighrollerLevelBySource,
  type useSelectSourceForHighrollerLevel,
} from "../highroller-hooks.ts";
import { HighrollerBundleLevelIcon } from "./highroller-bundle-level-icon.tsx";

type FeaturePlaceholderProps = {
  gameId: number;
  highrollerLevelSource: ReturnType<typeof useSelectSourceForHighrollerLevel>;
};

/** On the cards of the competitions: the level in which a high roller plays the game. */
export const FeaturePlaceholder = ({ gameId, highrollerLevelSource }: FeaturePlaceholderProps) => (
  <HighrollerBundleLevelIcon
    type="game-card"
    highrollerLevel={useSelectHighrollerLevelBySource(gameId, highrollerLevelSource)}
  />
);
