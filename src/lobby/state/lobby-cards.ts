/** Makes the lobby's cards of games, and orders them so that its two rows have no holes. */
import { weakMapMemoize } from "@reduxjs/toolkit";
import type { GameMode } from "#game/session/game-session-records.ts";
import type { GameRecord } from "./game-records.ts";
import type { LobbyGame } from "./lobby-records.ts";

/** One and the same card for as long as nothing of it changes, so that screens needn't draw it again. */
export const toCard = weakMapMemoize(
  (game: GameRecord, gameMode: GameMode, bigIcon?: boolean, highrollerLevel?: number): LobbyGame => ({
    ...game,
    gameMode,
    bigIcon,
    highrollerLevel,
  }),
);

/** A game in a list that the player or the day has made. */
export interface CardEntry {
  gameId: number;
  highrollerLevel?: number;
}

/** So many cards at the start of such a list are big. */
const BIG_CARDS_COUNT = 5;

/** Cards of the entries whose game is among those given; what the player may play comes first. */
export function buildLobbyCardList(
  entries: readonly CardEntry[],
  games: readonly LobbyGame[],
  playableGameIds: ReadonlySet<number>,
) {
  const gamesById = new Map(games.map((game) => [game.id, game]));
  const found = entries.flatMap(({ gameId, highrollerLevel }) => {
    const game = gamesById.get(gameId);
    return game ? [{ game, highrollerLevel, isPlayable: playableGameIds.has(gameId) }] : [];
  });
  const cards = found
    .sort((one, other) => Number(other.isPlayable) - Number(one.isPlayable))
    .map(({ game, highrollerLevel, isPlayable }, place) => {
      const isBig = !!game.linkedSeriesName || (isPlayable && place < BIG_CARDS_COUNT);
      return toCard(game, game.gameMode, isBig, highrollerLevel);
    });
  return pairBigIcons(cards);
}

/**
 * A big card fills a column from the top. Where a small one stands alone before it, the next small one moves up to
 * join that; when there is none, the big card moves before the lonely one.
 */
export function pairBigIcons(cards: readonly LobbyGame[]) {
  const waiting = new Set(withoutRepetitions(cards));
  const placed: LobbyGame[] = [];
  let isSmallOneAlone = false;
  for (const card of waiting) {
    waiting.delete(card);
    if (!card.bigIcon) isSmallOneAlone = !isSmallOneAlone;
    if (!card.bigIcon || !isSmallOneAlone) {
      placed.push(card);
      continue;
    }
    const companion = [...waiting].find(({ bigIcon }) => !bigIcon);
    if (companion) {
      waiting.delete(companion);
      placed.push(companion, card);
      isSmallOneAlone = false;
    } else {
      placed.splice(
        placed.findLastIndex(({ bigIcon }) => !bigIcon),
        0,
        card,
      );
    }
  }
  return placed;
}

/** Each game once, or each high-roller level of it. */
function withoutRepetitions(cards: readonly LobbyGame[]) {
  const seen = new Set<string>();
  return cards.filter(({ id, highrollerLevel }) => {
    const card = `${id} ${highrollerLevel}`;
    return !seen.has(card) && seen.add(card);
  });
}
