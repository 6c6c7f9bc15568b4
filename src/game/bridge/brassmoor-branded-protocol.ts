/** Games that leave the console to the app: they report what it is to show, and are told what the player does with it. */
import { BrassmoorAdapter } from "./brassmoor-adapter.ts";
import type { BrandedConfig, BrandedEvent, BrandedState, ViewData } from "./brassmoor-branded-messages.ts";
import { parseBrandedMessage } from "./brassmoor-branded-shapes.ts";
import { VibrationDuration } from "./game-wrapper-records.ts";

/** Kept from game to game. */
let lastWinFieldValue: number | undefined;

/**
 * Each message passes through handle to one reader for its kind. The readers emit events for the
 * app and call the inherited bet and round methods, while commands leave as JSON through act and
 * touchConsole. The fields below remember what was last reported or asked for, so that repeats
 * stay silent and autoplay can be judged.
 */
export class BrassmoorBrandedProtocol extends BrassmoorAdapter {
  /**
   * The list last emitted, held to tell a changed list from a repeated one.
   */
  private baseBets: number[] = [];
  private betMultiplier?: number;
  /** Autoplay that the player hasn't asked for is stopped. */
  private shouldAutoPlay = false;
  /**
   * Set by startAutoplay and cleared by stopAutoplay. While it is set, each Spinning state is
   * answered with another touch of the spin button.
   */
  private isFastSpin = false;

  protected handle(data: unknown) {
    const { viewdata, event, state, error, config } = parseBrandedMessage(data);
    // One part is read per message, in this order: if view data and a state came together, the
    // state would be skipped.
    if (viewdata) this.readViewData(viewdata);
    else if (event) this.readEvent(event);
    else if (state) this.readState(state);
    else if (error) {
      // An error with another name has no effect here, but still counts as handled.
      if (error.name === "resourceLoadingFailed") this.disconnect("ERROR_RESOURCE");
    } else if (config) this.readConfig(config);
    else return false;
    return true;
  }

  private readViewData(data: ViewData) {
    const { VDT_WIN: win, VDT_RULES: rules } = data;
    if (data.VDT_TOTALBET !== undefined) this.updateBet(data.VDT_TOTALBET);
    this.updateBaseBets(data);
    if (data.VDT_FSTFW) this.emit("UI_FREE_GAMES_TOTAL_WIN", data.VDT_FSTFW);
    // The target may be a text or a list, and includes works on both: a text need only contain
    // this name, a list must have it as an entry.
    if (win && data.TARGETED_UPDATE_FOR?.includes("credit_win#button")) this.emit("UI_WIN", win);
    // View data may be partial. Without rules it says nothing of free spins or a gamble, so
    // UI_STATE isn't sent.
    if (!rules) return;

    this.emit("UI_STATE", {
      freeSpinsPlayed: data.VDT_FSPLAYED,
      freeSpinsWon: data.VDT_FSWON,
      start: rules.VDR_VR_START?.active,
    });
    if (rules.VDR_VR_GAMBLE?.active) this.emit("GAMBLE_ACTIVE");
    if (win && rules.VDR_GUISTATE_CONSOLE_ID === "GambleShowWin") this.emit("UI_WIN", win);
  }

  private updateBaseBets({ VDT_BASE_BETS: bets, VDT_BET_MULTIPLIER: multiplier }: ViewData) {
    // Order doesn't count: after [10, 20, 50], the list [50, 20, 10] emits nothing, while [10, 20,
    // 100] does, because 100 is new.
    if (bets && (bets.length !== this.baseBets.length || bets.some((bet) => !this.baseBets.includes(bet)))) {
      this.baseBets = bets;
      this.emit("BASE_BETS", bets);
    }
    // A missing or zero multiplier keeps the previous one.
    if (multiplier && multiplier !== this.betMultiplier) {
      this.betMultiplier = multiplier;
      this.emit("BET_MULTIPLIER", multiplier);
    }
  }

