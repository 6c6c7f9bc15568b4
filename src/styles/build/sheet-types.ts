// Writes beside each sheet the type of its class map, so that the compiler knows every key. These files are not
// kept in git: the check, the build and the development server write them anew.

import { existsSync, readdirSync, rmSync } from "node:fs";
import { resolve } from "node:path";
import { saveFile } from "#assets/made-files.ts";
import { compileSheet } from "./compile-sheet.ts";

const source = resolve(import.meta.dirname, "../..");
const sheetEnding = ".module.css";
const typesEnding = ".module.d.css.ts";

export function writeSheetTypes(sheet: string): void {
  const keys = Object.keys(compileSheet(sheet).classes).map(
    (key) => `  readonly ${JSON.stringify(key)}: string;\n`,
  );
  saveFile(
    sheet.replace(sheetEnding, typesEnding),
    `declare const classes: {\n${keys.join("")}};\nexport default classes;\n`,
  );
}

/** Returns what is wrong with the sheets, in a line for each. */
export function writeAllSheetTypes(): string[] {
  const files = readdirSync(source, { recursive: true, encoding: "utf8" }).map((file) =>
    resolve(source, file),
  );
  const sheets = files.filter((file) => file.endsWith(sheetEnding));
  for (const types of files.filter((file) => file.endsWith(typesEnding))) {
    if (!existsSync(types.replace(typesEnding, sheetEnding))) rmSync(types, { force: true });
  }
  return sheets.flatMap((sheet) => {
    try {
      writeSheetTypes(sheet);
      return [];
    } catch (error) {
      return `${error instanceof Error ? error.message : error}`;
    }
  });
}
