/** What stands side by side in the lobby's strip: single cards, and the series of linked jackpots in their frames. */
import type { LinkedSeriesName } from "../../state/game-records.ts";
import { type GameCardType, LobbyLayout } from "../../state/lobby-layout.ts";
import type { LobbyGame } from "../../state/lobby-records.ts";

export interface CardPlace {
  game: LobbyGame;
  /** In the filter's list, from 0. */
  index: number;
  gameCardType: GameCardType;
  hideJackpotBadge: boolean;
}

export interface ListItem {
  key: string;
  /** One card, or all of a series. */
  cards: [CardPlace, ...CardPlace[]];
  linkedSeriesName?: LinkedSeriesName;
}

/** The items of a list, and where it can be cut. */
export interface ItemList {
  items: ListItem[];
  /** For each game whether the column is full after it. */
  isColumnFull: boolean[];
}

export function buildListItems(games: readonly LobbyGame[]): ItemList {
  const items: ListItem[] = [];
  for (let index = 0; index < games.length; index += items.at(-1)?.cards.length ?? 1) {
    const game = games[index];
    if (game) items.push(game.linkedSeriesName ? buildSeries(games, index, game) : buildCard(game, index));
  }
  let cells = 0;
  const isColumnFull = items
    .flatMap(({ cards }) => cards)
    .map(({ gameCardType }) => {
      cells += gameCardType === "default" ? 1 : 2;
      return cells % 2 === 0;
    });
  return { items, isColumnFull };
}

const buildCard = (game: LobbyGame, index: number): ListItem => ({
  // A list may hold a game at several high-roller levels.
  key: [game.id, game.gameMode, game.highrollerLevel ?? 0].join("-"),
  cards: [{ game, index, gameCardType: LobbyLayout.getGameCardType(game), hideJackpotBadge: false }],
});

function buildSeries(games: readonly LobbyGame[], start: number, first: LobbyGame): ListItem {
  const { linkedSeriesName } = first;
  const run = LobbyLayout.getAllLinkedSeriesGames(games, start, linkedSeriesName, {
    games: [first],
    indices: [start],
  }).games;
  const placeCard = (game: LobbyGame, place: number): CardPlace => ({
    game,
    index: start + place,
    gameCardType: LobbyLayout.getGameCardType(game, run.length, place + 1),
    hideJackpotBadge: LobbyLayout.shouldHideJackpotBadge(run.length, place),
  });
  return {
    key: [linkedSeriesName, ...run.map(({ id }) => id)].join("-"),
    cards: [placeCard(first, 0), ...run.slice(1).map((game, place) => placeCard(game, place + 1))],
    linkedSeriesName,
  };
}

/** How many games a part of the list has when it shall have at least `count` and end with a full column. */
export function countToFullColumn({ isColumnFull }: ItemList, count: number) {
  const end = isColumnFull.indexOf(true, count - 1);
  return end === -1 ? count - 1 : end + 1;
}

/** A series stays whole: it belongs to the part in which it begins. */
export const splitItems = (items: readonly ListItem[], gamesCount: number) => ({
  first: items.filter(({ cards: [{ index }] }) => index < gamesCount),
  rest: items.filter(({ cards: [{ index }] }) => index >= gamesCount),
});
