/** Small rules by which the lobby lays out its cards, most of them for series of games with a common jackpot. */
import type { FavouriteEntry, LobbyFilter, LobbyGame } from "./lobby-records.ts";

export type GameCardType = "default" | "big" | "linked-jackpot-portrait" | "linked-jackpot-square";

/** The places of square cards in a series, by its length; the others are portraits, which fill a column. */
const SQUARE_POSITIONS: Partial<Record<number, readonly number[]>> = {
  4: [2, 3],
  5: [1, 2, 4, 5],
  6: [1, 2, 3, 4, 5, 6],
};

/** Square cards whose jackpot badge is left to the card above or beside them. */
const POSITIONS_WITHOUT_JACKPOT_BADGE: Partial<Record<number, readonly number[]>> = {
  4: [2],
  5: [1, 4],
  6: [1, 3, 5],
};

/** The position in the series counts from 1. */
const getGameCardType = (
  card: Pick<LobbyGame, "linkedSeriesName" | "bigIcon">,
  seriesLength = 0,
  position = 0,
): GameCardType => {
  if (!card.linkedSeriesName) return card.bigIcon ? "big" : "default";
  if (seriesLength === 1) return "big";
  const isSquare = SQUARE_POSITIONS[seriesLength]?.includes(position);
  return isSquare ? "linked-jackpot-square" : "linked-jackpot-portrait";
};

interface SeriesRun {
  games: LobbyGame[];
  indices: number[];
}

/** Adds the cards right after the one at `index` for as long as they belong to the series. */
const getAllLinkedSeriesGames = (
  cards: readonly LobbyGame[],
  index: number,
  seriesName: LobbyGame["linkedSeriesName"],
  run: SeriesRun,
): SeriesRun => {
  const following = cards.slice(index + 1);
  const end = following.findIndex(({ linkedSeriesName }) => linkedSeriesName !== seriesName);
  const games = end === -1 ? following : following.slice(0, end);
  return {
    games: [...run.games, ...games],
    indices: [...run.indices, ...games.map((_, place) => index + 1 + place)],
  };
};

/** The position in the series counts from 0. */
const shouldHideJackpotBadge = (seriesLength: number, position: number) =>
  POSITIONS_WITHOUT_JACKPOT_BADGE[seriesLength]?.includes(position) ?? false;

/** The last column has a hole. */
const checkPlaceholder = (cards: readonly LobbyGame[], filter: LobbyFilter) =>
  filter === "all" && cards.filter(({ bigIcon }) => !bigIcon).length % 2 === 1;

const shouldAddGetMoreSlotsButton = (
  filter: LobbyFilter,
  totalCount: number,
  renderedCount: number,
  isFullListShown: boolean,
) => filter === "all" && !isFullListShown && renderedCount < totalCount;

const getGameIdFromFavourite = (favourite: FavouriteEntry) =>
  typeof favourite === "number" ? favourite : favourite.gameId;

export const LobbyLayout = {
  getGameCardType,
  getAllLinkedSeriesGames,
  shouldHideJackpotBadge,
  checkPlaceholder,
  shouldAddGetMoreSlotsButton,
  getGameIdFromFavourite,
};
