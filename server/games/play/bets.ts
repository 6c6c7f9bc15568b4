/** The bet of the next spin, and what else can be chosen. All are total bets. */
import { betStepsBetween } from "../slot-machine.ts";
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

  /** All are so many times this one. */
  get unit() {
    return this.minBet;
  }

  get steps() {
    return betStepsBetween(this.minBet, this.maxBet);
  }

  get highest() {
    return this.minBet * (this.steps.at(-1) ?? 1);
  }

  /** The next lower one that there is. */
  private nearest = (wanted: number) =>
    this.minBet * (this.steps.findLast((step) => step * this.minBet <= wanted) ?? 1);

  choose(wanted: number, isByTouch = false) {
    this.current = this.nearest(wanted);
    events.emit("BET", { isByTouch });
  }

  /** The next higher or lower one. */
  move(steps: 1 | -1) {
    const place = this.steps.indexOf(this.current / this.minBet) + steps;
    const step = this.steps[place];
    if (step) this.choose(step * this.minBet, true);
  }

  limit(limits: { minBet?: number; maxBet?: number }) {
    const { minBet = this.minBet, maxBet = this.maxBet } = limits;
    const hasChanged = minBet !== this.minBet || maxBet !== this.maxBet;
    Object.assign(this, { minBet, maxBet });
    if (hasChanged) events.emit("BETS");
    if (this.nearest(this.current) !== this.current) this.choose(this.current);
  }
}
