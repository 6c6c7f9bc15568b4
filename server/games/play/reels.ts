/** Five reels. Their bands run on their own, whatever else the page has to do. */
import { type Grid, SYMBOLS } from "../slot-machine.ts";
import { element, showSymbol } from "./elements.ts";
import { playSound } from "./sounds.ts";
import { animate, isInHurry, pass, wait } from "./time.ts";

/** A band holds so many symbols, of which three are in sight. */
const BAND = 14;
/** After so many the band looks the same again. */
const ROUND = BAND - 4;
/** The uppermost one in sight while a reel stands. */
const REST = 1;
const SYMBOLS_A_SECOND = 32;
const timeFor = (symbols: number) => (1000 * symbols) / SYMBOLS_A_SECOND;

/** The symbols come from above, so the uppermost one in sight has ever lower places. */
const movedTo = (place: number) => `translateY(${(-100 * place) / BAND}%)`;

const anySymbol = () => SYMBOLS.charAt(Math.floor(Math.random() * SYMBOLS.length));

class Reel {
  readonly symbols = Array.from({ length: BAND }, () => element("i", "symbol"));
  private readonly band = element("div", "band", ...this.symbols);
  readonly element = element("div", "reel", this.band);
  private motion?: Animation;

  constructor(private shown: string) {
    this.lay(REST);
    this.band.style.transform = movedTo(REST);
  }

  /** Lays what is to be seen from a place of the band on; all around it rushes by. */
  private lay(place: number) {
    this.symbols.forEach((picture, index) => {
      const symbol = this.shown[index - place];
      showSymbol(picture, symbol ?? anySymbol());
      picture.classList.toggle("rushing", !symbol && Math.abs(index - place - 1) > 2);
      picture.classList.remove("wins");
    });
  }

  private run(path: { place: number; offset?: number; easing?: string }[], timing: KeyframeAnimationOptions) {
    const before = this.motion;
    const keyframes = path.map(({ place, ...rest }) => ({ transform: movedTo(place), ...rest }));
    this.motion = animate(this.band, keyframes, { fill: "forwards", ...timing });
    before?.cancel();
    return this.motion.finished;
  }

  /** Settles at full speed, with which the band then runs round and round. */
  async start(delay: number) {
    const way = 6;
    this.lay(REST + way);
    // It first draws back a little, and ends twice as fast as it runs on average.
    const easing = "cubic-bezier(0.4, -0.25, 0.8, 0.6)";
    await this.run([{ place: REST + way, easing }, { place: REST }], {
      duration: timeFor(2 * way),
      delay,
      fill: "both",
    });
    this.closeRing();
    this.run([{ place: REST + ROUND }, { place: REST }], {
      duration: timeFor(ROUND),
      iterations: Number.POSITIVE_INFINITY,
    });
  }

  /** Nothing that has lain still comes round again, and the band's end looks like its beginning. */
  private closeRing() {
    this.symbols.forEach((picture, index) => {
      picture.classList.add("rushing");
      const twin = this.symbols[index - ROUND];
      if (twin) picture.style.cssText = twin.style.cssText;
    });
  }

  async stop(symbols: string) {
    this.shown = symbols;
    this.lay(REST);
    const way = isInHurry() ? ROUND / 2 : ROUND;
    const [rush, bounce] = [timeFor(way), 190];
    const landing = this.run(
      [
        { place: REST + way - 1 },
        { place: REST - 0.16, offset: rush / (rush + bounce), easing: "ease-in-out" },
        { place: REST },
      ],
      { duration: rush + bounce },
    );
    await pass(rush);
    playSound(symbols.includes("S") ? "star" : "stop");
    await landing;
  }

  spreadWild() {
    for (const picture of this.symbols.slice(REST, REST + 3)) {
      showSymbol(picture, "W");
      animate(
        picture,
        [{ transform: "scale(0.4)" }, { transform: "scale(1.15)" }, { transform: "none" }],
        400,
      );
    }
  }
}

export class Reels {
  private readonly reels: Reel[];
  readonly element: HTMLElement;

  constructor(private grid: Grid) {
    this.reels = grid.map((symbols) => new Reel(symbols));
    this.element = element("div", "reels", ...this.reels.map((reel) => reel.element));
  }

  async start() {
    await Promise.all(this.reels.map((reel, place) => reel.start(35 * place)));
  }

  /** One after the other. Where only the last star is missing, the player holds their breath. */
  async stop(grid: Grid) {
    this.grid = grid;
    let stars = 0;
    const landings: Promise<void>[] = [];
    for (const [place, symbols] of grid.entries()) {
      const reel = this.reels[place];
      if (!reel) continue;
      if (stars === 2) {
        reel.element.classList.add("tense");
        playSound("tension");
        await wait(900);
        reel.element.classList.remove("tense");
      }
      landings.push(reel.stop(symbols));
      if (symbols.includes("S")) stars += 1;
      await wait(180);
    }
    await Promise.all(landings);
  }

  /** Where they stand. */
  stopAgain = () => this.stop(this.grid);

  pictureAt = (reel: number, row: number) => this.reels[reel]?.symbols[REST + row];

  picturesOf = (symbol: string) =>
    this.grid.flatMap((symbols, reel) =>
      [...symbols].flatMap((other, row) => (other === symbol ? this.pictureAt(reel, row) : [])),
    );

  /** Each wild spreads over its reel. */
  async spreadWilds() {
    const reels = this.reels.filter((_, place) => this.grid[place]?.includes("W"));
    if (!reels.length) return;
    playSound("wild");
    for (const reel of reels) reel.spreadWild();
    await wait(500);
  }
}
