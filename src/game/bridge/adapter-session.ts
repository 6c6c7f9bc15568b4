/** What holds for the games of all suppliers, from the game's start until it closes. */
import { LocalStore } from "#core/storage/local-store.ts";
import type { Supplier } from "#lobby/state/game-records.ts";
import type { GameFrameAdapter } from "./game-frame-adapter.ts";
import { UnlimitedMaxbetError } from "./game-wrapper-errors.ts";
import { gameWrapperEvents } from "./game-wrapper-events.ts";
import type { GameWrapperStart } from "./game-wrapper-records.ts";
import { GAME_LAST_BET } from "./last-bet.ts";
import { slotFrame } from "./slot-frame.ts";
import { setUncollectedCredits } from "./uncollected-credits.ts";

export abstract class AdapterSession implements GameFrameAdapter {
  protected isInitialized = false;
  protected isInBonusGame = false;
  /** The game's total bet, as far as it has told. */
  protected bet = 0;
  private balance?: number;
  /** In milliseconds. */
  private roundStartedAt?: number;
  private isRenderingPaused = false;
  private hasReportedUnlimitedMaxBet = false;
  private isInBigWin = false;
  connectionLoss?: symbol;
  private isClosed = false;
  private gameWindow?: Window;

  constructor(
    protected readonly supplier: Supplier,
    protected readonly start: Readonly<GameWrapperStart>,
  ) {}

  /** Tells whether the message was one of the game's language. */
  protected abstract handle(data: unknown): boolean;
  protected abstract sendStop(): void;
  protected abstract sendReconnect(): void;
  protected abstract sendRendering(isPaused: boolean): void;
  abstract setBet(totalBet: number, silent: boolean): void;
  abstract setMaxBet(totalBet: number): void;
  abstract stopAutoplay(): void;
  abstract togglePaytable(): void;
  abstract toggleSound(isOn: boolean): void;

  receive(data: unknown, sender: Window) {
    if (this.isClosed || this.connectionLoss) return;
    if (this.handle(data)) this.gameWindow = sender;
  }

  /** The game's page may come from anywhere, so the message goes to any origin; without a game it is dropped. */
  protected post(message: string | object) {
    this.getContentWindow()?.postMessage(message, "*");
  }

  getContentWindow() {
    this.gameWindow ??= slotFrame()?.contentWindow ?? undefined;
    return this.gameWindow;
  }

  protected emit: typeof gameWrapperEvents.emit = (name, ...values) => {
    if (!this.isClosed) gameWrapperEvents.emit(name, ...values);
  };

  protected initialize() {
    if (!this.isInitialized) this.listenForSlotClicks();
    this.isInitialized = true;
    this.emit("GAME_INITIALIZED");
  }

  protected isAllowed = (totalBet: number) => totalBet > 0 && totalBet <= this.start.desiredMaxBet;

  protected storeLastBet = (totalBet = this.bet) => LocalStore.setNumber(GAME_LAST_BET, totalBet);

  /** Tells whether the bet is another one than before. */
  protected followBet(bet: number) {
    if (bet === this.bet) return false;
    this.bet = bet;
    this.emit("BET", bet);
    return true;
  }

  /** For games that tell the same balance over and over. The first one counts, also when nothing is left. */
  protected followBalance(balance = this.balance) {
    if (balance === undefined || balance === this.balance) return;
    this.balance = balance;
    this.emit("CREDITS_UPDATE", balance);
  }

  protected trackSlotAction(action: string, duration = 0) {
    this.emit("TRACK_SLOT_ACTION", { supplier: this.supplier, action, duration });
  }

  protected measureRound() {
    this.roundStartedAt = Date.now();
  }

  protected reportRoundDuration() {
    if (this.roundStartedAt === undefined) return;
    this.trackSlotAction("game_round", Date.now() - this.roundStartedAt);
    this.roundStartedAt = undefined;
  }

  /** A round that the player was away from says nothing of the device. */
  onAppPause() {
    this.roundStartedAt = undefined;
  }

  protected beginRound() {
    this.isInBigWin = false;
    setUncollectedCredits(false);
  }

  protected enterBonusGame(shouldPreserveControlsVisibility = false) {
    setUncollectedCredits(true);
    this.isInBonusGame = true;
    this.emit("BONUS_GAME_WON", shouldPreserveControlsVisibility);
  }

  protected leaveBonusGame() {
    setUncollectedCredits(false);
    this.isInBonusGame = false;
    this.emit("BONUS_GAME_END");
  }

  /** At most one in a round. Bonus games celebrate by themselves. */
  protected checkBigWin(win: number, bet = this.bet) {
    if (this.isInBigWin || this.isInBonusGame || !(win / bet >= this.start.minimumBigWinMultiplier)) return;
    this.isInBigWin = true;
    this.emit("BIG_WIN", { bet, win });
  }

  /** Once a session is enough. */
  protected reportUnlimitedMaxBet(bet: number, commands?: readonly unknown[], messages?: readonly unknown[]) {
    if (this.hasReportedUnlimitedMaxBet) return;
    this.hasReportedUnlimitedMaxBet = true;
    this.emit("ERROR", new UnlimitedMaxbetError(this.supplier, bet, commands, messages));
  }

  /** The player has touched the game itself. Pages from elsewhere don't let the app hear it. */
  private listenForSlotClicks() {
    slotFrame()?.contentDocument?.addEventListener("pointerdown", () => this.emit("SLOT_CLICKED"));
  }

  protected disconnect(event: "DISCONNECTED" | "ERROR_RESOURCE") {
    this.connectionLoss = Symbol();
    this.emit(event);
  }

  reconnect() {
    if (!this.isInitialized) return;
    this.connectionLoss = undefined;
    this.sendReconnect();
  }

  pauseRendering() {
    this.setRenderingPaused(true);
  }

  resumeRendering() {
    this.setRenderingPaused(false);
  }

  private setRenderingPaused(isPaused: boolean) {
    if (isPaused === this.isRenderingPaused) return;
    this.isRenderingPaused = isPaused;
    this.sendRendering(isPaused);
  }

  /** A player who taps twice leaves once. */
  doStop() {
    if (this.isClosed) return;
    this.sendStop();
    this.close();
  }

  protected closeByGame() {
    this.emit("GAME_CLOSING");
    this.close();
  }

  /** From now on nothing that the game says counts. */
  private close() {
    setUncollectedCredits(false);
    this.gameWindow = undefined;
    this.isClosed = true;
  }
}
