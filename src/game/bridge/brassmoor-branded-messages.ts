/** What a branded game posts, each message as JSON text. Names and fields are the game's. */
import type { CoreArea } from "./game-wrapper-records.ts";

/** A message holds one of them. */
export interface BrandedMessage {
  viewdata?: ViewData;
  event?: BrandedEvent;
  state?: BrandedState;
  error?: { name: string };
  config?: BrandedConfig;
}

/** What the console is to show. Only some of it comes each time. */
export interface ViewData {
  VDT_TOTALBET?: number;
  VDT_BASE_BETS?: number[];
  VDT_BET_MULTIPLIER?: number;
  VDT_WIN?: number;
  /** The total win of the free spins. */
  VDT_FSTFW?: number;
  VDT_FSPLAYED?: number;
  VDT_FSWON?: number;
  /** The parts of the console that the data is for. */
  TARGETED_UPDATE_FOR?: string | string[];
  VDT_RULES?: {
    VDR_VR_START?: { active?: boolean };
    VDR_VR_GAMBLE?: { active?: boolean };
    VDR_GUISTATE_CONSOLE_ID?: string;
  };
}

export type BrandedEvent =
  | { name: "loadingProgress"; value: number }
  | { name: "infopagesOpen"; value: boolean }
  | { name: "winFieldChanged"; value?: number | string }
  | { name: "betChange"; baseBet: number; betMultiplier: number }
  | { name: "overrideMaxbet"; value: number }
  | { name: "gambleSteps"; maxGambleWinReason?: unknown }
  | { name: "paytable"; value: "movein" | "moveout" }
  | { name: "waitingForServer"; value: "shown" | "hidden" }
  | { name: "kickedByServer"; kickReason: number }
  | { name: "sessionSummary" | "gambleLoss" | "disconnect" | "gameClosing" }
  | (CoreArea & { name: "coreAreaCreated" | "coreAreaChanged" });

export interface BrandedState {
  name:
    | "Init"
    | "BeforeSpin"
    | "Spinning"
    | "WinAnimations"
    | "BeforeGamble"
    | "Gamble"
    | "SpecialWinVisualization"
    | "FreeGamesStart"
    | "FreeGamesBeforeSpin"
    | "FreeGamesSpinning"
    | "FreeGamesMore"
    | "FreeGamesEnd"
    | "CollectWin";
  balance?: number;
  totalBet?: number;
  win?: number;
  autoplay?: boolean;
  /** How the game's gamble switch stands. */
  gamble?: boolean;
  /** The game celebrates the win by itself. */
  hasSpecialWinVisualization?: boolean;
}

export interface BrandedConfig {
  balance: number;
  totalBet: number;
  baseBet: number;
  /** The highest base bet. */
  maxBet: number;
  supportsGamble: boolean;
}
