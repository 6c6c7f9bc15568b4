/*
 * Lists the games with a player's biggest wins, or a note if there are none. BiggestWins chooses
 * one look from the first win and gives it to all entries, while GameTile finds the game's picture
 * in the store and highlights or starts the game when tapped.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DefaultCard } from "#lobby/cards/card-picture.tsx";
import { GameHighlight } from "#lobby/highlight/game-highlight-thunks.ts";
import { selectGameById } from "#lobby/state/game-state.ts";
import { CreditsWithCoin } from "#ui-kit/amounts/credits-with-coin.tsx";
import { TouchClickSelectableIcon } from "#ui-kit/controls/touch-click-selectable-icon.tsx";
import { GoldenFrame } from "#ui-kit/frames/golden-frame.tsx";
import type { BiggestWinRecord } from "../profile-records.ts";
import classes from "./biggest-wins.module.css";
import type { ProfileViewType } from "./user-details.tsx";

/** All amounts are written as small as the greatest needs. */
function getLook({ length }: string) {
  // Counts digits: 999_999_999 has 9 and gives "win", 4_000_000_000 has 10 and gives "win-long",
  // and from 13 on it is "win-longest".
  if (length > 12) return "win-longest";
  return length > 9 ? "win-long" : "win";
}

type BiggestWinsProps = { wins: readonly BiggestWinRecord[]; viewType: ProfileViewType };

/** The games in which the player has won most, each a way into that game. */
export function BiggestWins({ wins, viewType }: BiggestWinsProps) {
  // Only the first win is measured, so the list has to come with the greatest first. An empty list
  // gives "win", which then goes unused.
  const look = getLook(`${wins[0]?.credits ?? ""}`);
  return (
    <div className={classes[viewType]}>
      <div className={classes.label}>{t("popups.profile.highestWins")}</div>
      {wins.length === 0 && <p>{t("popups.profile.higheestWins.noData")}</p>}
      {wins.map(({ gameId, credits }) => (
        <div key={gameId} className={classes[look]}>
          <GameTile gameId={gameId} />
          <CreditsWithCoin credits={credits} styleCSS="small-coin" />
        </div>
      ))}
    </div>
  );
}

function GameTile({ gameId }: { gameId: number }) {
  const dispatch = useAppDispatch();
  // A game that the store doesn't have gets an empty golden frame. It can still be tapped, as play
  // needs only the id.
  const game = useAppSelector(selectGameById(gameId));
  const play = () =>
    dispatch(GameHighlight.highlightOrStartGame({ gameId, gameStartOrigin: "playerProfile" }));
  return (
    <div className={classes.tile}>
      <TouchClickSelectableIcon onAction={play}>
        {game ? (
          <DefaultCard game={game} styleCSS="sizeable" />
        ) : (
          <GoldenFrame>
            <div className={classes.unknown} />
          </GoldenFrame>
        )}
      </TouchClickSelectableIcon>
    </div>
  );
}
