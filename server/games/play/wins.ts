/** Shows what the reels have brought: the winning symbols, their lines, and the sum as it grows. */
import { LINES, type Win } from "../slot-machine.ts";
import { rainCoins } from "./coins.ts";
import { element, lineAcross } from "./elements.ts";
import { credits } from "./package.ts";
import type { Reels } from "./reels.ts";
import { playSound } from "./sounds.ts";
import { follow, pass } from "./time.ts";

/** In bets: from here on it is a good win, and a great one. */
const GOOD = 3;
const GREAT = 15;

export class Wins {
  private readonly amount = element("output", "amount");
  private readonly lines = element("div", "lines");
  readonly element = element("div", "wins-shown", this.lines, this.amount);
  /** Each showing ends when the next one begins. */
  private showing = 0;
  isCounting = false;

  constructor(private readonly reels: Reels) {}

  /** Settles when the sum has been counted. The lines then go on, one after the other, until `clear`. */
  async show(wins: readonly Win[], win: number, bet: number) {
    this.clear();
    const rank = win >= GREAT * bet ? "great" : win >= GOOD * bet ? "good" : "small";
    playSound(`win-${rank}`);
    this.point(wins);
    if (rank !== "small") rainCoins(rank === "great" ? 60 : 16);
    this.isCounting = true;
    await follow({ small: 500, good: 1100, great: 2800 }[rank], (part) => {
      this.amount.textContent = credits(part * win);
    });
    this.isCounting = false;
    if (wins.length > 1) this.goRound(wins);
  }

  private async goRound(wins: readonly Win[]) {
    const { showing } = this;
    await pass(600);
    for (let place = 0; showing === this.showing; place++) {
      this.point(wins.slice(place % wins.length).slice(0, 1));
      await pass(1300);
    }
  }

  private point(wins: readonly Win[]) {
    this.unpoint();
    this.reels.element.classList.add("dimmed");
    for (const win of wins) {
      for (const picture of this.showLine(win)) picture?.classList.add("wins");
    }
  }

  private showLine({ line, symbol, count }: Win) {
    const rows = line === undefined ? undefined : LINES[line];
    if (!rows) return this.reels.picturesOf(symbol);
    this.lines.append(lineAcross(rows));
    return rows.slice(0, count).map((row, reel) => this.reels.pictureAt(reel, row));
  }

  private unpoint() {
    this.lines.replaceChildren();
    this.reels.element.classList.remove("dimmed");
    for (const picture of this.reels.element.querySelectorAll(".wins")) picture.classList.remove("wins");
  }

  clear() {
    this.showing += 1;
    this.amount.textContent = "";
    this.unpoint();
  }
}
