// Brings the sheets into the app. A component imports `button.module.css` and gets its class map; with the map
// come the sheet's rules, once, after those of the sheets that it builds on.

import type { Plugin } from "vite";
import { compileSheet } from "./compile-sheet.ts";
import { writeAllSheetTypes, writeSheetTypes } from "./sheet-types.ts";

const sheetFile = /\.module\.css$/;
const classMap = /\.module\.css\.js$/;
const rules = /\.rules\.css$/;

export function sheets(): Plugin {
  return {
    name: "sheets",
    enforce: "pre",
    buildStart: writeAllSheetTypes,
    resolveId: {
      filter: { id: [sheetFile, classMap, rules] },
      async handler(source, importer) {
        if (!sheetFile.test(source)) return source;
        const sheet = await this.resolve(source, importer, { skipSelf: true });
        return sheet && `${sheet.id}.js`;
      },
    },
    load: {
      filter: { id: [classMap, rules] },
      handler(id) {
        const file = id.replace(classMap, ".module.css").replace(rules, ".module.css");
        this.addWatchFile(file);
        const { css, classes, basedOn } = compileSheet(file);
        if (rules.test(id)) return css;
        writeSheetTypes(file);
        const imports = [...basedOn, file.replace(sheetFile, ".rules.css")];
        return `${imports.map((path) => `import "${path}";`).join("\n")}
export default ${JSON.stringify(classes)};`;
      },
    },
    hotUpdate({ file }) {
      if (!sheetFile.test(file)) return;
      const { moduleGraph } = this.environment;
      return [`${file}.js`, file.replace(sheetFile, ".rules.css")].flatMap(
        (id) => moduleGraph.getModuleById(id) ?? [],
      );
    },
  };
}
