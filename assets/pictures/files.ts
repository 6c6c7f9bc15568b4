// The drawn files. Each lies in a folder named after its drawing, so a changed recipe is drawn anew and an
// unchanged one never again.

import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { availableParallelism } from "node:os";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { claim, removeOutdated } from "../made-files.ts";
import { catalogue, type PictureName, pictureNames } from "./catalogue.ts";
import { remembered } from "./drawing/remembered.ts";
import { svgOf } from "./drawing/svg.ts";
import { compression, paint, save } from "./painting.ts";

/** Pixels of the file for two pixels of a phone, or for one of a tablet. */
export type Density = 2 | 4;

const projectFolder = fileURLToPath(new URL("../..", import.meta.url));
const folder = "/.cache/pictures";

const drawingOf = remembered((name: PictureName) => {
  const svg = svgOf(catalogue[name]);
  const { soft, quality = compression.quality } = catalogue[name];
  const howItIsKept = JSON.stringify([{ ...compression, quality }, soft]);
  const key = createHash("sha1").update(howItIsKept).update(svg).digest("hex").slice(0, 12);
  return { svg, key };
});

const folderOf = (name: PictureName) => `${folder}/${drawingOf(name).key}`;

/** The address of a picture's file, from the project's folder. */
export const pictureFile = (name: PictureName, density: Density): string =>
  `${folderOf(name)}/${name}@${catalogue[name].oneFile ? 4 : density}x.webp`;

export const placeOnDisk = (file: string): string => join(projectFolder, file);

const areaOf = (name: PictureName) => catalogue[name].width * catalogue[name].height;

async function draw(name: PictureName): Promise<void> {
  claim(placeOnDisk(folderOf(name)));
  const densities: Density[] = catalogue[name].oneFile ? [4] : [2, 4];
  const missing = densities.filter((density) => !existsSync(placeOnDisk(pictureFile(name, density))));
  if (missing.length === 0) {
    return;
  }
  const { width, height, soft, quality } = catalogue[name];
  const longest = Math.max(width, height);
  // WebP ends at 16383 pixels; a long film is drawn coarser, in steps that leave its frames whole.
  const finest = Math.floor((4 * 16383) / longest) / 4;
  // Small pictures are drawn larger than they are needed, then scaled down: edges that meet leave no seam.
  const scale = Math.min(areaOf(name) > 60_000 ? 2 : 4, Math.floor(32767 / longest));
  const painted = await paint(drawingOf(name).svg, scale);
  for (const density of missing) {
    const pixels = Math.round(width * Math.min(density / (soft ? 4 : 2), finest));
    await save(painted.clone().resize({ width: pixels }), placeOnDisk(pictureFile(name, density)), quality);
  }
}

const underWay = new Map<PictureName, Promise<void>>();

/** Draws both files of a picture, unless they are there. A browser asks for both at once; they are drawn once. */
export function drawPicture(name: PictureName): Promise<void> {
  const drawing = underWay.get(name) ?? draw(name).finally(() => underWay.delete(name));
  underWay.set(name, drawing);
  return drawing;
}

/** Draws what is missing and removes the files of former recipes. */
export async function drawAllPictures(): Promise<void> {
  // The largest are taken first, so that no hand is left with a long one at the end.
  const waiting = pictureNames().sort((one, other) => areaOf(one) - areaOf(other));
  const hand = async () => {
    for (let name = waiting.pop(); name; name = waiting.pop()) {
      await drawPicture(name);
    }
  };
  await Promise.all(Array.from({ length: availableParallelism() }, hand));
  const current = new Set(pictureNames().map((name) => drawingOf(name).key));
  removeOutdated(placeOnDisk(folder), (key) => !current.has(key));
}
