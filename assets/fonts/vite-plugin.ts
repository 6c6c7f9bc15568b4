// Brings the fonts into each page of the app. They stand in the page itself, so that its first words have theirs soon.

import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import type { Plugin } from "vite";

/**
 * Each cut is a family of its own, so a look names exactly the cut that it wants. All upright cuts of Source Sans come
 * from the same files, and all slanted ones from others. There is a file for each script: a browser loads those whose
 * letters the page shows.
 */
const families = {
  "SourceSansPro-Regular": ["@fontsource-variable/source-sans-3", "wght-normal", 400],
  "SourceSansPro-Italic": ["@fontsource-variable/source-sans-3", "wght-italic", 400],
  "SourceSansPro-Semibold": ["@fontsource-variable/source-sans-3", "wght-normal", 600],
  "SourceSansPro-SemiboldItalic": ["@fontsource-variable/source-sans-3", "wght-italic", 600],
  "SourceSansPro-Bold": ["@fontsource-variable/source-sans-3", "wght-normal", 700],
  "SourceSansPro-BoldItalic": ["@fontsource-variable/source-sans-3", "wght-italic", 700],
  "SourceSansPro-Black": ["@fontsource-variable/source-sans-3", "wght-normal", 900],
  "SourceSansPro-BlackItalic": ["@fontsource-variable/source-sans-3", "wght-italic", 900],
  "Caveat-Bold": ["@fontsource/caveat", "700-normal", 700],
  "Arbutus-Regular": ["@fontsource/arbutus", "400-normal", 400],
} as const;

const { resolve } = createRequire(import.meta.url);

function facesOf(family: keyof typeof families) {
  const [fontPackage, cut, weight] = families[family];
  const ranges: Record<string, string> = JSON.parse(
    readFileSync(resolve(`${fontPackage}/unicode.json`), "utf8"),
  );
  const name = fontPackage.replace(/.*\//, "");
  // Words that wait for their letters a moment don't jump when these come.
  return Object.entries(ranges).map(
    ([script, range]) => `@font-face {
      font-family: ${family};
      font-weight: ${weight};
      font-display: block;
      src: url("${fontPackage}/files/${name}-${script}-${cut}.woff2");
      unicode-range: ${range};
    }`,
  );
}

const faces = () => (Object.keys(families) as (keyof typeof families)[]).flatMap(facesOf).join("\n");

/** For the pages that have a `<style id="fonts">`. */
export const fonts = (): Plugin => ({
  name: "fonts",
  transformIndexHtml: {
    order: "pre",
    handler: (html) => html.replace('<style id="fonts">', (start) => start + faces()),
  },
});
