/** The server's paintings as files. Each is painted when it is first asked for, and kept until its drawing changes. */
import { createHash } from "node:crypto";
import { readdirSync, readFileSync } from "node:fs";
import { readFile } from "node:fs/promises";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { removeOutdated } from "#assets/made-files.ts";
import type { Density } from "#assets/pictures/files.ts";
import { slotTours } from "../competitions/tour-list.ts";
import { SLOT_PICTURES, type SlotPictureKind } from "../games/slot-records.ts";
import { shopThemes } from "../shop/shop-promotions.ts";
import { type CatalogueGame, catalogue, type PicturedGame } from "./game-catalogue.ts";
import { promotions } from "./promotions.ts";

/** Its cards, the ground of its screens, the things on it alone, and two symbols of its reels; of a slot tour also the map. */
const KINDS = [
  "square",
  "portrait",
  "slide",
  "event",
  "scene",
  "teaser",
  "reels",
  "shop",
  "hero",
  "left",
  "star",
  "wild",
  "logo",
  "emblem",
  "map3",
  "map4",
  "map5",
] as const;
export type GamePictureKind = (typeof KINDS)[number];

/** By the folder in which their pictures seem to lie. */
const pictured: Record<string, readonly PicturedGame[]> = {
  games: catalogue,
  promotions,
  themes: shopThemes,
  tours: slotTours,
};

export function findGamePicture(pathname: string) {
  const [, folder = "", gameId, name, density] =
    /^\/pictures\/(\w+)\/(\d+)\/(\w+)@([24])x\.webp$/.exec(pathname) ?? [];
  const game = pictured[folder]?.find(({ id }) => id === Number(gameId));
  const kind = KINDS.find((kind) => kind === name);
  return game && kind && gamePictureFile(game, kind, density === "2" ? 2 : 4);
}

/** Of the tales that bring a bonus, and of the news. */
const STORY_SCENES = [
  "map",
  "dragon",
  "treasure",
  "invitation",
  "nest",
  "hatching",
  "hatched",
  "rocket",
  "birthday",
  "apps",
  "bakery",
  "survey",
] as const;
export type StorySceneName = (typeof STORY_SCENES)[number];

const project = fileURLToPath(new URL("../..", import.meta.url));
const folder = join(project, ".cache/game-pictures");

/** All that the drawings are made of: to compare it is far quicker than to draw. */
const drawingCode = ["assets/pictures/drawing", "server/lobby/game-art"]
  .flatMap((path) => readdirSync(join(project, path)).map((name) => join(path, name)))
  .concat("assets/pictures/painting.ts", "server/lobby/game-pictures.tsx", "server/games/slot-pictures.tsx")
  .concat("server/bonuses/story-pictures.tsx")
  .map((path) => readFileSync(join(project, path), "utf8"))
  .join("");

export const gamePictureFile = (game: PicturedGame, kind: GamePictureKind, density: Density) =>
  keptPicture(game, `${game.id}-${kind}@${density}x.`, async (file) => {
    const { paintGamePicture } = await import("./game-pictures.tsx");
    await paintGamePicture(game, kind, density, file);
  });

/** For the game itself, while it is played. */
export const slotPictureFile = (game: CatalogueGame, kind: SlotPictureKind) =>
  keptPicture(game, `${game.id}-slot-${kind}.`, async (file) => {
    const { paintSlotPicture } = await import("../games/slot-pictures.tsx");
    await paintSlotPicture(game, kind, file);
  });

/** The game's script asks for them as soon as it runs. A failure is told to whoever asks then. */
export const paintSlotPictures = (game: CatalogueGame) =>
  Promise.allSettled(SLOT_PICTURES.map((kind) => slotPictureFile(game, kind)));

export function findStoryPicture(pathname: string) {
  const [, name] = /^\/pictures\/stories\/(\w+)\.webp$/.exec(pathname) ?? [];
  const scene = STORY_SCENES.find((scene) => scene === name);
  return (
    scene &&
    keptPicture(scene, `story-${scene}.`, async (file) => {
      const { paintStoryScene } = await import("../bonuses/story-pictures.tsx");
      await paintStoryScene(scene, file);
    })
  );
}

const underWay = new Map<string, Promise<Buffer>>();

/** However many ask for a picture at once, it is painted once. */
function keptPicture(subject: PicturedGame | string, name: string, draw: (file: string) => Promise<void>) {
  const drawing = createHash("sha1").update(drawingCode).update(JSON.stringify(subject)).digest("hex");
  const file = `${name}${drawing.slice(0, 12)}.webp`;
  const picture = underWay.get(file) ?? readOrDraw(name, file, draw).finally(() => underWay.delete(file));
  underWay.set(file, picture);
  return picture;
}

/** The drawing kit comes with fonts and glyphs; a server that has its pictures starts without. */
async function readOrDraw(name: string, file: string, draw: (file: string) => Promise<void>) {
  const kept = await readFile(join(folder, file)).catch(() => undefined);
  if (kept) return kept;

  await draw(join(folder, file));
  removeOutdated(folder, (other) => other.startsWith(name) && other !== file);
  return readFile(join(folder, file));
}
