/**
 * Makes the app's sounds files, and tells the sound player their addresses through `virtual:app-sounds`.
 * A file bears the mark of what it was made from: a changed recipe is played anew, and an unchanged one never again.
 */
import { createHash } from "node:crypto";
import { existsSync } from "node:fs";
import { mkdir, readdir, readFile, rename, rm, writeFile } from "node:fs/promises";
import { fileURLToPath } from "node:url";
import type { Plugin } from "vite";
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
      async handler() {
        const files = Object.entries(await makeSoundFiles());
        const imports = files.map(([name, file]) => `import ${name} from "${FOLDER}/${file}";`);
        return `${imports.join("\n")}\nexport default { ${files.map(([name]) => name).join(", ")} };`;
      },
    },
  };
}

/** Makes the files that are missing, removes those of former recipes, and gives the file of each sound. */
async function makeSoundFiles() {
  await mkdir(folderOnDisk, { recursive: true });
  const synthesiser = await readFile(new URL("./synthesiser.ts", import.meta.url));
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
    if (existsSync(place)) continue;
    // A build that is broken off leaves no half of a file under its final name.
    await writeFile(`${place}.part`, wavFile(synthesise(recipe), SAMPLE_RATE));
    await rename(`${place}.part`, place);
  }
  const current = new Set(Object.values(files));
  const former = (await readdir(folderOnDisk)).filter((file) => !current.has(file));
  await Promise.all(former.map((file) => rm(`${folderOnDisk}/${file}`)));
  return files;
}
