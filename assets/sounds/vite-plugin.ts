/**
 * Makes the app's sounds files, and tells the sound player their addresses through `virtual:app-sounds`.
 * A file bears the mark of what it was made from: a changed recipe is played anew, and an unchanged one never again.
 */
import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";
import { fileURLToPath } from "node:url";
import type { Plugin } from "vite";
import { claim, removeOutdated, saveFile } from "../made-files.ts";
import { soundRecipes } from "./recipes.ts";
import { SAMPLE_RATE, synthesise } from "./synthesiser.ts";
import { wavFile } from "./wav.ts";

const ADDRESSES = "virtual:app-sounds";
const FOLDER = "/.cache/sounds";
const folderOnDisk = fileURLToPath(new URL(`../..${FOLDER}`, import.meta.url));

export function sounds(): Plugin {
  return {
    name: "sounds",
    resolveId: { filter: { id: new RegExp(`^${ADDRESSES}$`) }, handler: (id) => `\0${id}` },
    load: {
      filter: { id: new RegExp(`^\0${ADDRESSES}$`) },
      handler() {
        const files = Object.entries(makeSoundFiles());
        const imports = files.map(([name, file]) => `import ${name} from "${FOLDER}/${file}";`);
        return `${imports.join("\n")}\nexport default { ${files.map(([name]) => name).join(", ")} };`;
      },
    },
  };
}

/** Makes the files that are missing, removes those of former recipes, and gives the file of each sound. */
function makeSoundFiles() {
  const synthesiser = readFileSync(new URL("./synthesiser.ts", import.meta.url));
  const files: Record<string, string> = {};
  for (const [name, recipe] of Object.entries(soundRecipes)) {
    const mark = createHash("sha1")
      .update(synthesiser)
      .update(JSON.stringify(recipe))
      .digest("hex")
      .slice(0, 8);
    const file = `${name}-${mark}.wav`;
    files[name] = file;
    const place = `${folderOnDisk}/${file}`;
    if (!claim(place)) saveFile(place, wavFile(synthesise(recipe), SAMPLE_RATE));
  }
  const current = new Set(Object.values(files));
  removeOutdated(folderOnDisk, (file) => !current.has(file));
  return files;
}
