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
  /** Bends the line downwards at its ends, by this much for the square of the way from the middle. */
  arch?: number;
}

export const widthOf = (text: string, font: FontName, size: number): number =>
  fontOf(font).getAdvanceWidth(text, size);

export function letters({
  text,
  font,
  size,
  x,
  y,
  width = Number.POSITIVE_INFINITY,
  arch = 0,
}: Line): string {
  const shrunk = size * Math.min(1, width / widthOf(text, font, size));
  const path = fontOf(font).getPath(text, x - widthOf(text, font, shrunk) / 2, y, shrunk);
  const bend = (px: number, py: number) => py + arch * (px - x) ** 2;
  for (const command of arch ? path.commands : []) {
    if (command.type === "Z") continue;
    command.y = bend(command.x, command.y);
    if (command.type === "L" || command.type === "M") continue;
    command.y1 = bend(command.x1, command.y1);
    if (command.type === "C") command.y2 = bend(command.x2, command.y2);
  }
  return closeOutlines(path.toPathData(2));
}

/** The font leaves them open, and a pen that follows them would end before the last corner. */
const closeOutlines = (path: string) => path && `${path.replace(/(?!^)M/g, "ZM")}Z`;
