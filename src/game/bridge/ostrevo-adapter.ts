/** Games that tell only what has changed. They leave the console to the app, and take their bets from it. */
import { AdapterSession } from "./adapter-session.ts";
import { type GameWrapperStart, VibrationDuration } from "./game-wrapper-records.ts";
import {
  type GameUpdate,
  mergeUpdate,
  type OstrevoMessage,
  parseOstrevoMessage,
} from "./ostrevo-messages.ts";
import { setUncollectedCredits } from "./uncollected-credits.ts";

/**
 * Turns the game's JSON messages into events for the app, and the app's commands into JSON actions
 * for the game. `handle` parses a message and `read` sorts it by kind. Partial updates are merged
 * into `stand` before they are acted on, because free spins, the bet of a spin and the state of
 * the spin button may have been told earlier. `spinGains` carries a win from the update that tells
 * it to the "SpinReady" that reports it. Limits are read from `start` at each use, since
 * `GameWrapper` changes that record before it calls `setMaxBet`.
 */
export class OstrevoAdapter extends AdapterSession {
  /** All that the game has told so far. */
  private stand: GameUpdate = {};
  /** Total bets. */
  private betSteps: readonly number[] = [];
  /** What the spin has won so far. */
  private spinGains = 0;
  /**
   * True from the start or resumption of a feature to its end. Free spins don't set it, so
   * "SpinReady" still counts between them.
   */
  private isInMiniGame = false;
  private isTurboSpin = false;
  /**
   * True until the first sound command, whether that switches on or off.
   */
  private needsVolume = true;

  constructor(start: GameWrapperStart) {
    super("ostrevo", start);
  }

  /**
   * Tells whether the message was understood, which includes those that lead to nothing, such as a
   * connection status other than "Disconnected".
   */
  protected handle(data: unknown) {
    const message = parseOstrevoMessage(data);
    if (message) this.read(message);
    return message !== undefined;
  }

  private read(message: OstrevoMessage) {
    switch (message.MessageId) {
      case "LoadingProgress":
        // From a fraction to percent: 0.25 becomes 25.
        this.emit("LOADING_PROGRESS", 100 * message.Progress);
        break;
      case "LoadingCompleted":
        // `selectBet` and not `setBet`, so that a bet the player hasn't chosen here isn't stored
        // as the last one.
        this.selectBet(this.start.desiredBet);
        this.initialize();
        break;
      case "ConnectionStatus":
        if (message.ConnectionStatus === "Disconnected") this.disconnect("DISCONNECTED");
        break;
      case "GameUpdate":
        this.update(message);
        break;
      case "FeatureStarted":
      case "FeatureResumed":
        this.isInMiniGame = true;
        this.enterBonusGame(true);
        this.emit("VIBRATE", VibrationDuration.LONG);
        break;
      case "FeatureEnded":
        this.emit("UI_FREE_GAMES_TOTAL_WIN", message.TotalGains);
        // Told directly, without `spinGains`, so the next "SpinReady" doesn't report it a second
        // time.
        this.emit("WIN", message.TotalGains);
        this.isInMiniGame = false;
        this.leaveBonusGame();
        break;
      case "GameExit":
        this.closeByGame();
    }
  }

  private update(update: GameUpdate) {
    const { UIUpdate: controls = {}, BetUpdate: { SelectedBet: bet } = {} } = update;
    // Must be read before the merge, which overwrites it.
    const couldSpin = this.stand.UIUpdate?.SpinEnabled;
    this.stand = mergeUpdate(this.stand, update);

    this.followBalance(update.Balance);
    if (controls.ControlsVisible !== undefined) this.emit("GAME_UI_VISIBLE", controls.ControlsVisible);
    if (bet !== undefined) this.updateBet(bet);
    this.showGains(update);
    if (controls.AutoSpinOn !== undefined) this.emit("AUTO_PLAY", controls.AutoSpinOn);
    if (update.FreeSpinsUpdate) this.followFreeSpins(update.FreeSpinsUpdate);
    // Only a change from false counts. At the first update the old value is undefined, and no
    // round has ended.
    if (controls.SpinEnabled && couldSpin === false) this.reportRoundDuration();
    // Comes last, so that gains in the same message as "SpinReady" are already in `spinGains` when
    // the round is closed.
    this.followRound(update.SlotState);
  }

  /** One that is too high for the player is taken back. */
  private updateBet(bet: number) {
    // `followBet` is false for a bet that is already known, so a repeated one isn't taken back
    // again.
    if (!this.followBet(bet) || bet <= this.start.desiredMaxBet) return;
    this.selectBet(this.start.desiredMaxBet);
    this.reportUnlimitedMaxBet(bet);
  }

  /**
   * Gains are read from the update and not from `stand`, or each later message would tell the old
   * ones again. Zero is skipped like a missing value.
   */
  private showGains({ PrimarySpinGains: gains, AccumulatedSpinGains: allGains, UIUpdate }: GameUpdate) {
    if (gains) {
      // In free spins the win is reported at once and marked as uncollected. Otherwise it is only
      // shown here, and WIN waits for `readyForSpin`.
      if (this.stand.FreeSpinsUpdate?.InFreeSpins) {
        this.emit("WIN", gains);
        setUncollectedCredits(true);
      } else this.emit("UI_WIN", gains);
      this.emit("VIBRATE", VibrationDuration.MEDIUM);
    }
    if (allGains) {
      this.emit("UI_WIN", allGains);
      // A running total, so it replaces the last one: 150 and then 300 make 300.
      this.spinGains = allGains;
    }
    if (UIUpdate?.FeatureWinPanelAmount) this.emit("UI_FREE_GAMES_TOTAL_WIN", UIUpdate.FeatureWinPanelAmount);
  }

