/** Games that draw their own console. They report `KEY:VALUE`, and are told what to do the same way. */
import { LocalStore } from "#core/storage/local-store.ts";
import { isNumber } from "#core/utils/shapes.ts";
import { BrassmoorAdapter } from "./brassmoor-adapter.ts";
import { GAME_LAST_BET } from "./last-bet.ts";

/**
 * The same report can mean different things, depending on the phase and on whether a bonus game
 * runs: a win is not shown during a gamble, and a spin in a bonus game costs 0.
 */
export class BrassmoorClassicProtocol extends BrassmoorAdapter {
  /** Where the game stands, as far as it changes what its reports mean. */
  private phase?: "LOADING" | "GAMBLE" | "INACTIVE";
  private hasRestoredLastBet = false;

  protected handle(data: unknown) {
    // The key ends at the first colon, and the value may hold more of them:
    // "BUTTONSTATE:COLLECT,GAMBLE:1" gives "COLLECT,GAMBLE:1". Data that is no text, or has no
    // colon, leaves the key empty, which no case matches.
    const [message = "", key = "", value = ""] =
      typeof data === "string" ? (/^([^:]+):(.*)/s.exec(data) ?? []) : [];
    // Takes the leading digits, so "40%" is 40. "soon" gives NaN, and readNumber is not asked.
    const number = Number.parseInt(value, 10);
    return this.readWord(key, value, message) || (isNumber(number) && this.readNumber(key, number));
  }

  private readWord(key: string, value: string, message: string) {
    switch (key) {
      case "GAME_MODE":
        this.enterMode(value);
        return true;
      case "AUTOPLAY":
        if (value === "TRUE" || value === "FALSE") this.emit("AUTO_PLAY", value === "TRUE");
        return true;
      case "BUTTONSTATE":
        // Collecting alone is no gamble: the message must also offer it with GAMBLE:1.
        if (value.includes("COLLECT") && message.includes("GAMBLE:1")) this.enterGamble();
        return true;
      case "BASEBET_CHANGE_REQUESTED":
        this.storeLastBet();
        return true;
      case "PAYTABLE":
        this.emit(value === "MOVEIN" ? "PAYTABLE_SHOW" : "PAYTABLE_HIDE");
        return true;
      case "WAITINGFORSERVER":
        this.emit("WAITING_FOR_SERVER", value === "TRUE");
        return true;
      case "KICK_REASON":
        // Only remembered here. INACTIVITY is emitted when the ERROR mode follows.
        if (value === "1") this.phase = "INACTIVE";
        return true;
      case "ERROR_DESCRIPTION":
        this.reportError(value);
        return true;
      default:
        return false;
    }
  }

  private readNumber(key: string, number: number) {
    switch (key) {
      case "LOADING_PROGRESS":
        this.emit("LOADING_PROGRESS", number);
        return true;
      case "BALANCE":
        this.emit("CREDITS_UPDATE", number);
        return true;
      case "BET":
        this.updateBet(number);
        return true;
      case "MAXBET_ON_MAXLINES":
        this.ingameMaxBet = number;
        return true;
      case "UNCOLLECTED_WIN":
        if (this.phase !== "GAMBLE") this.showWin(number);
        return true;
      case "PAID":
        this.emit("WIN", number);
        return true;
      default:
        return false;
    }
  }

  private enterMode(mode: string) {
    // The phase as it was before this mode. The ERROR case needs it after this.phase has been
    // cleared.
    const { phase } = this;
    // The first mode that is neither loading, connecting nor an error shows that loading is over,
    // whether it is READY or, say, SPINNING.
    if (phase === "LOADING" && !["LOADING", "CONNECTING", "ERROR"].includes(mode)) {
      this.phase = undefined;
      this.initialize();
    }
    switch (mode) {
      case "LOADING":
      case "CONNECTING":
        this.phase = "LOADING";
        break;
      case "READY":
        this.phase = undefined;
        // READY is also how a bonus game ends, so it is left before the game is made ready for the
        // next spin.
        this.leaveBonusGame();
        this.readyForSpin();
        this.restoreLastBet();
        break;
      case "SPINNING":
        this.phase = undefined;
        this.emit("SPIN", { totalBet: this.isInBonusGame ? 0 : this.bet });
        break;
      case "GAMBLE":
        this.enterGamble();
        break;
      case "BONUS_GAME":
        this.emit("GAME_BEFORE_SPIN");
        this.enterBonusGame();
        break;
      case "ERROR":
        this.phase = undefined;
        if (phase === "INACTIVE") this.emit("INACTIVITY");
        else this.emit(this.isInitialized ? "ERROR_UNKNOWN" : "ERROR_LOADING");
    }
  }

  private enterGamble() {
    // A gamble can be announced by the button state and by the mode. The phase lets the first one
    // through and silences the second.
    if (this.phase === "GAMBLE") return;
    this.phase = "GAMBLE";
    this.emit("GAMBLE_ACTIVE");
  }

  /** Once, when the game can take it. */
  private restoreLastBet() {
    if (this.hasRestoredLastBet) return;
    this.hasRestoredLastBet = true;
    const { defaultBet, desiredMaxBet } = this.start;
    // With nothing stored, the bet the game has reported is the starting point.
    const lastBet = LocalStore.getNumber(GAME_LAST_BET, this.bet);
    // With a default of 100 and a maximum of 1000, a last bet of 500 stays, 50 becomes 100, and
    // 2000 becomes 100 and not 1000.
    this.imposeBet(lastBet > desiredMaxBet ? defaultBet : Math.max(lastBet, defaultBet));
  }

  private reportError(description: string) {
    if (description === "DISCONNECTED") {
      // Opens the modal state in the game that sendReconnect closes again; the two belong
      // together. Descriptions that match neither branch have no effect.
      this.lockUserInterface();
      this.disconnect("DISCONNECTED");
    } else if (/^resource/i.test(description)) {
      this.disconnect("ERROR_RESOURCE");
    }
  }

  protected sendStop = () => this.post("doStop");
  /**
   * Bets are sent as silent in any case; the message has no other form here.
   */
  protected sendBet = (totalBet: number) => this.post(`BET:${totalBet},SILENT`);
  setMaxBet = (totalBet: number) => this.post(`OVERRIDE_MAXBET:${totalBet}`);
  togglePaytable = () => this.post("PAYTABLE:");
  stopAutoplay = () => this.post("AUTOPLAYOFF:");
  lockUserInterface = () => this.post("MODAL_DIALOG:OPENED");

  protected sendReconnect() {
    this.post("BUTTON_CLICK:RECONNECT");
    this.post("MODAL_DIALOG:CLOSED");
  }

  toggleSound(isOn: boolean) {
    const value = isOn ? "TRUE" : "FALSE";
    this.post(`SOUND:${value}`);
    this.post(`MUSIC:${value}`);
  }

  /** These games know no message for it. */
  protected sendRendering(isPaused: boolean) {
    try {
      // The functions are called directly on the game's window, not posted. If the window, SLOT or
      // the function is missing, nothing is called.
      const game = this.getContentWindow()?.SLOT;
      if (isPaused) game?.pauseRendering?.();
      else game?.resumeRendering?.();
    } catch {
      // The game's page is from elsewhere, or the game is not ready for it.
    }
  }
}
