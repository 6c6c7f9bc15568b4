// Glyphs from free sets: plain symbols in one colour, painted things, and flags. Their licences are in LICENSES.md.

import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { remembered } from "./remembered.ts";

const { resolve } = createRequire(import.meta.url);

/** A set is one large file of which we need a few entries, so they are cut out rather than all of it parsed. */
function glyphSet(packageName: string) {
  let file: Buffer | undefined;
  return remembered((name: string): string => {
    file ??= readFileSync(resolve(`${packageName}/icons.json`));
    const start = file.indexOf(`"${name}": {`);
    const body = file.indexOf('"body":', start) + '"body":'.length;
    const end = file.indexOf("\n", body);
    if (start < 0) {
      throw new Error(`${packageName} has no glyph "${name}"`);
    }
    return JSON.parse(file.toString("utf8", body, end).trim().replace(/,$/, ""));
  });
}

const symbols = glyphSet("@iconify-json/ph");
export const thingMarkup = glyphSet("@iconify-json/fluent-emoji");
export const flagMarkup = glyphSet("@iconify-json/flag");

/** The outline of a plain symbol in a field of 256 by 256. */
export const symbolPath = (name: string): string =>
  [...symbols(name).matchAll(/ d="([^"]+)"/g)].map(([, path]) => path).join("");
