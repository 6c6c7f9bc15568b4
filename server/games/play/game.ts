/** One visit to the machine: spin after spin, with what a good one brings, until the app ends it. */
import type { FreeGames } from "../slot-machine.ts";
import type { Answer, SlotStand, SpinResult } from "../slot-records.ts";
import { Banner } from "./banner.ts";
import { Bets } from "./bets.ts";
import { CoinToss } from "./coin-toss.ts";
import { events } from "./events.ts";
import { about, say, visit } from "./package.ts";
import { Reels } from "./reels.ts";
import { Refusal, server } from "./server.ts";
import { playSound, wantMusic } from "./sounds.ts";
import { calmDown, wait } from "./time.ts";
import { Wins } from "./wins.ts";
import { type Wish, Wishes } from "./wishes.ts";

/**
 * Runs the machine as one endless loop: wait for a wish to spin, play the round, settle the win,
 * wait again. A round spins on the server and the reels together, then leads either into free
 * games or through the gamble to the payout. Progress is told only through events, so consoles and
 * app languages follow without being called. Bet changes are queued and take effect between
 * rounds, and everything that talks to the server runs inside attempt, which deals with refusals.
 */
export class Game {
  readonly bets: Bets;
  readonly reels: Reels;
  readonly wins: Wins;
  readonly banner = new Banner();
  readonly coinToss = new CoinToss();
  /** The player may switch it off. */
  offersGamble = true;
  private readonly wishes = new Wishes();
  private isBetweenRounds = false;
  private changes: (() => void)[] = [];

  constructor(private readonly stand: Answer<SlotStand>) {
    const { bets, grid } = stand;
    this.bets = new Bets(bets.minBet, bets.maxBet, visit.bet);
    this.reels = new Reels(grid);
    this.wins = new Wins(this.reels);
    // Looking again emits READY, which listeners take for the end of a round, so a reconnect
    // during a round is passed over.
    events.on("RECONNECT", () => {
      if (this.isBetweenRounds) this.attempt(() => this.lookAgain());
    });
  }

  async play() {
    const { balance, freeGames, win } = this.stand;
    events.emit("OPEN", { balance });
    // The last visit may have been broken off.
    await this.attempt(() => (freeGames ? this.playFreeGames(freeGames) : this.pay(win)));
    for (;;) {
      await this.betweenRounds();
      await this.attempt(() => this.playRound());
    }
  }

  /** The player, autoplay or the app wants something. */
  want(wish: Wish) {
    this.wishes.want(wish, wish !== "spin" || this.wins.isCounting);
  }

  get isAutoplay() {
    return this.wishes.isAutoplay;
  }

  setAutoplay(isOn: boolean) {
    // Without this check, an order that changes nothing would send the event again.
    if (isOn === this.isAutoplay) return;
    events.emit("AUTOPLAY", isOn);
    this.wishes.setAutoplay(isOn);
  }

  /** Bets stay as they are while the reels run. */
  changeBets(change: (bets: Bets) => void) {
    this.changes.push(() => change(this.bets));
    if (this.isBetweenRounds) this.applyChanges();
  }

  private applyChanges() {
    // splice empties the queue before the first change runs, so no change is applied twice.
    for (const change of this.changes.splice(0)) change();
  }

  private async betweenRounds() {
    this.isBetweenRounds = true;
    // Must come before the wait, so that the next spin already uses the new bet.
    this.applyChanges();
    if (this.isAutoplay) await wait(350);
    await this.wishes.ask("spin");
    // From here on the bet is fixed: the spin, the display of wins and the threshold for gambling
    // all read the same value.
    this.isBetweenRounds = false;
  }

  private async playRound() {
    this.wishes.forget();
    this.wins.clear();
    events.emit("SPIN");
    const { win, wins, freeGames } = await this.spin();
    if (win) {
      events.emit("WIN", win);
      await this.wins.show(wins, win, this.bets.bet);
    }
    // Free games collect their own total at the end, the win of the triggering spin is not offered
    // for gambling, and pay is not called for this round.
    if (freeGames) await this.playFreeGames(freeGames);
    else await this.pay(await this.offerGamble(win));
  }

  /** The reels turn while the server draws. */
  private async spin(): Promise<SpinResult> {
    calmDown();
    playSound("spin");
    // Not awaited yet, so the request goes out while the reels are starting. Both the normal and
    // the failing path wait for it before they stop the reels.
    const start = this.reels.start();
    try {
      const answer = await server.spin(this.bets.bet);
      events.emit("BALANCE", answer.balance);
      await start;
      await this.reels.stop(answer.grid);
      calmDown();
      return answer;
    } catch (error) {
      await start;
      // The reels are brought to rest before the error travels on to attempt, which would
      // otherwise report READY over turning reels.
      await this.reels.stopAgain();
      throw error;
    }
  }

  private async pay(win: number) {
    // With nothing won there is nothing to collect, and the balance stays undefined; the one sent
    // after the spin still holds.
    const balance = win ? (await server.collect()).balance : undefined;
    if (win) playSound("pay");
    events.emit("READY", { balance, win });
  }

