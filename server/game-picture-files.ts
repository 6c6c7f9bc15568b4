/** The games' pictures as files. Each is painted when it is first asked for, and kept until its drawing changes. */
import { createHash } from "node:crypto";
import { readdir, readFile, rm } from "node:fs/promises";
import { join } from "node:path";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { type Density, placeOnDisk } from "#assets/pictures/files.ts";
import { paint, save } from "#assets/pictures/painting.ts";
import type { CatalogueGame } from "./game-catalogue.ts";
import { type GamePictureKind, gamePicture } from "./game-pictures.tsx";

const folder = placeOnDisk("/.cache/game-pictures");
/**
 * By density, what the picture's width is multiplied with: a width of 240 becomes 240 pixels at
 * density 2 and 360 at density 4.
 */
const SCALES = { 2: 1, 4: 1.5 };

export async function gamePictureFile(game: CatalogueGame, kind: GamePictureKind, density: Density) {
  const picture = gamePicture(game, kind);
  const svg = svgOf(picture);
  const name = `${game.id}-${kind}@${density}x`;
  // The name holds a hash of the drawing, so a changed drawing looks for a file that isn't there
  // yet and gets painted anew.
  const file = join(folder, `${name}.${createHash("sha1").update(svg).digest("hex").slice(0, 12)}.webp`);
  try {
    return await readFile(file);
  } catch {
    // Older paintings of the same game, kind and density go first. A missing folder counts as
    // empty, and `force` lets two requests remove the same file without failing.
    const outdated = (await readdir(folder).catch(() => [])).filter((other) => other.startsWith(`${name}.`));
    await Promise.all(outdated.map((other) => rm(join(folder, other), { force: true })));
    const painted = await paint(svg, 2);
    await save(painted.resize({ width: SCALES[density] * picture.width }), file);
    return readFile(file);
  }
}
