// Brings the sheets into the app. A component imports `button.module.css` and gets its class map; with the map
// come the sheet's rules, once, after those of the sheets that it builds on.

import type { Plugin } from "vite";
import { compileSheet } from "./compile-sheet.ts";
import { writeAllSheetTypes, writeSheetTypes } from "./sheet-types.ts";

const sheetEnding = ".module.css";
const mapEnding = ".module.css.js";
const rulesEnding = ".rules.css";

export function sheets(): Plugin {
  return {
    name: "sheets",
    enforce: "pre",
    buildStart: writeAllSheetTypes,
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
        if (isRules) return css;
        writeSheetTypes(file);
        const imports = [...basedOn, file.replace(sheetEnding, rulesEnding)].map(
          (path) => `import "${path}";`,
        );
        return `${imports.join("\n")}\nexport default ${JSON.stringify(classes)};`;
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
