/** What a slot game and its server tell each other. Bets are total bets; all amounts are whole credits. */
import type { FreeGames, Grid, Win } from "./slot-machine.ts";

/** Each answer tells the player's credits too, as they are now. They also change without the game, so it keeps none. */
export type Answer<Result = unknown> = Result & { balance: number };

/** How a session stands. */
export interface SlotStand {
  bets: { minBet: number; maxBet: number };
  grid: Grid;
  /** Won and not paid yet. */
  win: number;
  /** Those that are under way. */
  freeGames?: FreeGames;
  /** The number of the last step that the server has answered. */
  step: number;
}

export interface SpinResult {
  grid: Grid;
  wins: Win[];
  /** All wins of this spin together. */
  win: number;
  /** While free games are under way, this one included. */
  freeGames?: FreeGames;
}

export interface GambleResult {
  /** Twice as much as before, or nothing. */
  win: number;
  isLastStep: boolean;
}

/** What a game's page is put together from, each in a file of its package. The largest comes first. */
export const SLOT_PICTURES = ["symbols", "scene", "title", "sign", "coin"] as const;
export type SlotPictureKind = (typeof SLOT_PICTURES)[number];