  private readEvent(event: BrandedEvent) {
    switch (event.name) {
      case "loadingProgress":
        this.emit("LOADING_PROGRESS", event.value);
        break;
      case "infopagesOpen":
        // The Init state leads to initialize as well. Whichever comes first does the work, and the
        // guard there stops the other.
        if (event.value) this.initialize();
        break;
      case "coreAreaCreated":
      case "coreAreaChanged":
        this.emit("CORE_ARE_CREATED", event);
        break;
      case "winFieldChanged":
        // The value may come as a number, as text or not at all. "250" becomes 250, and a missing
        // value becomes 0, which also resets the memory of the last win.
        this.updateWinField(Number(event.value ?? 0));
        break;
      case "sessionSummary":
        this.reportRoundDuration();
        break;
      case "betChange":
        // The event brings the parts and not the total: a base bet of 20 with a multiplier of 5 is
        // a bet of 100.
        this.updateBet(event.baseBet * event.betMultiplier);
        // Bets from view data and states are only followed; in this class it is this event that
        // also stores the last bet.
        this.storeLastBet();
        break;
      case "overrideMaxbet":
        // Replaces the limit that readConfig has worked out.
        this.ingameMaxBet = event.value;
        break;
      case "gambleSteps":
        if (event.maxGambleWinReason) this.emit("MAX_GAMBLE_WON");
        break;
      case "gambleLoss":
        this.emit("GAMBLE_LOST");
        break;
      case "paytable":
        this.emit(event.value === "movein" ? "PAYTABLE_SHOW" : "PAYTABLE_HIDE");
        break;
      case "waitingForServer":
        this.emit("WAITING_FOR_SERVER", event.value === "shown");
        break;
      case "disconnect":
        this.disconnect("DISCONNECTED");
        break;
      case "kickedByServer":
        if (event.kickReason === 1) this.emit("INACTIVITY");
        break;
      case "gameClosing":
        this.closeByGame();
        break;
    }
  }

  protected override initialize() {
    if (this.isInitialized) return;
    // Sent once, because the guard above returns on later calls.
    this.setMinBet(this.start.desiredMinBet);
    super.initialize();
  }

  /** The device shakes with each new win. */
  private updateWinField(value: number) {
    this.measureRound();
    // The values 500, 500, 0, 500 shake the device twice: the repeat is skipped, but the 0 in
    // between makes the last 500 new again.
    if (value && value !== lastWinFieldValue) this.emit("VIBRATE", VibrationDuration.MEDIUM);
    lastWinFieldValue = value;
  }

  private readState(state: BrandedState) {
    const { name, balance, totalBet, autoplay, win = 0 } = state;
    if (balance !== undefined) this.emit("CREDITS_UPDATE", balance);
    if (totalBet !== undefined) this.updateBet(totalBet);
    // The bet of the same message has to be taken over first, since a Spinning state emits SPIN
    // with this.bet.
    this.followRound(state);
    if (autoplay !== undefined) this.followAutoplay(autoplay);
    if (name === "BeforeGamble") {
      this.emit("UI_WIN", win);
      this.emit("GAMBLE_ACTIVE", win);
    }
    if (name === "FreeGamesMore") this.enterBonusGame();
  }

  private followRound({ name, win = 0, gamble, hasSpecialWinVisualization }: BrandedState) {
    switch (name) {
      case "Init":
        this.initialize();
        break;
      case "FreeGamesEnd":
      case "BeforeSpin":
        // Both states make the game ready for a spin, but the bonus game has to be left before
        // that.
        if (name === "FreeGamesEnd") this.leaveBonusGame();
        this.readyForSpin(gamble);
        if (win > 0) this.emit("WIN", win);
        break;
      case "FreeGamesBeforeSpin":
        // Enters the bonus game if no earlier state has done so. The check keeps the following
        // free spins from entering it again.
        if (!this.isInBonusGame) this.enterBonusGame();
        this.emit("GAME_BEFORE_SPIN", { gamble });
        if (win > 0) this.emit("WIN", win);
        break;
      case "Spinning":
        this.emit("SPIN", { totalBet: this.bet });
        this.emit("VIBRATE", VibrationDuration.SHORT);
        // A second touch of the spin button stops the reels.
        if (this.isFastSpin) this.startSpin();
        break;
      case "FreeGamesSpinning":
        // A free spin costs nothing, whatever bet is set.
        this.emit("SPIN", { totalBet: 0 });
        break;
      case "FreeGamesStart":
      case "SpecialWinVisualization":
        this.enterBonusGame();
        break;
      case "CollectWin":
        // Outside a bonus game this state has no effect; inside one, its win is reported as the
        // total of the free games.
        if (!this.isInBonusGame) break;
        this.emit("UI_FREE_GAMES_TOTAL_WIN", win);
        this.leaveBonusGame();
        break;
      case "WinAnimations":
        if (!hasSpecialWinVisualization) this.showWin(win);
        break;
      case "Gamble":
        this.emit("GAMBLE_ACTIVE", win);
        break;
    }
  }

