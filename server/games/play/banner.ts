/** Big words over the reels, when free games begin and end, and beside them what the wins of these count. */
import { rainCoins } from "./coins.ts";
import { element } from "./elements.ts";
import { credits, say } from "./package.ts";
import { playSound } from "./sounds.ts";
import { follow, wait } from "./time.ts";

export class Banner {
  private readonly title = element("h1");
  private readonly text = element("p");
  private readonly hint = element("small");
  readonly element = element("div", "banner", this.title, this.text, this.hint);
  readonly factor = element("b", "factor");

  /** The title has one line, in letters as large as the longest that is to come leaves them. */
  show(title: string, text = "", hint = "", longestTitle = title) {
    this.title.textContent = title;
    this.title.style.setProperty("--letters", `${longestTitle.length}`);
    this.text.textContent = text;
    this.hint.textContent = hint;
    this.element.classList.add("shown");
  }

  hide() {
    this.element.classList.remove("shown");
  }

  setFactor(factor: number) {
    this.factor.textContent = factor > 1 ? `×${factor}` : "";
  }

  /** Counts all that the free games have won. */
  async celebrate(win: number) {
    const titleOf = (win: number) => say("featureWin", { number: credits(win) });
    const count = (part: number) => this.show(titleOf(part * win), "", "", titleOf(win));
    this.setFactor(1);
    count(0);
    if (win) {
      playSound("win-great");
      rainCoins(50);
      await follow(2200, count);
    }
    await wait(1200);
  }
}
