/** What happens in the game, for the module that tells the app of it, and what the app has to say. */
import { Emitter } from "#core/utils/emitter.ts";
import type { FreeGames } from "../slot-machine.ts";

interface Outcome {
  win: number;
  /** The player's credits, if the server has told them this very moment. What it said before may be outdated. */
  balance?: number;
}

export interface GameEvents {
  /** In percent. */
  LOADING: [part: number];
  /** All is there, and the reels can be seen. */
  OPEN: [stand: { balance: number }];
  READY: [round: Outcome];
  BET: [change: { isByTouch: boolean }];
  /** Other bets can be chosen than before. */
  BETS: [];
  SPIN: [];
  BALANCE: [balance: number];
  /** The reels stand still and have brought something. */
  WIN: [win: number];
  FREE_GAMES_WON: [freeGames: FreeGames];
  FREE_GAME_READY: [freeGames: FreeGames];
  FREE_GAME_SPIN: [freeGames: FreeGames];
  FREE_GAME_PLAYED: [freeGames: FreeGames];
  FREE_GAMES_OVER: [round: Outcome];
  /** The win can be gambled or collected. */
  GAMBLE_OFFER: [win: number];
  GAMBLE_START: [win: number];
  GAMBLE_WON: [gamble: { win: number; isLastStep: boolean }];
  GAMBLE_LOST: [];
  /** The player can't pay the bet. */
  REFUSED: [];
  AUTOPLAY: [isOn: boolean];
  PAYTABLE: [isOpen: boolean];
  /** An answer of the server is late. */
  WAITING: [isLate: boolean];
  DISCONNECTED: [];
  RECONNECT: [];
  /** The app takes the game away. */
  END: [];
  /** A file of the package can't be had. */
  INCOMPLETE: [];
  /** The server knows the session no more. */
  DISMISSED: [];
}

export const events = new Emitter<GameEvents>();
