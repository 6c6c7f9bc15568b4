/** Games that come from the supplier's own server and draw their own console. They count bets per line. */
import { AdapterSession } from "./adapter-session.ts";
import { GameWrapperError } from "./game-wrapper-errors.ts";
import { type GameWrapperStart, VibrationDuration } from "./game-wrapper-records.ts";
import {
  isTessalineEvent,
  isTessalineNotice,
  type TessalineEvent,
  type TessalineEvents,
  type TessalineNotice,
} from "./tessaline-messages.ts";

/**
 * It is used when savedLogItemCountSetting is missing or 0, and applies to each of the two logs
 * separately.
 */
const DEFAULT_LOG_ITEM_COUNT = 30;

/** The app has its own buttons for these. */
const HIDE_COMMANDS = ["hidePaytableButton", "hideMenuButton", "hideSoundButton", "hidePaytableControls"];

/**
 * Messages from the game enter through handle, and commands leave through send. In between, total
 * bets of the app are turned into bets per line with the values that betInfo and betMultiplier
 * have brought. Until both have arrived, no bet or limit is sent.
 */
export class TessalineAdapter extends AdapterSession {
  /**
   * It stays empty until betInfo arrives. With an empty list both conversions give 0, which their
   * callers take as "send nothing".
   */
  private betsPerLine: number[] = [];
  /**
   * The current one, used for the highest bet. The lowest bet goes by lowestBetMultiplier instead.
   */
  private betMultiplier?: number;
  private lowestBetMultiplier?: number;
  private isSoundEnabled: boolean;
  /** What was said last, oldest first: an error report tells it. */
  private readonly commandLog: unknown[] = [];
  /**
   * It also holds messages that handle doesn't recognise.
   */
  private readonly messageLog: unknown[] = [];
  /** In milliseconds. */
  private balanceRequestedAt?: number;

  constructor(start: GameWrapperStart) {
    super("tessaline_play", start);
    // Kept until initialize sends it, as the game gets no sound command before that.
    this.isSoundEnabled = start.isSoundEnabled;
  }

  protected handle(data: unknown) {
    // Logging comes before the checks, so that an error report made while this message is read
    // already contains it.
    this.log(this.messageLog, data);
    if (isTessalineEvent(data)) this.readEvent(data);
    else if (isTessalineNotice(data)) this.readNotice(data);
    else return false;
    return true;
  }

  private readEvent(message: TessalineEvent) {
    switch (message.event) {
      case "loadingProgress":
        this.emit("LOADING_PROGRESS", message.params.percentage);
        break;
      case "betInfo":
        this.betsPerLine = message.params.betsPerLine;
        this.emit("BASE_BETS", this.betsPerLine);
        break;
      case "betMultiplier":
        this.updateBetMultiplier(message.params.betMultiplier);
        break;
      case "betChanged":
        this.updateBet(message.params.bet);
        break;
      case "autoplayStarted":
      case "autoplayEnded":
        this.emit("AUTO_PLAY", message.event === "autoplayStarted");
        break;
      case "visualBalanceUpdate":
        this.followBalance(message.params.newAmount);
        // A win that is missing or 0 gives no vibration.
        if (message.params.win) this.emit("VIBRATE", VibrationDuration.MEDIUM);
        break;
      case "updateBalance":
        this.updateBalance(message);
        break;
      case "systemMessageShown":
        // The logs are spread into two arguments: first the commands sent, then the messages
        // received. This very message is the last of the second.
        this.emit("ERROR", new GameWrapperError(message.params.type, this.supplier, ...this.logs()));
        break;
      case "sessionClosed":
        this.closeByGame();
    }
  }

