/** One game being played: how it was started, and what the server was told. */
import type { ApiUserGame } from "#lobby/state/game-records.ts";

export type GameMode =
  | "default"
  | "feature"
  | "team-mission"
  | "slot-battle"
  | "spin-off"
  | "slot-tour"
  | "mystery"
  | "arcade-room";

/** Where the player asked for the game. */
export type GameStartOrigin =
  | "lobby"
  | "gameOutro"
  | "mystery"
  | "highrollerLevelUp"
  | "arcadeRoom"
  | "teamMission"
  | "slotBattle"
  | "slotTour"
  | "spinOff"
  | "inboundLink"
  | "playerProfile"
  | "search"
  | "gamePurchase";

/** A game that the player wants to play, and how it shall start. */
export interface GameStart {
  gameId: number;
  gameStartOrigin: GameStartOrigin;
  gameMode: GameMode;
  /** The place of the game's card in the lobby's list, from 1. */
  position?: number;
}

export interface GameSessionData {
  /** The mode that the session really has; it may differ from the one asked for. */
  gameMode: GameMode;
  /** Which one of that mode: the tour, the contest, the room. */
  purposeId?: number;
}

/** The server's answer to the request for a session. */
export interface GameSessionResponse {
  gameSession: {
    /** What the game's page needs to know; where the game runs from the network, its address is the `url`. */
    launchParameters: Record<string, string | number>;
    /** Of all games. */
    biggestWin?: number | null;
    gameExternalId: string;
  };
  userGame: ApiUserGame;
}

/** The goal of a slot tour that the session plays for. */
export interface TourGoalOfSession {
  goalNumber: number;
  tourId: number;
}

export interface PlayedGame {
  gameId: number;
  gameMode: GameMode;
  highrollerLevel: number;
}
