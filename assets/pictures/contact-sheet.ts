// Lays pictures out on one sheet to judge them side by side: npx tsx assets/pictures/contact-sheet.ts FILE PATTERN

import sharp, { type OverlayOptions } from "sharp";
import { catalogue, pictureNames } from "./catalogue.ts";
import { drawPicture, pictureFile, placeOnDisk } from "./files.ts";

/**
 * Arguments count by their position: to set the zoom, give all four before it. They arrive as
 * strings, hence the Number calls below.
 */
const [file = "contact-sheet.png", pattern = "", sheetWidth = "1600", largest = "400", zoom = "1"] =
  process.argv.slice(2);
const gap = 16;
const label = 16;
const limit = Number(largest);

/**
 * An unanchored regular expression: it matches anywhere in a name, and the empty default matches
 * every name.
 */
const names = pictureNames().filter((name) => new RegExp(pattern).test(name));
// The loop below opens the picture files, so all drawing has to be finished first.
await Promise.all(names.map(drawPicture));

let x = gap;
let y = gap;
let rowHeight = 0;
const layers: OverlayOptions[] = [];
for (const name of names) {
  const { width, height } = catalogue[name];
  // The smallest factor wins: at the defaults, 800 by 200 gives min(1, 0.5, 2), so it is shown as
  // 400 by 100.
  const scale = Math.min(Number(zoom), limit / width, limit / height);
  const [shownWidth, shownHeight] = [Math.ceil(width * scale), Math.ceil(height * scale)];
  // Allows about 6.2 pixels for each letter, so a long name widens its cell instead of running
  // into the next.
  const cellWidth = Math.max(shownWidth, name.length * 6.2);
  if (x + cellWidth > Number(sheetWidth)) {
    x = gap;
    y += rowHeight + label + gap;
    rowHeight = 0;
  }
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${Math.ceil(cellWidth)}" height="${label}"><text y="12" font-size="11" fill="#fff" font-family="sans-serif">${name}</text></svg>`;
  layers.push(
    {
      input: await sharp(placeOnDisk(pictureFile(name, 4)))
        .resize(shownWidth, shownHeight)
        .png()
        .toBuffer(),
      left: x,
      top: y,
    },
    { input: Buffer.from(text), left: x, top: y + shownHeight + 2 },
  );
  x += Math.ceil(cellWidth) + gap;
  rowHeight = Math.max(rowHeight, shownHeight);
}
/**
 * The loop adds a row's height only when it starts another, so the last row is added here.
 */
const height = y + rowHeight + label + gap;
await sharp({ create: { width: Number(sheetWidth), height, channels: 3, background: "#3a2a5c" } })
  .composite(layers)
  .png()
  .toFile(file);
