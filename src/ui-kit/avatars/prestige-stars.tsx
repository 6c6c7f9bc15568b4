/*
 * Draws as many small gems as the level has prestige.
 */
import { convertPrestigeCountFromLevelId } from "#profile/legendary-levels.ts";
import type { LookOf } from "#styles/looks.ts";
import { PrestigeGem } from "./prestige-gem.tsx";
import classes from "./prestige-stars.module.css";

type PrestigeStarsProps = { levelId: number; styleCSS: LookOf<typeof classes> };

/** All prestige gems of a player of this level, in a row. */
export function PrestigeStars({ levelId, styleCSS }: PrestigeStarsProps) {
  // A count of 2 gives [1, 2], used merely as keys. A count of 0 gives no gems, but the
  // surrounding div is still drawn.
  const gems = Array.from({ length: convertPrestigeCountFromLevelId(levelId) }, (_, index) => index + 1);
  return (
    <div className={classes[styleCSS]}>
      {gems.map((gem) => (
        <PrestigeGem key={gem} styleCSS="xs-with-border" />
      ))}
    </div>
  );
}
