/** One game being played: how it was started, and what the server was told. */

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

export interface GameSessionData {
  /** The mode that the session really has; it may differ from the one asked for. */
  gameMode: GameMode;
}

export interface PlayedGame {
  gameId: number;
  gameMode: GameMode;
  highrollerLevel: number;
}
