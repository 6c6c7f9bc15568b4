/** The gamble: a coin flies up and comes down on its golden side, or on the other. */
import { element } from "./elements.ts";
import { credits, say } from "./package.ts";
import { playSound } from "./sounds.ts";
import { animate } from "./time.ts";

const HALF_TURNS = 9;

export class CoinToss {
  private readonly text = element("h1");
  private readonly coin = element("div", "two-sided", element("i", "face"), element("i", "back face"));
  readonly element = element("div", "gamble", this.text, this.coin);
  isShown = false;

  /** Shows what is at stake. */
  show(stake: number) {
    this.text.textContent = `${credits(stake)} · ${say("doubleOrNothing")}`;
    this.isShown = this.element.classList.toggle("shown", true);
  }

  /** Settles when it shows what has become of the stake. */
  async toss(win: number) {
    playSound("toss");
    const turn = 180 * (win ? HALF_TURNS + 1 : HALF_TURNS);
    await animate(
      this.coin,
      [
        { transform: "none", easing: "cubic-bezier(0.2, 0.7, 0.6, 1)" },
        {
          transform: `translateY(-60%) scale(1.3) rotateX(${turn / 2}deg)`,
          easing: "cubic-bezier(0.5, 0, 0.9, 0.5)",
        },
        { transform: `rotateX(${turn}deg)` },
      ],
      { duration: 1300, fill: "forwards" },
    ).finished;
    playSound(win ? "win-good" : "lost");
    if (win) this.show(win);
    else this.text.textContent = say("gone");
  }

  hide() {
    this.isShown = this.element.classList.toggle("shown", false);
  }
}
