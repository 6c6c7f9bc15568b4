/** What the player wants of the machine. It asks when it can do something for them, and they may be a moment early. */
import { calmDown, hurry, wait } from "./time.ts";

export type Wish = "spin" | "gamble" | "collect";

export class Wishes {
  private question?: { wishes: Wish[]; answer(wish: Wish): void };
  private early?: Wish;
  isAutoplay = false;

  /**
   * A wish that can't be had yet is kept, as far as `isKept` says so: a touch that came while a win was still being
   * counted, or the coin in the air. A spin speeds up what goes on.
   */
  want(wish: Wish, isKept: boolean) {
    const { question } = this;
    if (question?.wishes.includes(wish)) {
      this.question = undefined;
      question.answer(wish);
      return;
    }
    if (isKept) this.early = wish;
    if (wish === "spin") hurry();
  }

  /** It spins whenever it may. */
  setAutoplay(isOn: boolean) {
    this.isAutoplay = isOn;
    if (isOn && this.question) this.want("spin", false);
  }

  /** Touches until now were meant for something else. */
  forget() {
    this.early = undefined;
  }

  async ask(...wishes: Wish[]) {
    calmDown();
    const early = this.early ?? (this.isAutoplay ? "spin" : undefined);
    this.forget();
    if (early && wishes.includes(early)) return early;
    return new Promise<Wish>((answer) => {
      this.question = { wishes, answer };
    });
  }

  /** Gives nothing if the player lets the time pass. */
  async askFor(milliseconds: number, ...wishes: Wish[]) {
    const wish = await Promise.race([this.ask(...wishes), wait(milliseconds)]);
    this.question = undefined;
    return wish;
  }
}
