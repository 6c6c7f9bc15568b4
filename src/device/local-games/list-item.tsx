/*
 * Draws one row of the list of installed games: card, title, size and whatever button or loader
 * the caller hands in. Without a game id it becomes the row for leftover data, with a plain card
 * and a fixed title.
 */
import type { ReactNode } from "react";
import { abbreviateNumber, formatBytesToMegabytes } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { GameCard } from "#lobby/cards/game-card.tsx";
import { selectGamesEntities } from "#lobby/state/game-state.ts";
import classes from "./list-item.module.css";

interface ListItemProps {
  /** Missing for what belongs to no game any more. */
  gameId?: number;
  /** In bytes; missing when the device can't tell. */
  fileSize: number | undefined;
  /**
   * Goes before the size: while it is true, a given fileSize isn't shown.
   */
  isMeasuring: boolean;
  /** The button at the row's end. */
  children: ReactNode;
}

/**
 * The title stays empty until the game's record is there. A size of 0 is shown as "0 MB"; only
 * undefined leaves the place empty.
 */
export function ListItem({ gameId, fileSize, isMeasuring, children }: ListItemProps) {
  const games = useAppSelector(selectGamesEntities);
  return (
    <li className={classes["list-item"]}>
      <div className={classes["game-card-container"]}>
        {gameId === undefined ? (
          <div className={classes["unused-game-card"]} />
        ) : (
          <GameCard gameId={gameId} />
        )}
      </div>
      <span className={classes["game-title"]}>
        {gameId === undefined ? t("overlays.deleteSlot.unusedSlotData") : games[gameId]?.title}
      </span>
      <span className={classes["file-size"]}>
        {isMeasuring && t("overlays.deleteSlot.calculating")}
        {!isMeasuring &&
          fileSize !== undefined &&
          `${abbreviateNumber(formatBytesToMegabytes(fileSize), 2)} MB`}
      </span>
      <div className={classes.button}>{children}</div>
    </li>
  );
}
