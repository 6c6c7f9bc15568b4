/*
 * Draws the marks on a competing game's card: the high roller's placeholder and the boosts on the
 * right, the diamond icon, and a glow during play. Game and mode together decide about the
 * placeholder and the glow, both through hooks, so the caller only passes them on.
 */
import type { GameMode } from "#game/session/game-session-records.ts";
import { useSelectIsPlayingInGameMode } from "#game/session/use-select-is-playing-in-game-mode.ts";
import type { Boosts } from "#lobby/cards/badges/featured-badge.tsx";
import { FeaturedBadges } from "#lobby/cards/badges/featured-badges.tsx";
import { RightSide } from "#lobby/cards/badges/right-side.tsx";
import { GameCardGlow } from "#lobby/cards/decorations/game-card-glow.tsx";
import { useSelectSourceForHighrollerLevel } from "#vip/highroller/highroller-hooks.ts";
import { FeaturePlaceholder } from "#vip/highroller/marks/feature-placeholder.tsx";
import { QuilloraMetaGamesDiamondIcon } from "#vip/highroller/marks/meta-games-diamond-icon.tsx";
import classes from "./contest-marks.module.css";

interface ContestMarksProps {
  gameId: number;
  /**
   * The glow appears only if the game is being played in this very mode, not in another one.
   */
  gameMode: GameMode;
  /** What the game has won. */
  boosts?: Boosts;
  /**
   * Reaches only the right side; the badges within it keep their "default" style.
   */
  styleCSS: "default" | "spin-off";
}

/** On the card of a game that competes: the high roller's level, what it gives more of, and a light while it is played. */
export function ContestMarks({ gameId, gameMode, boosts, styleCSS }: ContestMarksProps) {
  // An empty result leaves the placeholder out; the boosts beside it don't depend on it.
  const highrollerLevelSource = useSelectSourceForHighrollerLevel(gameId, gameMode);
  const isPlaying = useSelectIsPlayingInGameMode(gameId, gameMode);
  return (
    <>
      <RightSide styleCSS={styleCSS}>
        {highrollerLevelSource && (
          <FeaturePlaceholder gameId={gameId} highrollerLevelSource={highrollerLevelSource} />
        )}
        {boosts && (
          <div className={classes["featured-badge"]}>
            <FeaturedBadges gameFeature={boosts} styleCSS="default" />
          </div>
        )}
      </RightSide>
      <QuilloraMetaGamesDiamondIcon gameId={gameId} />
      {isPlaying && <GameCardGlow />}
    </>
  );
}
