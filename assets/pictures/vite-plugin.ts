// Brings the pictures into the app. The build draws them all beforehand and takes in those that a sheet or a
// component names; the development server draws each when the browser asks for it.

import { readFile } from "node:fs/promises";
import type { Plugin } from "vite";
import { isPictureName, pictureNames } from "./catalogue.ts";
import { drawAllPictures, drawPicture, pictureFile, placeOnDisk } from "./files.ts";

const pictureCall = /(?<!function )\bpictureUrl\(\s*("[^"]*"|`[^`]*`)?/g;

/** The names that a call can mean: a template stands for all that fit it. */
function namesFor(argument: string | undefined) {
  const pattern = argument?.slice(1, -1).replace(/\$\{[^}]*\}/g, ".+");
  const names = pictureNames().filter((name) => new RegExp(`^${pattern}$`).test(name));
  if (!argument || names.length === 0) {
    throw new Error(`pictureUrl needs the name of a picture, written out or as a template, not ${argument}`);
  }
  return names;
}

/** Puts the files into every `pictureUrl` call: as imports for the build, which gives them their final names. */
export function withFiles(code: string, building: boolean): string {
  const imports: string[] = [];
  const address = (file: string) => {
    if (!building) {
      return JSON.stringify(file);
    }
    const variable = `picture${imports.length}`;
    imports.push(`import ${variable} from ${JSON.stringify(`${file}?url`)};`);
    return variable;
  };
  const calls = code.replace(pictureCall, (_, argument: string | undefined) => {
    const files = namesFor(argument).map((name) => {
      const [standard, fine] = ([2, 4] as const).map((density) => address(pictureFile(name, density)));
      return `${JSON.stringify(name)}: [${standard}, ${fine}]`;
    });
    return `pictureUrl({ ${files.join(", ")} }, ${argument}`;
  });
  return imports.join("") + calls;
}

export function pictures(): Plugin {
  let building = false;
  return {
    name: "pictures",
    config: () => ({
      build: { assetsInlineLimit: (file) => (file.includes("/.cache/pictures/") ? false : undefined) },
    }),
    configResolved({ command }) {
      building = command === "build";
    },
    async buildStart() {
      if (building) {
        await drawAllPictures();
      }
    },
    configureServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        const name = request.url?.match(/^\/\.cache\/pictures\/\w+\/(.+)@[24]x\.webp/)?.[1];
        if (!name || !isPictureName(name)) {
          next();
          return;
        }
        const density = request.url?.includes("@4x") ? 4 : 2;
        drawPicture(name)
          .then(() => readFile(placeOnDisk(pictureFile(name, density))))
          .then((file) => response.setHeader("Content-Type", "image/webp").end(file))
          .catch(next);
      });
    },
    transform: {
      filter: { id: /\/src\/.*\.tsx?$/, code: "pictureUrl(" },
      handler: (code) => ({ code: withFiles(code, building), map: null }),
    },
  };
}
