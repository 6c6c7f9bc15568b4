/** What passes between the app and the game in the frame. */
import type { GameUiType, Supplier } from "#lobby/state/game-records.ts";
import type { GameWrapperError } from "./game-wrapper-errors.ts";

/** All bets are total bets: those of all lines together. */
export interface GameWrapperStart {
  desiredMaxBet: number;
  desiredMinBet: number;
  /** Set as soon as the game can take it. */
  desiredBet: number;
  defaultBet: number;
  /** Bets above the highest are the game's own affair. */
  isMaxBetWarningDisabled: boolean;
  isSoundEnabled: boolean;
  /** A win of so many times the bet is a big win. */
  minimumBigWinMultiplier: number;
  uiType: GameUiType;
  /** Jackpot games show the player how the bet changes. */
  shouldNotSetInitialBetSilently: boolean;
  savedLogItemCountSetting: number;
}

/** The part of the game that must stay in sight, in the game's own pixels. */
export interface CoreArea {
  coreAreaDesignedHeight: number;
  coreAreaDesignedWidth: number;
  coreAreaX: number;
  coreAreaY: number;
}

export interface GameConfig {
  supportsGamble: boolean;
  bet: number;
}

export interface FreeSpins {
  freeSpinsPlayed?: number;
  freeSpinsWon?: number;
}

/** How long the player's device took for something in the game, for the game server's statistics. */
export interface SlotAction {
  supplier: Supplier;
  action: string;
  /** In milliseconds. */
  duration: number;
}

export const VibrationDuration = { SHORT: 30, MEDIUM: 150, LONG: 500 } as const;

/** What the game reports, whichever supplier has made it. */
export interface GameWrapperEvents {
  /** In percent. */
  LOADING_PROGRESS: [percent: number];
  GAME_INITIALIZED: [];
  CONFIG: [config: GameConfig];
  CORE_ARE_CREATED: [coreArea: CoreArea];

  /** Ready for the next spin. `gamble` is how the game's own gamble switch stands. */
  GAME_BEFORE_SPIN: [round?: { gamble?: boolean }];
  /** The total bet of a free spin is 0. */
  SPIN: [spin: { totalBet: number }];
  WIN: [win: number];
  BIG_WIN: [result: { bet: number; win: number }];
  /** The amount that the console shows. */
  UI_WIN: [win: number];
  CREDITS_UPDATE: [balance: number];
  AUTO_PLAY: [isOn: boolean];

  BONUS_GAME_WON: [shouldPreserveControlsVisibility: boolean];
  BONUS_GAME_END: [];
  FREE_GAMES: [freeSpins: FreeSpins];
  UI_FREE_GAMES_TOTAL_WIN: [win: number];
  /** `start` tells whether the spin button may be used. */
  UI_STATE: [state: FreeSpins & { start?: boolean }];

  /** The player asks the game for more credits. */
  NO_CREDITS: [];

  BET: [totalBet: number];
  BASE_BETS: [bets: number[]];
  BET_MULTIPLIER: [multiplier: number];

  GAMBLE_ACTIVE: [win?: number];
  MAX_GAMBLE_WON: [];
  GAMBLE_LOST: [];

  PAYTABLE_SHOW: [];
  PAYTABLE_HIDE: [];
  GAME_UI_VISIBLE: [isVisible: boolean];
  SLOT_CLICKED: [];
  /** In milliseconds. */
  VIBRATE: [duration: number];
  TRACK_SLOT_ACTION: [action: SlotAction];

  WAITING_FOR_SERVER: [isWaiting: boolean];
  DISCONNECTED: [];
  /** The game server has ended a game that nobody played. */
  INACTIVITY: [];
  ERROR_RESOURCE: [];
  ERROR_LOADING: [];
  ERROR_UNKNOWN: [];
  ERROR: [error: GameWrapperError];

  /** The game ends by itself. */
  GAME_CLOSING: [];
  /** A while after the app has stopped the game, so that the game could tell its server. */
  GAME_CLOSE: [];
}
