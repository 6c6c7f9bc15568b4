/*
 * Draws one row of the search results: the game's card, its title with the matching part marked,
 * and its slogan. The row decides nothing about the tap; it passes it on to the callback it was
 * given.
 */
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { GameCard } from "../../cards/game-card.tsx";
import type { LobbyGame } from "../../state/lobby-records.ts";
import classes from "./found-game.module.css";

interface FoundGameProps {
  game: LobbyGame;
  searchTerm: string;
  highlightGame: () => void;
}

/** A hit of the search. A tap anywhere on it leads to the game. */
export const FoundGame = ({ game, searchTerm, highlightGame }: FoundGameProps) => (
  <div className={classes.game}>
    <TouchClick nodeName="div" onAction={highlightGame} preventMouseMoveClicks sound="button">
      <div className={classes.card}>
        <GameCard gameId={game.id} isShowingDeviceNotSupportedAllowed />
      </div>
      <div className={classes.text}>
        <h3>
          <WithMatch text={game.title} term={searchTerm} />
        </h3>
        <p>{game.slogan}</p>
      </div>
      <div className={classes.arrow} />
    </TouchClick>
  </div>
);

/** Marks the first place where the text holds the term. */
function WithMatch({ text, term }: { text: string; term: string }) {
  // Case is ignored for the comparison only; the slices are cut from the text as written. "Big
  // Game" with the term "game" gives start 4 and end 8, so "Big " stays plain and "Game" is
  // marked.
  const start = text.toLowerCase().indexOf(term.toLowerCase());
  // A game can be a hit without the term in its title; then the title stays unmarked.
  if (start === -1) return text;
  const end = start + term.length;
  return (
    <>
      {text.slice(0, start)}
      <mark className={classes.match}>{text.slice(start, end)}</mark>
      {text.slice(end)}
    </>
  );
}
