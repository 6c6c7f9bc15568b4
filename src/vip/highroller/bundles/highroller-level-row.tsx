/*
 * Draws one level of a game: its card, the level number with the highest bet, and perhaps the
 * unlock button. The row decides nothing about access itself; the list that renders it works out
 * the lock and the button from the player's details and passes them in. The level reaches the card
 * inside the game object, which a hook prepares for it.
 */
import { formatCredits } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import type { GameMode } from "#game/session/game-session-records.ts";
import { LobbyGameCard } from "#lobby/cards/lobby-game-card.tsx";
import type { LobbyGame } from "#lobby/state/lobby-records.ts";
import { useInjectHighrollerLevelIntoLobbyGame } from "../highroller-hooks.ts";
import { BundleIcon } from "./bundle-icon.tsx";
import classes from "./highroller-level-row.module.css";
import { UnlockNextLevelButton } from "./unlock-next-level-button.tsx";

type HighrollerLevelRowProps = {
  game: LobbyGame;
  gameMode: GameMode;
  highrollerLevel: number;
  /**
   * In credits; the list passes 0 when it has no figure for the level.
   */
  maxBet: number;
  isLocked: boolean;
  /**
   * True for one row at most, that of the level next in turn.
   */
  hasUnlockButton: boolean;
  highrollerBundleId: number;
};

/** One table: a tap on the card sits down at it. */
export function HighrollerLevelRow(props: HighrollerLevelRowProps) {
  const { game, gameMode, highrollerLevel, maxBet, isLocked, hasUnlockButton, highrollerBundleId } = props;
  const gameAtLevel = useInjectHighrollerLevelIntoLobbyGame(game, highrollerLevel);
  return (
    <div className={classes.row}>
      <BundleIcon styleCSS={isLocked ? "locked" : "idle"}>
        <LobbyGameCard game={gameAtLevel} gameMode={gameMode} />
      </BundleIcon>
      <div className={classes["max-bet"]}>
        {t("common.highrollerLevel.colons", { number: highrollerLevel })}
        <b>{formatCredits(maxBet)}</b>
      </div>
      {hasUnlockButton && (
        <div className={classes.unlock}>
          <UnlockNextLevelButton highrollerBundleId={highrollerBundleId} />
        </div>
      )}
    </div>
  );
}
