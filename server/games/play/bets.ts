/** The bet of the next spin, and what else can be chosen. All are total bets. */
import { betsBetween } from "../../lobby/bet-ladder.ts";
import { events } from "./events.ts";

export class Bets {
  private current: number;

  constructor(
    private minBet: number,
    private maxBet: number,
    wanted: number,
  ) {
    this.current = this.nearest(wanted);
  }

  get bet() {
    return this.current;
  }

  get choices() {
    return betsBetween(this.minBet, this.maxBet);
  }

  get lowest() {
    return this.choices[0] ?? this.minBet;
  }

  get highest() {
    return this.choices.at(-1) ?? this.minBet;
  }

  /** The next lower one that there is. */
  private nearest = (wanted: number) => this.choices.findLast((bet) => bet <= wanted) ?? this.lowest;

  choose(wanted: number, isByTouch = false) {
    this.current = this.nearest(wanted);
    events.emit("BET", { isByTouch });
  }

  /** The next higher or lower one. */
  move(steps: 1 | -1) {
    const bet = this.choices[this.choices.indexOf(this.current) + steps];
    if (bet) this.choose(bet, true);
  }

  /** The bet in play stays, unless it isn't allowed any more. */
  limit(limits: { minBet?: number; maxBet?: number }) {
    const { minBet = this.minBet, maxBet = this.maxBet } = limits;
    const hasChanged = minBet !== this.minBet || maxBet !== this.maxBet;
    Object.assign(this, { minBet, maxBet });
    if (hasChanged) events.emit("BETS");
    if (this.nearest(this.current) !== this.current) this.choose(this.current);
  }
}