  private followFreeSpins({ InFreeSpins }: NonNullable<GameUpdate["FreeSpinsUpdate"]>) {
    if (InFreeSpins && !this.isInBonusGame) this.enterBonusGame();
    // Taken from the merged state, as an update may bring only the number of spins left.
    const {
      InFreeSpins: isInFreeSpins,
      TotalFreeSpins: won = 0,
      RemainingFreeSpins: left = 0,
    } = this.stand.FreeSpinsUpdate ?? {};
    // The one that is about to spin counts as played.
    if (isInFreeSpins) {
      // With 10 won, 7 left gives 10 - 7 + 1 = 4. With 0 left it would be 11, hence the cap at 10.
      this.emit("FREE_GAMES", { freeSpinsPlayed: Math.min(won - left + 1, won), freeSpinsWon: won });
    } else if (this.isInBonusGame) this.leaveBonusGame();
  }

  private followRound(state?: string) {
    switch (state) {
      case "SpinReady":
        if (!this.isInMiniGame) this.readyForSpin();
        break;
      case "Spinning":
        // The bet may have come in an earlier update; 0 stands for one never told.
        this.emit("SPIN", { totalBet: this.stand.SpinningBet ?? 0 });
        this.emit("VIBRATE", VibrationDuration.SHORT);
        this.spinGains = 0;
        break;
      case "PrimarySpinGains":
        if (this.stand.LineWinGains) this.act("RevealLineWinGains");
        break;
      case "ExtraTime":
        this.act("ResumeAfterExtraTime");
    }
  }

  private readyForSpin() {
    // Cleared after the report, so a repeated "SpinReady" tells no second WIN.
    if (this.spinGains) {
      this.emit("WIN", this.spinGains);
      this.checkBigWin(this.spinGains);
      this.spinGains = 0;
    }
    this.beginRound();
    this.emit("GAME_BEFORE_SPIN");
  }

  private act(Action: string, values?: object) {
    this.post(JSON.stringify({ Action, ...values }));
  }

  setBetSteps(totalBets: readonly number[]) {
    this.betSteps = totalBets;
    // The event gets a copy, so a listener that changes the list doesn't change `betSteps`. The
    // steps are total bets already, hence the multiplier of 1.
    this.emit("BASE_BETS", [...totalBets]);
    this.emit("BET_MULTIPLIER", 1);
  }

  /** The bet that the player chooses is there again in the next game. */
  setBet(totalBet: number) {
    // A refused bet is not stored either.
    if (this.selectBet(totalBet)) this.storeLastBet(totalBet);
  }

  /** The game learns each time which bets the player may choose. */
  private selectBet(totalBet: number) {
    if (!this.isAllowed(totalBet)) return false;
    // With steps 100, 200, 500, 1000 and a limit of 500, the game gets the first three.
    const BetSteps = this.betSteps.filter((step) => step <= this.start.desiredMaxBet);
    this.act("SetBetSteps", { BetSteps, SelectedBet: totalBet });
    return true;
  }

  setMaxBet() {
    // The new limit is already in `start`. Selecting the present bet again is what brings the game
    // the new list of steps.
    this.selectBet(this.bet);
  }

  startSpin() {
    const { UIUpdate, SpinButtonMode } = this.stand;
    if (UIUpdate?.SpinEnabled) {
      this.act("Spin");
      // In other modes the button doesn't begin a round, so there is nothing to measure.
      if (SpinButtonMode === "Start") this.measureRound();
    } else this.act("TriggerActionOfBlockingDialog");
  }

  startAutoplay(isFast: boolean) {
    if (isFast) this.enableTurboSpin();
    this.act("AutoSpinStart");
  }

  stopAutoplay() {
    // Must not be left on, as `startAutoplay` may have switched it on.
    if (this.isTurboSpin) this.disableTurboSpin();
    this.act("StopAutomaticSpinMechanisms");
  }

  enableTurboSpin() {
    if (!this.isTurboSpin) this.act("TurboSpinOn");
    this.isTurboSpin = true;
  }

  disableTurboSpin() {
    this.act("TurboSpinOff");
    this.isTurboSpin = false;
  }

  toggleSound(isOn: boolean) {
    // The volume goes out once, before the sound is resumed.
    if (isOn && this.needsVolume) this.act("SetSoundVolume", { Volume: 1 });
    this.needsVolume = false;
    this.setPaused("Sound", !isOn);
  }

  private setPaused(part: "Sound" | "Rendering", isPaused: boolean) {
    if (isPaused) this.act("PauseGame", { type: `Pause${part}` });
    else this.act("ResumeGame", { type: `Resume${part}` });
  }

  /**
   * These fields are set only after `super()` has returned, so the constructor of `AdapterSession`
   * can't call them.
   */
  protected sendStop = () => this.act("Exit");
  protected sendReconnect = () => this.act("Reconnect");
  protected sendRendering = (isPaused: boolean) => this.setPaused("Rendering", isPaused);
  togglePaytable = () => this.act("Info");
}
