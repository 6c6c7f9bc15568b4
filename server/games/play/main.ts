/** The script of a game's package. The page that it runs on calls `SLOT.start`. */
import type { GameScript } from "#game/host/game-script.ts";
import { SLOT_PICTURES } from "../slot-records.ts";
import { obeyBranded, speakBranded } from "./branded-language.ts";
import { createConsole } from "./classic-console.ts";
import { obeyClassic, speakClassic } from "./classic-language.ts";
import consoleSheet from "./console.css?inline";
import { element } from "./elements.ts";
import { events } from "./events.ts";
import { Game } from "./game.ts";
import makersSheet from "./makers.css?inline";
import { obeyOstrevo, speakOstrevo } from "./ostrevo-language.ts";
import { about, fileAddress } from "./package.ts";
import panelsSheet from "./panels.css?inline";
import { Paytable } from "./paytable.ts";
import reelsSheet from "./reels.css?inline";
import { Refusal, server } from "./server.ts";
import slotSheet from "./slot.css?inline";
import { obeyTessaline, speakTessaline } from "./tessaline-language.ts";
import { hurry, setPaused } from "./time.ts";

/**
 * Starts the game in its page and connects it to the app around it. The supplier and the kind of
 * console choose a language, whose speaking half listens before loading begins and whose obeying
 * half is attached once the game exists. Entering the server and loading the files run side by
 * side; then the page is drawn and play takes over. The page's script can start, pause and resume
 * all this through window.SLOT.
 */
const languages = {
  classic: { speak: speakClassic, obey: obeyClassic },
  branded: { speak: speakBranded, obey: obeyBranded },
  tessaline_play: { speak: speakTessaline, obey: obeyTessaline },
  ostrevo: { speak: speakOstrevo, obey: obeyOstrevo },
};

const chooseLanguage = () => {
  // Every other supplier is itself a key of the table; this one has two languages, told apart by
  // the kind of console.
  if (about.supplier !== "brassmoor") return languages[about.supplier];
  return about.uiType === "classic" ? languages.classic : languages.branded;
};

/**
 * Each name serves both as the font family and as the file name without its ending.
 */
const FONTS = ["heavy", "plain"];

async function start({ container }: Parameters<GameScript["start"]>[0]) {
  const language = chooseLanguage();
  // Must come before loadFiles, or the first LOADING events would find no listener.
  language.speak();
  events.on("END", end);
  document.head.append(
    element("style", "", [slotSheet, reelsSheet, consoleSheet, panelsSheet, makersSheet].join("")),
  );
  try {
    // If either fails, the catch below takes over and no game is created.
    const [stand] = await Promise.all([server.enter(), loadFiles()]);
    const game = new Game(stand);
    const paytable = new Paytable(game.bets);
    // Must come before play, which begins by emitting OPEN; the listeners for it are added here.
    const obey = language.obey(game, paytable);
    window.addEventListener("message", ({ data, source }) => {
      if (source === window.parent) obey(data);
    });
    document.getElementById(container.container)?.append(draw(game, paytable));
    await game.play();
  } catch (error) {
    console.error(error);
    // A refusal at the entrance counts as a dismissal; everything else, such as a picture that
    // fails to decode, is told as an incomplete package.
    events.emit(error instanceof Refusal ? "DISMISSED" : "INCOMPLETE");
  }
}

/** The frame is gone in a moment. Until then nothing may begin any more. */
function end() {
  setPaused(true);
  server.end();
}

async function loadFiles() {
  let loaded = 0;
  const files = [
    ...SLOT_PICTURES.map((name) => {
      const picture = new Image();
      picture.src = fileAddress(`${name}.webp`);
      // Settles only when the picture can be painted without delay, not merely when its bytes have
      // arrived.
      return picture.decode();
    }),
    ...FONTS.map(async (name) => {
      const font = new FontFace(name, `url("${fileAddress(`${name}.woff2`)}")`);
      document.fonts.add(await font.load());
    }),
  ];
  // Counts files in the order in which they finish, whatever their place in the list. With 8 files
  // the third makes 37.5 percent, told as 38.
  const count = async (file: Promise<void>) => {
    await file;
    loaded += 1;
    events.emit("LOADING", Math.round((100 * loaded) / files.length));
  };
  await Promise.all(files.map(count));
}

function draw(game: Game, paytable: Paytable) {
  const slot = element(
    "main",
    `slot ${about.uiType} ${about.supplier}`,
    element("h1", "title"),
    element("div", "machine", game.reels.element, game.wins.element, game.banner.factor),
    game.banner.element,
    game.coinToss.element,
  );
  slot.style.setProperty("--hue", `${about.hue}`);
  // The addresses are known only at run time, so the style sheets get each picture as a variable
  // of the same name.
  for (const name of SLOT_PICTURES)
    slot.style.setProperty(`--${name}`, `url("${fileAddress(`${name}.webp`)}")`);
  // A touch beside the buttons starts free games, and shortens whatever the player is waiting for.
  slot.addEventListener("click", ({ target }) => {
    // closest also finds the button when the touch lands on the icon inside it.
    if (target instanceof Element && !target.closest("button")) hurry();
  });
  if (about.uiType === "classic") {
    slot.append(createConsole(game, paytable));
    window.addEventListener("keydown", (event) => {
      if (event.code !== "Space") return;
      // Else it would also press the button that was touched last.
      event.preventDefault();
      // A key held down wants one spin, not one for each repeat.
      if (!event.repeat) game.want("spin");
    });
  }
  slot.append(paytable.element);
  return slot;
}

window.SLOT = {
  start: (elements) => void start(elements),
  pauseRendering: () => setPaused(true),
  resumeRendering: () => setPaused(false),
};
