/** What each symbol pays at the bet in play, and the rules. */
import { LINES, PAYS, STARS_FOR_FREE_GAMES, STARS_PAY } from "../slot-machine.ts";
import type { Bets } from "./bets.ts";
import { button, element, icon, lineAcross, symbolPicture } from "./elements.ts";
import { events } from "./events.ts";
import { about, say, shortCredits } from "./package.ts";

/** Its picture, and what so many of it pay. */
const pay = (symbol: string, amounts: [count: string, credits: number][]) => {
  // Amounts come in credits and are shortened for show, so the caller has to work them out for the
  // bet first.
  const rows = amounts.map(([count, credits]) =>
    element("p", "", element("b", "", count), ` ${shortCredits(credits)}`),
  );
  return element("div", "pay", symbolPicture(symbol), element("div", "", ...rows));
};

const rule = (symbol: string, text: string) =>
  element("p", "rule", symbolPicture(symbol), element("span", "", text));

export class Paytable {
  private readonly pages = element("div", "pages");
  readonly element: HTMLElement;
  private page = 0;
  isOpen = false;

  constructor(private readonly bets: Bets) {
    this.element = element(
      "div",
      "paytable",
      this.pages,
      button("turn back", icon("back"), () => this.turn(-1)),
      button("turn next", icon("next"), () => this.turn(1)),
      button("close", icon("close"), () => this.toggle()),
    );
    // A spin may only close the table. Without the check, `toggle` would open it over the turning
    // reels.
    events.on("SPIN", () => {
      if (this.isOpen) this.toggle();
    });
  }

  /** `page` opens that one, or turns to it. */
  toggle(page?: number) {
    // An open table stays open only when another page is asked for: on page 0, `toggle(1)` turns
    // to the rules, and a second `toggle(1)` closes it. A call without a page closes it from
    // either page.
    this.isOpen = !this.isOpen || (page !== undefined && page !== this.page);
    this.page = page ?? 0;
    // Drawn anew at each opening, because the amounts depend on the bet of that moment.
    if (this.isOpen) this.pages.replaceChildren(this.drawPays(), this.drawRules());
    this.turn(0);
    this.element.classList.toggle("shown", this.isOpen);
    events.emit("PAYTABLE", this.isOpen);
  }

  turn(steps: number) {
    // With two pages, both directions lead to the other one. `Math.abs` keeps a step back from
    // page 0 in range: -1 becomes 1. A step of 0 only moves the strip to where `page` says, which
    // `toggle` relies on.
    this.page = Math.abs(this.page + steps) % 2;
    this.pages.style.transform = `translateX(${-100 * this.page}%)`;
  }

  private drawPays() {
    const { bet } = this.bets;
    // `PAYS` counts in a line's part of the bet, hence the division by the number of lines. At a
    // bet of 50, five H show 900 * 50 / 10 = 4500.
    const pays = Object.entries(PAYS).map(([symbol, [three, four, five]]) =>
      pay(symbol, [
        ["5", (five * bet) / LINES.length],
        ["4", (four * bet) / LINES.length],
        ["3", (three * bet) / LINES.length],
      ]),
    );
    // Stars pay on the whole bet, whatever the lines: 2 * 50 = 100 at a bet of 50.
    return element("section", "pays", ...pays, pay("S", [[`${STARS_FOR_FREE_GAMES}+`, STARS_PAY * bet]]));
  }

  private drawRules() {
    const lines = LINES.map((rows) => lineAcross(rows));
    return element(
      "section",
      "rules",
      rule("W", say("wild")),
      rule("S", `${say("stars")} ${say(about.feature)}`),
      element("div", "all-lines", ...lines),
      element("p", "", say("lines")),
    );
  }
}
