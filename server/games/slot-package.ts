/** The files of a slot game's package. Each is made when it is first asked for. */
import { readFile } from "node:fs/promises";
import { createRequire } from "node:module";
import { fileURLToPath } from "node:url";
import { build } from "vite";
import { symbolPath } from "#assets/pictures/drawing/glyphs.ts";
import type { CatalogueGame } from "../lobby/game-catalogue.ts";
import { slotPictureFile } from "../lobby/game-picture-files.ts";
import type { IconName, SlotPackage } from "./play/package.ts";
import { SLOT_PICTURES } from "./slot-records.ts";
import { featureOf } from "./slot-rounds.ts";
import { slotSounds } from "./slot-sounds.ts";
import { slotTexts } from "./slot-texts.ts";

/**
 * The record type demands a symbol for every `IconName`, so a new name doesn't compile until it
 * has one here.
 */
const icons: Record<IconName, string> = {
  spin: "arrows-clockwise-bold",
  autoplay: "infinity-bold",
  more: "plus-bold",
  less: "minus-bold",
  info: "info-bold",
  back: "caret-left-bold",
  next: "caret-right-bold",
  close: "x-bold",
};

/**
 * Resolved as a module path, so the font is found wherever the package is installed.
 */
const fontFile = (cut: string) =>
  readFile(
    createRequire(import.meta.url).resolve(`source-sans-pro/WOFF2/TTF/SourceSansPro-${cut}.ttf.woff2`),
  );

/**
 * A file may come at once or as a promise, so whoever calls it should await the result.
 */
type File = () => Promise<string | Buffer> | string | Buffer;

/**
 * The names are known at once, but the page, script, pictures and fonts are made only when their
 * function is called. In `jsout.js` the description stands before the bundle, so that
 * `window.SLOT_PACKAGE` is set by the time the script runs.
 */
export const slotFiles = (game: CatalogueGame): Record<string, File> => ({
  "index.html": () => page,
  "jsout.js": async () => `window.SLOT_PACKAGE = ${JSON.stringify(describe(game))};\n${await script()}`,
  ...Object.fromEntries(SLOT_PICTURES.map((kind) => [`${kind}.webp`, () => slotPictureFile(game, kind)])),
  "heavy.woff2": () => fontFile("BlackIt"),
  "plain.woff2": () => fontFile("Semibold"),
  ...slotSounds(game.place),
});

/**
 * It goes through `JSON.stringify`, so only plain data can be handed to the game this way.
 * `fromEntries` forgets the names of its keys, hence the cast for the icons.
 */
const describe = (game: CatalogueGame): SlotPackage => ({
  title: game.title,
  hue: game.hue,
  uiType: game.uiType,
  supplier: game.supplier,
  feature: featureOf(game),
  texts: slotTexts(),
  icons: Object.fromEntries(
    Object.entries(icons).map(([name, symbol]) => [name, symbolPath(symbol)]),
  ) as SlotPackage["icons"],
});

/** All games run the same script. */
async function script() {
  // The bundle stays in memory, and no config file of the project has a say in it. It has to be an
  // `iife`, since the page loads it with a plain script tag, not as a module. Nothing is kept
  // here, so each call builds again.
  const result = await build({
    configFile: false,
    logLevel: "error",
    build: {
      write: false,
      rolldownOptions: {
        input: fileURLToPath(new URL("./play/main.ts", import.meta.url)),
        output: { format: "iife" },
      },
    },
  });
  // Vite may return one result, a list of them or a watcher. Flattening makes the first two alike,
  // and the check for `output` leaves an empty script for anything else.
  const [bundle] = [result].flat();
  return bundle && "output" in bundle ? bundle.output[0].code : "";
}

/** Phones start the game with it, as its own folder is all that they have. */
const page = `<!doctype html>
<html>
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no" />
  <body style="margin: 0; background: black">
    <div id="container"></div>
    <script src="jsout.js"></script>
    <script>SLOT.start({ container: { container: "container" } })</script>
  </body>
</html>`;
