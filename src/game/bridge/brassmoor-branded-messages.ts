/** What a branded game posts, each message as JSON text. Names and fields are the game's. */
import type { CoreArea } from "./game-wrapper-records.ts";
import type { Tagged } from "./parse-message.ts";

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

/** By name. */
export interface BrandedEvents {
  loadingProgress: { value: number };
  infopagesOpen: { value: boolean };
  coreAreaCreated: CoreArea;
  coreAreaChanged: CoreArea;
  winFieldChanged: { value?: number | string };
  betChange: { baseBet: number; betMultiplier: number };
  overrideMaxbet: { value: number };
  gambleSteps: { maxGambleWinReason?: unknown };
  gambleLoss: object;
  paytable: { value: "movein" | "moveout" };
  waitingForServer: { value: "shown" | "hidden" };
  sessionSummary: object;
  disconnect: object;
  kickedByServer: { kickReason: number };
  gameClosing: object;
}

export type BrandedEvent = Tagged<"name", BrandedEvents>;

export interface BrandedState {
  /** Games have more of them than concern the app. The balance and the bet count in each. */
  name: string;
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
