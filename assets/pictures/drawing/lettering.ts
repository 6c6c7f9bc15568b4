// Text as outlines, so that every machine draws the same letters.

import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import opentype from "opentype.js";
import { remembered } from "./remembered.ts";

const files = {
  heavyItalic: "source-sans-pro/TTF/SourceSansPro-BlackIt.ttf",
  heavy: "source-sans-pro/TTF/SourceSansPro-Black.ttf",
  saloon: "@fontsource/arbutus/files/arbutus-latin-400-normal.woff",
};
export type FontName = keyof typeof files;

const fontOf = remembered((name: FontName) => {
  const { buffer, byteOffset, byteLength } = readFileSync(
    createRequire(import.meta.url).resolve(files[name]),
  );
  return opentype.parse(buffer.slice(byteOffset, byteOffset + byteLength));
});

export interface Line {
  text: string;
  font: FontName;
  size: number;
  /** The middle of the line, on its foot. */
  x: number;
  y: number;
  /** The line shrinks to this width when it is longer. */
  width?: number;
}

export function letters({ text, font, size, x, y, width = Number.POSITIVE_INFINITY }: Line): string {
  const face = fontOf(font);
  const shrunk = size * Math.min(1, width / face.getAdvanceWidth(text, size));
  return face.getPath(text, x - face.getAdvanceWidth(text, shrunk) / 2, y, shrunk).toPathData(2);
}
