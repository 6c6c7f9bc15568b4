import type { GameWrapperStart } from "./game-wrapper-records.ts";

/** One game in the frame: what every supplier's games can be told, each in its own language. */
export interface GameFrameAdapter {
  /** A message that the game has posted from the given window. */
  receive(data: unknown, sender: Window): void;
  doStop(): void;
  getContentWindow(): Window | undefined;
  /** Each loss is one of its own. Until the app reconnects, nothing that the game says counts. */
  readonly connectionLoss?: symbol;
  /** Asks a game that has lost its server to go on. */
  reconnect(): void;
  /** Keeps the player from playing on without a network. */
  lockUserInterface?(): void;

  setBet(totalBet: number, silent: boolean): void;
  setMaxBet(totalBet: number): void;
  setMinBet?(totalBet: number): void;
  setBetSteps?(totalBets: readonly number[]): void;
  refreshBalance?(): void;

  startSpin?(): void;
  startAutoplay?(isFast: boolean): void;
  stopAutoplay(): void;
  enableTurboSpin?(): void;
  disableTurboSpin?(): void;
  collect?(): void;
  gamble?(): void;
  changeGambleSetting?(isOn: boolean): void;

  togglePaytable(): void;
  paytableBack?(): void;
  paytableNext?(): void;
  toggleGameMenu?(): void;
  openRulesPage?(): void;

  toggleSound(isOn: boolean): void;
  onAppPause(): void;
  /** The game draws nothing while something lies over it. Only a change is told. */
  pauseRendering(): void;
  resumeRendering(): void;
}

export type GameFrameAdapterClass = new (start: GameWrapperStart) => GameFrameAdapter;
