/**
 * Puts the first page into index.html, with its looks, its words and a script: so it shows before any other file has
 * come, and when none comes.
 */
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { build, type Plugin } from "vite";
import { LANGUAGES } from "#core/i18n/locale-data.ts";
import { compileSheet } from "#styles/build/compile-sheet.ts";
import { withPictureFiles } from "#styles/build/sheet-pictures.ts";
import type { FirstWords } from "./script.ts";

/**
 * Finds files by the package's own "#" names as well as relative to this one, and gives their
 * absolute paths.
 */
const { resolve } = createRequire(import.meta.url);

/** Stands in the script for the address of a language's texts, until the build has named its files. */
const placeOfTexts = (language: string) => `texts-in-${language}`;

/**
 * Two plugins, because the page is handled at two times: the scene and script go in before Vite
 * works on the HTML, while the addresses of the texts are known only once the bundle is there.
 */
export function indexPage(): Plugin[] {
  let base = "/";
  let mode = "production";
  return [
    {
      name: "index-page",
      // Runs before the page is handled, so both handlers find the real values and not the
      // defaults above.
      configResolved(config) {
        base = config.base;
        mode = config.mode;
      },
      transformIndexHtml: {
        order: "pre",
        async handler(html, { path }) {
          if (path !== "/index.html") return;
          const { looks, scene } = drawScene();
          const script = await buildScript(mode);
          // The replacements are functions, since a "$&" inside styles or script would be read as
          // a pattern in a plain string. The page must have both places, or that part is left out
          // without an error.
          return html
            .replace(/(?<=<style id="looks">)[^<]*/, (pageLooks) => pageLooks + looks)
            .replace(/(?<=<div id="root">)/, () => `${scene}<script>${script}</script>`);
        },
      },
    },
    {
      name: "index-page-files",
      transformIndexHtml: {
        order: "post",
        handler(html, { path, bundle = {} }) {
          if (path !== "/index.html") return;
          const files = Object.values(bundle);
          // Looks for the chunk that contains the language's JSON. With the base "/" and the file
          // "assets/a.js" the address is "/assets/a.js". Without a bundle no chunk is found, and
          // the script preloads only when it has an address.
          const addressOf = (language: string) => {
            const texts = resolve(`#assets/texts/${language}.json`);
            const file = files.find((each) => each.type === "chunk" && each.moduleIds.includes(texts));
            return file ? base + file.fileName : "";
          };
          // `replace` changes the first match only, so each placeholder may stand in the page
          // once. That holds as long as script.ts uses `FIRST_WORDS` in a single place.
          return LANGUAGES.reduce(
            (page, language) => page.replace(placeOfTexts(language), addressOf(language)),
            html.replaceAll('<script type="module"', '$& onerror="failStart(event)"'),
          );
        },
      },
    },
  ];
}

/** As the component `FirstPage` draws it, which takes its place without a sign. */
function drawScene() {
  const [background, box, page] = [
    "#styles/backgrounds/background.module.css",
    "#ui-kit/frames/vertically-centered-box.module.css",
    "#app/pages/first-page.module.css",
  ].map((sheet) => compileSheet(resolve(sheet)));
  // From the outermost box to the innermost: `reduceRight` starts with the heading and wraps it in
  // the last class first.
  const classes = [
    background?.classes["funfair-bootup"],
    box?.classes["content-box"],
    box?.classes["default"],
    page?.classes["first-page"],
  ];
  return {
    looks: withPictureFiles([background, box, page].map((sheet) => sheet?.css).join("")),
    scene: classes.reduceRight((inner, name) => `<div class="${name}">${inner}</div>`, "<h1></h1>"),
  };
}

async function buildScript(mode: string) {
  const words = Object.fromEntries(LANGUAGES.map((language) => [language, readFirstWords(language)]));
  // A build within the build: it writes no file and ignores the project's config. The "iife"
  // format makes one plain script without imports, which can stand inline and run at once.
  const result = await build({
    configFile: false,
    mode,
    logLevel: "error",
    define: { FIRST_WORDS: JSON.stringify(words) },
    build: {
      write: false,
      rolldownOptions: { input: resolve("./script.ts"), output: { format: "iife" } },
    },
  });
  const [script] = "output" in result ? result.output : [];
  return script?.type === "chunk" ? script.code : "";
}

function readFirstWords(language: string): FirstWords {
  const texts: Record<string, string> = JSON.parse(
    readFileSync(resolve(`#assets/texts/${language}.json`), "utf8"),
  );
  // The script sets these as `textContent`, where a "<br>" would appear as letters.
  const textOf = (key: string) => (texts[key] ?? "").replaceAll("<br>", "\n");
  return {
    file: placeOfTexts(language),
    loading: textOf("loading.description"),
    serverDown: textOf("warning.serverDown"),
    clientOffline: textOf("warning.clientOffline"),
    retry: textOf("warning.retry"),
  };
}
