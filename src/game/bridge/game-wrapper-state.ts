import { createSlice } from "@reduxjs/toolkit";
import type { Supplier } from "#core/data/game-records.ts";
import type { RootState } from "#core/store/root-state.ts";
import type { CoreArea } from "./game-wrapper-records.ts";

/** What the game is doing. */
export type GameState =
  | { name: "Loading"; loadingProgress: number }
  | { name: "BeforeSpin"; winOfLastSpin?: number }
  | { name: "Spinning" }
  | { name: "WinShown"; winAmount: number }
  | { name: "Gamble"; gambleLost: boolean; winAmount?: number; maxGambleWon?: boolean }
  | { name: "PaytableShown" }
  | { name: "NotEnoughCredits" }
  | { name: "BonusGameWon" };

/** What the console shows when the app draws it, and not the game. */
export interface BrandedUi {
  shouldShowConsole: boolean;
  /** The part of the game that must stay in sight. */
  coreArea?: CoreArea;
  isAutoPlay: boolean;
  freeSpinsPlayed?: number;
  freeSpinsWon?: number;
  freeGamesTotalWin?: number;
  isSpinButtonActive: boolean;
  uiWin?: number;
  supportsGambling?: boolean;
  baseBets?: number[];
  betMultiplier?: number;
}

/** The game in the frame, as it reports itself. */
export interface GameWrapperState {
  isGameInitialized: boolean;
  isInBonusGame: boolean;
  gameState?: GameState;
  freeGamesState?: "start" | "end";
  bet?: number;
  isPlayingMaxBet: boolean;
  brandedUI: BrandedUi;
  /** The bets that can be chosen, by level. */
  betStepsPerSupplier: Record<Supplier, Map<number, number[]>>;
}

const initialState: GameWrapperState = {
  isGameInitialized: false,
  isInBonusGame: false,
  isPlayingMaxBet: false,
  brandedUI: { shouldShowConsole: false, isAutoPlay: false, isSpinButtonActive: true },
  betStepsPerSupplier: { brassmoor: new Map(), tessaline_play: new Map(), ostrevo: new Map() },
};

export const selectGameWrapper = (state: RootState) => state.get("gameWrapper");
export const hasNoCredits = (state: RootState) =>
  selectGameWrapper(state).gameState?.name === "NotEnoughCredits";
export const selectIsInBonusGame = (state: RootState) => selectGameWrapper(state).isInBonusGame;

export const GameWrapperSlice = createSlice({ name: "gameWrapper", initialState, reducers: {} });
