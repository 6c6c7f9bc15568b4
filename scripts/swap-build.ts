/**
 * A build is made aside, and takes the place of the last one in one step: the pages come when all that they name is there.
 * What the last one had stays until the next, for those who have it open.
 */
import { randomUUID } from "node:crypto";
import { mkdirSync, readdirSync, renameSync, rmSync, statSync, utimesSync } from "node:fs";
import { dirname, join, resolve } from "node:path";
import type { Plugin } from "vite";

export function swapBuild(): Plugin {
  let place = "";
  let aside = "";
  return {
    name: "swap-build",
    // A phone gets the whole folder, so that vite empties it first.
    apply: (_, { command, mode }) => command === "build" && mode !== "native",
    config({ root = ".", build }) {
      place = resolve(root, build?.outDir ?? "dist");
      aside = join(place, `.${randomUUID()}`);
      return { build: { outDir: aside } };
    },
    writeBundle: { order: "post", sequential: true, handler: () => takePlace(aside, place) },
  };
}

function takePlace(aside: string, place: string) {
  const timeOf = (file: string) => statSync(join(place, file), { throwIfNoEntry: false })?.mtimeMs ?? 0;
  const lastBuiltAt = timeOf("index.html");
  const now = new Date();
  const isPage = (file: string) => Number(file.endsWith(".html"));
  const files = filesIn(aside).sort((one, other) => isPage(one) - isPage(other));
  for (const file of files) {
    mkdirSync(dirname(join(place, file)), { recursive: true });
    // By their time, the next build knows what belongs together.
    utimesSync(join(aside, file), now, now);
    renameSync(join(aside, file), join(place, file));
  }
  rmSync(aside, { recursive: true });
  for (const file of filesIn(join(place, "assets")).map((name) => `assets/${name}`)) {
    if (timeOf(file) < lastBuiltAt) rmSync(join(place, file), { force: true });
  }
}

const filesIn = (folder: string) =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map((entry) => join(entry.parentPath, entry.name).slice(folder.length + 1));