  private followAutoplay(isOn: boolean) {
    this.emit("AUTO_PLAY", isOn);
    // The app hears that autoplay is on before the game is told to stop it. Other UI types than
    // branded are left to play on.
    if (isOn && !this.shouldAutoPlay && this.start.uiType === "branded") this.act("autoplayOff");
  }

  private readConfig({ totalBet, baseBet, maxBet, supportsGamble }: BrandedConfig) {
    // The limit is scaled from base bet to total bet: with a base bet of 20, a total of 100 and a
    // maxBet of 200, it is 200 * 5 = 1000.
    this.ingameMaxBet = maxBet * (totalBet / baseBet);
    this.bet = totalBet;
    this.setBet(this.start.desiredBet, !this.start.shouldNotSetInitialBetSilently);
    // Carries the total the game reported, not the desired bet that was just asked for.
    this.emit("CONFIG", { supportsGamble, bet: totalBet });
  }

  /**
   * JSON.stringify leaves out undefined values, so a bet that isn't silent is sent with its name
   * and value and no mode.
   */
  private act(name: string, values?: { value?: number; mode?: "SILENT" }) {
    this.post(JSON.stringify({ action: { name, ...values } }));
  }

  /** As if the player touched the game's own console. */
  private touchConsole(name: string) {
    this.post(JSON.stringify({ console_action: { name } }));
  }

  /**
   * These arrow functions are fields, set only after the base constructor has run, so it can't
   * call them. They keep their `this` when passed on as callbacks.
   */
  protected sendStop = () => this.act("doStop");
  protected sendReconnect = () => this.act("reconnect");
  protected sendBet = (value: number, silent: boolean) =>
    this.act("bet", { value, mode: silent ? "SILENT" : undefined });
  protected sendRendering = (isPaused: boolean) => this.act(isPaused ? "pauseRendering" : "resumeRendering");
  setMaxBet = (value: number) => this.act("overrideMaxbet", { value });
  setMinBet = (value: number) => this.act("overrideMinbet", { value });
  startSpin = () => this.touchConsole("spin");
  collect = () => this.act("collect");
  gamble = () => this.touchConsole("gamble");
  changeGambleSetting = (isOn: boolean) => this.act(isOn ? "gambleOn" : "gambleOff");
  togglePaytable = () => this.act("paytable");
  paytableBack = () => this.touchConsole("paytable_back");
  paytableNext = () => this.touchConsole("paytable_next");
  /**
   * The one command here that is plain text instead of JSON.
   */
  openRulesPage = () => this.post("!RULESPAGE_OPEN:");

  startAutoplay(isFast: boolean) {
    // Has to be set before the game reports autoplay as on, or followAutoplay would take it for
    // unasked and switch it off.
    this.shouldAutoPlay = true;
    this.isFastSpin = isFast;
    this.act("autoplayOn");
  }

  stopAutoplay() {
    this.act("autoplayOff");
    // The app is told at once, without waiting for the game to report it.
    this.emit("AUTO_PLAY", false);
    this.shouldAutoPlay = false;
    this.isFastSpin = false;
  }

  toggleSound(isOn: boolean) {
    this.act(isOn ? "soundOn" : "soundOff");
    this.act(isOn ? "musicOn" : "musicOff");
  }
}
