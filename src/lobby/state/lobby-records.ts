/** What the lobby shows: games as cards, and the reasons why some are special. */
import type { GameMode } from "#game/session/game-session-records.ts";
import type { GameRecord } from "./game-records.ts";

export type LobbyFilter = "all" | "favourites" | "jackpot" | "special" | "highrollers";

/** A game, or one high-roller level of it. */
export type FavouriteEntry = number | { gameId: number; highrollerLevel: number };

/** A game's card. A list may hold several of one game, each for another high-roller level. */
export interface LobbyGame extends GameRecord {
  /** The mode in which the card offers the game. */
  gameMode: GameMode;
  /** The card fills a column of the lobby's two rows. */
  bigIcon?: boolean;
  highrollerLevel?: number;
}

/** What makes a game special. Of several modes in which it could be offered, the first one counts. */
export const GAME_MODES_BY_PRIORITY = [
  "slot-battle",
  "arcade-room",
  "slot-tour",
  "spin-off",
  "team-mission",
  "feature",
  "mystery",
] as const satisfies readonly GameMode[];

export type SpecialGameMode = (typeof GAME_MODES_BY_PRIORITY)[number];

/** Why a game is special today. A game may have several reasons. */
export interface SpecialGameEntry {
  gameId: number;
  type: SpecialGameMode | "sale";
}