  private readNotice(message: TessalineNotice) {
    switch (message.name) {
      case "gameLoadingEnded":
        this.initialize();
        break;
      case "spinStarted":
        this.measureRound();
        this.emit("VIBRATE", VibrationDuration.SHORT);
        break;
      case "gameRoundStarted":
        // The session learns the bet before SPIN goes out, so its listeners run after the bet is
        // up to date.
        this.followBet(message.betAmount);
        this.emit("SPIN", { totalBet: message.betAmount });
        break;
      case "resultShown":
        this.followBalance(message.amount);
        this.checkBigWin(message.winAmount, message.betAmount);
        break;
      case "gameRoundEnded":
        this.followBalance(message.amount);
        this.emit("GAME_BEFORE_SPIN", { gamble: false });
        break;
      case "bonusGameStarted":
        this.enterBonusGame();
        this.trackSlotAction("bonus_game_started");
        break;
      case "bonusGameEnded":
        this.leaveBonusGame();
        this.trackSlotAction("bonus_game_ended");
        break;
      case "freeSpinStarted":
        this.trackSlotAction("free_spin_started");
        break;
      case "freeSpinEnded":
        this.trackSlotAction("free_spin_ended");
        break;
      case "openCashier":
        this.emit("NO_CREDITS");
        break;
      case "gameQuit":
        this.closeByGame();
    }
  }

  protected override initialize() {
    // A repeated gameLoadingEnded must not send the limits, the sound and the hide commands again.
    if (this.isInitialized) return;
    // If the multiplier came while the game was loading, updateBetMultiplier held the limits back.
    // They are sent here.
    this.sendLimits();
    this.toggleSound(this.isSoundEnabled);
    super.initialize();
    this.emit("GAME_BEFORE_SPIN", { gamble: false });
    for (const name of HIDE_COMMANDS) this.send({ name });
  }

  private sendLimits() {
    this.setMaxBet(this.start.desiredMaxBet);
    this.setMinBet(this.start.desiredMinBet);
  }

  /** With more lines, each may take less. */
  private updateBetMultiplier(betMultiplier: number) {
    // This has to be compared before the next line overwrites the old value. The first multiplier
    // counts as a change.
    const hasChanged = betMultiplier !== this.betMultiplier;
    this.betMultiplier = betMultiplier;
    // The first multiplier is its own minimum. If 20, 10 and 25 arrive in turn, this becomes 20,
    // then 10, and stays 10.
    this.lowestBetMultiplier = Math.min(betMultiplier, this.lowestBetMultiplier ?? betMultiplier);
    this.emit("BET_MULTIPLIER", betMultiplier);
    // The limits per line depend on the multiplier, so a new one makes those sent before out of
    // date. Before initialization nothing is sent, because initialize does it.
    if (hasChanged && this.isInitialized) this.sendLimits();
  }

  /** A bet that is too high for the player doesn't count: the game is told its limit again. */
  private updateBet(bet: number) {
    // A bet equal to the limit is still accepted.
    if (bet <= this.start.desiredMaxBet) {
      this.followBet(bet);
      return;
    }
    this.setMaxBet(this.start.desiredMaxBet);
    // The logs are copied after setMaxBet, so a limit that was just sent is among the commands
    // reported.
    this.reportUnlimitedMaxBet(bet, ...this.logs());
  }

  private updateBalance({ name, params }: TessalineEvents["updateBalance"]) {
    // Only this variant of the event ends the measuring of a round, and it does so even when it
    // brings no amount.
    if (name === "post_updateBalance") this.reportRoundDuration();
    const amount = params?.total?.amount;
    // An amount of 0 is a real balance and goes on. Only a missing one stops here.
    if (amount === undefined) return;
    if (this.balanceRequestedAt !== undefined) {
      this.trackSlotAction("refresh_balance", Date.now() - this.balanceRequestedAt);
      // Clearing it lets a request be measured once. Later balance events that nobody asked for
      // aren't tracked as an answer.
      this.balanceRequestedAt = undefined;
    }
    // This event counts in hundredths, so 12345 becomes 123.45. The amounts of the other messages
    // are passed on undivided.
    this.followBalance(amount / 100);
  }

