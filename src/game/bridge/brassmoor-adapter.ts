/** The bets, wins and pauses of this supplier's games, whichever of its two languages they speak. */
import { AdapterSession } from "./adapter-session.ts";
import type { GameWrapperStart } from "./game-wrapper-records.ts";
import { setUncollectedCredits } from "./uncollected-credits.ts";

export abstract class BrassmoorAdapter extends AdapterSession {
  /** The highest total bet that the game itself allows; 0 until it tells. */
  protected ingameMaxBet = 0;

  constructor(start: GameWrapperStart) {
    super("brassmoor", start);
  }

  protected abstract sendBet(totalBet: number, silent: boolean): void;

  /** The bet that the player chooses is there again in the next game. */
  setBet(totalBet: number, silent: boolean) {
    if (!this.isAllowed(totalBet)) return;
    this.sendBet(totalBet, silent);
    this.storeLastBet(totalBet);
  }

  protected imposeBet(totalBet: number) {
    if (this.isAllowed(totalBet)) this.sendBet(totalBet, true);
  }

  /** The game reports its bet. One that is too high for the player is taken back. */
  protected updateBet(bet: number) {
    if (!this.followBet(bet)) return;
    if (bet <= this.start.desiredMaxBet || this.start.isMaxBetWarningDisabled) return;
    this.setMaxBet(this.start.desiredMaxBet);
    this.imposeBet(this.start.desiredMaxBet);
    this.reportUnlimitedMaxBet(bet);
  }

  protected readyForSpin(gamble?: boolean) {
    this.beginRound();
    if (this.start.desiredMaxBet !== this.ingameMaxBet) this.setMaxBet(this.start.desiredMaxBet);
    this.emit("GAME_BEFORE_SPIN", { gamble });
  }

  protected showWin(win: number) {
    setUncollectedCredits(true);
    this.checkBigWin(win);
  }
}
