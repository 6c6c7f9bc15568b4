/** One game being played: how it was started, and what the server was told. */
import type { ApiUserGame } from "#core/data/game-records.ts";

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
  /** Wins earn points there. */
  arcadeRoomId?: number;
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

/** They take turns at the end of a game, in this order. */
export const GAME_OUTRO_MISC_BOX_TYPES = [
  "LOGIN",
  "NOTIFICATION",
  "NOTIFICATION_DAILY",
  "TEAM_SUGGESTION",
] as const;

/** What the player may be offered on leaving a game. Whatever comes first goes first. */
export const GAME_OUTRO_BOX_TYPES = [
  "NOTIFICATION_TUTORIAL",
  "ARCADE_ROOM",
  "UNLOCKED_GAME",
  "RATE_ME_REMINDER",
  "SHOP_PROMOTION",
  "VIDEO_ADS",
  ...GAME_OUTRO_MISC_BOX_TYPES,
] as const;

export type GameOutroMiscBoxType = (typeof GAME_OUTRO_MISC_BOX_TYPES)[number];
export type GameOutroBoxType = (typeof GAME_OUTRO_BOX_TYPES)[number];

export const isMiscBox = (boxType: GameOutroBoxType): boxType is GameOutroMiscBoxType =>
  GAME_OUTRO_MISC_BOX_TYPES.some((type) => type === boxType);