  private log(log: unknown[], item: unknown) {
    log.push(item);
    // A setting of 0 falls back to the default too, so it can't switch the log off.
    const count = this.start.savedLogItemCountSetting || DEFAULT_LOG_ITEM_COUNT;
    // One item is added per call, so removing one is enough to keep the length at the count.
    if (log.length > count) log.shift();
  }

  /** As they are now. */
  private logs = () => [[...this.commandLog], [...this.messageLog]] as const;

  private send(command: string | object) {
    // The command is logged as it was given, before it is posted.
    this.log(this.commandLog, command);
    this.post(command);
  }

  /** The highest bet of a line with which all lines together stay within the total bet. */
  private toBetPerLine(totalBet: number) {
    // An unknown multiplier counts as infinite, so no bet fits and the result is 0. With bets of
    // 1, 5 and 10, a multiplier of 20 and a total of 120, the products are 20, 100 and 200, so the
    // result is 5.
    const { betMultiplier = Number.POSITIVE_INFINITY } = this;
    // The leading 0 is the result when nothing fits. Without it, Math.max of an empty list would
    // give minus infinity.
    return Math.max(0, ...this.betsPerLine.filter((bet) => bet * betMultiplier <= totalBet));
  }

  /** The lowest one that reaches the total bet, however few lines the player chooses. */
  private toMinBetPerLine(totalBet: number) {
    // An unknown multiplier makes each product 0, so no positive total is reached. With bets of 1,
    // 5 and 10, a multiplier of 10 and a total of 40, the products are 10, 50 and 100, so the
    // result is 5.
    const { lowestBetMultiplier = 0 } = this;
    const bets = this.betsPerLine.filter((bet) => bet * lowestBetMultiplier >= totalBet);
    // Math.min of an empty list would give infinity, hence the check. 0 means that there is no
    // limit to send.
    return bets.length ? Math.min(...bets) : 0;
  }

  setBet(totalBet: number) {
    // The result is false for a total that isn't allowed, and 0 when no bet per line fits. Either
    // way nothing is sent, followed or stored.
    const betPerLine = this.isAllowed(totalBet) && this.toBetPerLine(totalBet);
    if (!betPerLine) return;
    this.send({ name: "setBet", params: { betPerLine } });
    this.followBet(totalBet);
    this.storeLastBet(totalBet);
  }

  setMaxBet(totalBet: number) {
    const maxBetPerLine = this.toBetPerLine(totalBet);
    // A 0 isn't sent: it means that no bet fits or that the bets aren't known yet.
    if (maxBetPerLine) this.send({ name: "setMaxBet", params: { maxBetPerLine } });
  }

  setMinBet(totalBet: number) {
    const minBetPerLine = this.toMinBetPerLine(totalBet);
    if (minBetPerLine) this.send({ name: "setMinBet", params: { minBetPerLine } });
  }

  refreshBalance() {
    // The request goes out in two forms, as plain text and as a record.
    this.send("updateBalance");
    this.send({ type: "RefreshBalance" });
    // updateBalance measures from here to the first answer with an amount. Another request before
    // that starts the time anew.
    this.balanceRequestedAt = Date.now();
  }

  toggleSound(isOn: boolean) {
    // It is kept as well as sent, so that initialize uses the latest choice and not the one from
    // the start.
    this.isSoundEnabled = isOn;
    this.send({ event: "setVolume", params: { muted: !isOn } });
  }

  protected sendStop = () => this.send({ name: "closeSession" });
  /** It finds its server again by itself. */
  protected sendReconnect = () => undefined;
  /** It can't be told to draw nothing. */
  protected sendRendering = () => undefined;
  /**
   * This command is posted as JSON text, whereas togglePaytable and its neighbours post the record
   * itself.
   */
  stopAutoplay = () => this.send(JSON.stringify({ type: "Tilt" }));
  togglePaytable = () => this.send({ name: "togglePaytable" });
  toggleGameMenu = () => this.send({ name: "toggleMenu" });
  paytableBack = () => this.send({ name: "paytablePreviousPage" });
  paytableNext = () => this.send({ name: "paytableNextPage" });
}
