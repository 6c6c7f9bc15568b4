/*
 * Tells the player how to get the game: at a level, drawn as a star, if a level unlocks it, and
 * otherwise by a description with the game's title. PurchasableGame picks its price area by the
 * same check, so the two agree.
 */
import { Markup } from "#core/i18n/markup.tsx";
import { type GameRecord, isUnlockableByLevel } from "#lobby/state/game-records.ts";
import { LevelStar } from "#ui-kit/avatars/level-star.tsx";
import classes from "./purchasable-game-title.module.css";

export const PurchasableGameTitle = ({ game }: { game: GameRecord }) =>
  isUnlockableByLevel(game) ? (
    <div className={classes["unlock-at-level"]}>
      <Markup
        text="overlays.purchasableGame.unlockAtLevel"
        spans={{ level: () => <LevelStar key="level" levelId={game.minLevelId} styleCSS="small" /> }}
      />
    </div>
  ) : (
    <div className={classes.information}>
      <Markup text="overlays.purchasableGame.description" values={{ slotname: game.title }} />
    </div>
  );