  /** The player may have become richer, poorer or better meanwhile. */
  private async lookAgain() {
    const { balance, bets } = await server.look();
    this.bets.limit(bets);
    events.emit("READY", { balance, win: 0 });
    return balance;
  }

  private async playFreeGames(start: FreeGames) {
    let freeGames = start;
    this.wins.clear();
    events.emit("FREE_GAMES_WON", freeGames);
    playSound("free-games");
    // Counts what is left, for a feature that was broken off: 10 won and 4 played announces 6.
    const title = say("freeGamesWon", { number: freeGames.won - freeGames.played });
    this.banner.show(title, say(about.feature), say("start"));
    this.wishes.forget();
    calmDown();
    // The games begin in either case: after two seconds in autoplay, otherwise at a touch or after
    // six seconds.
    await (this.isAutoplay ? wait(2000) : this.wishes.askFor(6000, "spin"));
    this.banner.hide();
    this.setFestive(true);

    // Each game returns the new state, so further games won on the way raise the limit and
    // lengthen the loop.
    while (freeGames.played < freeGames.won) {
      this.banner.setFactor(freeGames.factor);
      events.emit("FREE_GAME_READY", freeGames);
      await wait(400);
      this.wins.clear();
      events.emit("FREE_GAME_SPIN", freeGames);
      freeGames = await this.playFreeGame(freeGames);
    }

    this.setFestive(false);
    this.wins.clear();
    const { totalWin } = freeGames;
    await this.banner.celebrate(totalWin);
    const { balance } = await server.collect();
    this.banner.hide();
    // A touch that was meant for a free game must not cost a bet.
    this.wishes.forget();
    events.emit("FREE_GAMES_OVER", { balance, win: totalWin });
  }

  private setFestive(isFestive: boolean) {
    document.documentElement.classList.toggle("festive", isFestive);
    wantMusic(isFestive);
  }

  private async playFreeGame(before: FreeGames) {
    const { wins, win, freeGames = before } = await this.spin();
    if (about.feature === "wildReels") await this.reels.spreadWilds();
    events.emit("FREE_GAME_PLAYED", freeGames);
    if (win) await this.wins.show(wins, win, this.bets.bet);
    // Going from 10 to 15 games announces +5; the loop in playFreeGames picks up the new number by
    // itself.
    if (freeGames.won > before.won) {
      playSound("free-games");
      events.emit("FREE_GAMES_WON", freeGames);
      this.banner.show(say("freeGamesWon", { number: `+${freeGames.won - before.won}` }));
      await wait(1600);
      this.banner.hide();
    }
    return freeGames;
  }

  /** Settles with what is left of the win. */
  private async offerGamble(win: number) {
    // A win below the bet is paid at once: with a bet of 100, a win of 80 is never offered. This
    // also covers a win of 0.
    if (this.isAutoplay || !this.offersGamble || win < this.bets.bet) return win;
    events.emit("GAMBLE_OFFER", win);
    let stake = win;
    let isLastStep = false;
    while (stake) {
      const wish = await this.decision(isLastStep ? ["spin", "collect"] : ["spin", "collect", "gamble"]);
      if (wish !== "gamble") {
        // With a coin on the table the space bar, too, only collects, as the large button says.
        if (wish === "spin" && !this.coinToss.isShown) this.wishes.want(wish, true);
        // What the app celebrates next stands before quiet reels.
        this.wins.clear();
        break;
      }
      events.emit("GAMBLE_START", stake);
      this.wins.clear();
      this.coinToss.show(stake);
      // The server decides. Its answer replaces the stake, and 0 ends the loop once the loss has
      // been shown.
      ({ win: stake, isLastStep } = await server.gamble());
      await this.coinToss.toss(stake);
      if (stake) {
        events.emit("GAMBLE_WON", { win: stake, isLastStep });
        await wait(500);
      } else {
        events.emit("GAMBLE_LOST");
        this.wishes.forget();
        // Gives the player time to see the loss, and any of the three wishes cuts it short. Older
        // wishes are forgotten first, so that they cannot do so.
        await this.wishes.askFor(1300, "spin", "collect", "gamble");
      }
    }
    this.coinToss.hide();
    return stake;
  }

  /** The app's console waits for one. With its own the game pays before long. */
  private async decision(wishes: Wish[]) {
    if (about.uiType !== "classic" || this.coinToss.isShown) return this.wishes.ask(...wishes);
    return (await this.wishes.askFor(2500, ...wishes)) ?? "collect";
  }

  /** What the server refuses ends the round, and autoplay with it. */
  private async attempt(play: () => Promise<unknown>) {
    try {
      await play();
    } catch (error) {
      // Anything but a refusal is passed on and ends play.
      if (!(error instanceof Refusal)) throw error;
      this.setAutoplay(false);
      if (error.status === 404) return events.emit("DISMISSED");
      // The look can be refused as well, so it runs in an attempt of its own. REFUSED follows only
      // if the fresh balance is too small, for example 60 credits against a bet of 100.
      await this.attempt(async () => {
        if (this.bets.bet > (await this.lookAgain())) events.emit("REFUSED");
      });
    }
  }
}
