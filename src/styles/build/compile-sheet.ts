// Turns one sheet (`*.module.css`) into plain rules and its class map. What a sheet may write is told in
// ../README.md.

import { createHash } from "node:crypto";
import { readFileSync } from "node:fs";
import { createRequire } from "node:module";
import { basename, relative, resolve } from "node:path";
import { type CSSModuleExports, composeVisitors, Features, transform } from "lightningcss";
import { withPictures } from "./sheet-pictures.ts";
import { layoutPixels, movementNames } from "./sheet-visitors.ts";

const styles = resolve(import.meta.dirname, "..");
const layouts = readFileSync(resolve(styles, "layouts.css"), "utf8").replaceAll("\n", " ");

export type Sheet = {
  /** The sheet's own rules, without those of the sheets that it builds on. */
  css: string;
  /** For each key its class and all classes that it builds on. */
  classes: Record<string, string>;
  /** The sheets that it builds on. Their rules must stand before its own. */
  basedOn: string[];
};

export function compileSheet(file: string): Sheet {
  try {
    const scoped = scopeOf(file);
    const { code, exports } = transform({
      filename: file,
      code: Buffer.from(layouts + withPictures(readFileSync(file, "utf8"))),
      drafts: { customMedia: true },
      include: Features.CustomMediaQueries,
      cssModules: { pattern: scoped("[local]"), animation: false, container: false, grid: false },
      visitor: composeVisitors([layoutPixels(), movementNames(scoped)]),
    });
    return { css: code.toString(), ...compose(file, exports ?? {}) };
  } catch (error) {
    throw new Error(`${file}: ${error instanceof Error ? error.message : error}`, { cause: error });
  }
}

/** Readable in every build: sheet, key, and a hash that keeps apart two sheets of one name. */
function scopeOf(file: string) {
  const hash = createHash("sha1").update(relative(styles, file)).digest("hex").slice(0, 4);
  return (key: string) => `${basename(file, ".module.css")}_${key}_${hash}`;
}

function compose(file: string, exports: CSSModuleExports): Pick<Sheet, "classes" | "basedOn"> {
  const sheets = new Map<string, Sheet>();

  const sheetAt = (specifier: string) => {
    const path = createRequire(file).resolve(specifier);
    const sheet = sheets.get(path) ?? compileSheet(path);
    sheets.set(path, sheet);
    return sheet;
  };

  const classesOf = (name: string): string[] => {
    const bases = Object.values(exports).find((entry) => entry.name === name)?.composes ?? [];
    const inherited = bases.flatMap((base) => {
      if (base.type !== "dependency") return classesOf(base.name);
      const classes = sheetAt(base.specifier).classes[base.name];
      if (!classes) throw new Error(`There is no "${base.name}" in ${base.specifier}`);
      return classes.split(" ");
    });
    return [name, ...inherited];
  };

  const classes = Object.entries(exports).map(([key, { name }]) => [
    key,
    [...new Set(classesOf(name))].join(" "),
  ]);
  return { classes: Object.fromEntries(classes.sort()), basedOn: [...sheets.keys()] };
}
