// Brings the sheets into the app. A component imports `button.module.css` and gets its class map; with the map
// come the sheet's rules, once, after those of the sheets that it builds on.

import type { Plugin } from "vite";
import { compileSheet } from "./compile-sheet.ts";
import { withPictureFiles } from "./sheet-pictures.ts";
import { writeAllSheetTypes, writeSheetTypes } from "./sheet-types.ts";

const sheetEnding = ".module.css";
const mapEnding = ".module.css.js";
const rulesEnding = ".rules.css";

/** What the start loads up to the lobby's games. It has all that its own looks build on. */
const firstScreens =
  /(app\/main\.ts|app\/screens\.tsx|page\/lobby\.tsx|filtered-list\.tsx|skyscraper\/slides\.tsx)$/;

function isNeededFirst(id: string, importersOf: (id: string) => readonly string[]) {
  const found = new Set([id]);
  for (const module of found) {
    if (firstScreens.test(module)) return true;
    for (const importer of importersOf(module)) found.add(importer);
  }
  return false;
}

export function sheets(): Plugin {
  let isTest = false;
  let isBuild = false;
  return {
    name: "sheets",
    enforce: "pre",
    // Two files hold all rules: in files of their own, a base loaded late would win over what builds on it.
    config: () => ({
      build: {
        rolldownOptions: {
          output: {
            codeSplitting: {
              groups: [
                {
                  name: (id, build) =>
                    isNeededFirst(id, (module) => build.getModuleInfo(module)?.importers ?? [])
                      ? "looks"
                      : "further-looks",
                  test: /\.rules\.css$/,
                  priority: 1,
                },
              ],
            },
          },
        },
      },
    }),
    configResolved({ mode, command }) {
      isTest = mode === "test";
      isBuild = command === "build";
    },
    buildStart() {
      if (isTest) return;
      const faults = writeAllSheetTypes().join("\n");
      if (faults && isBuild) this.error(faults);
      if (faults) this.warn(faults);
    },
    resolveId: {
      filter: { id: /\.(module\.css|module\.css\.js|rules\.css)$/ },
      async handler(source, importer) {
        const ending = source.endsWith(rulesEnding) ? rulesEnding : mapEnding;
        const sheet = await this.resolve(source.replace(ending, sheetEnding), importer, { skipSelf: true });
        return sheet?.id.replace(sheetEnding, ending);
      },
    },
    load: {
      filter: { id: /\.(module\.css\.js|rules\.css)$/ },
      handler(id) {
        const isRules = id.endsWith(rulesEnding);
        const file = id.replace(isRules ? rulesEnding : mapEnding, sheetEnding);
        this.addWatchFile(file);
        const { css, classes, basedOn } = compileSheet(file);
        // Unit tests see class names, but no looks.
        if (isRules) return isTest ? "" : withPictureFiles(css);
        writeSheetTypes(file);
        const imports = [...basedOn, file.replace(sheetEnding, rulesEnding)].map(
          (path) => `import "${path}";`,
        );
        // What sheets only build upon, no component asks for.
        const map = JSON.stringify(classes, (key, look) => (key.startsWith("ps-") ? undefined : look));
        return `${imports.join("\n")}\nexport default ${map};`;
      },
    },
    hotUpdate({ file }) {
      if (!file.endsWith(sheetEnding)) return;
      const { moduleGraph } = this.environment;
      return [mapEnding, rulesEnding].flatMap(
        (ending) => moduleGraph.getModuleById(file.replace(sheetEnding, ending)) ?? [],
      );
    },
  };
}
