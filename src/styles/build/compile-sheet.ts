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
  const { css, keys } = readRules(file);
  const basedOn = new Set<string>();

  const classesOf = (name: string): string[] => {
    const bases = Object.values(keys).find((key) => key.name === name)?.composes ?? [];
    const inherited = bases.flatMap((base) => {
      if (base.type !== "dependency") return classesOf(base.name);
      const sheet = createRequire(file).resolve(base.specifier);
      basedOn.add(sheet);
      const classes = compileSheet(sheet).classes[base.name];
      if (!classes) throw new Error(`${file}: there is no "${base.name}" in ${base.specifier}`);
      return classes.split(" ");
    });
    return [name, ...inherited];
  };

  const classes: Sheet["classes"] = {};
  for (const [key, { name }] of Object.entries(keys).sort())
    classes[key] = [...new Set(classesOf(name))].join(" ");
  return { css, classes, basedOn: [...basedOn] };
}

type Rules = { text: string; css: string; keys: CSSModuleExports };

/** Sheets that many others build on are asked for often. */
const known = new Map<string, Rules>();

function readRules(file: string): Rules {
  const text = readFileSync(file, "utf8");
  const rules = known.get(file);
  if (rules?.text === text) return rules;
  try {
    const scoped = scopeOf(file);
    const { code, exports } = transform({
      filename: file,
      code: Buffer.from(layouts + withPictures(text)),
      drafts: { customMedia: true },
      include: Features.CustomMediaQueries,
      cssModules: { pattern: scoped("[local]"), animation: false, container: false, grid: false },
      visitor: composeVisitors([layoutPixels(), movementNames(scoped)]),
    });
    const fresh = { text, css: code.toString(), keys: exports ?? {} };
    known.set(file, fresh);
    return fresh;
  } catch (error) {
    throw new Error(`${file}: ${error instanceof Error ? error.message : error}`, { cause: error });
  }
}

/** Readable in every build: sheet, key, and a hash that keeps apart two sheets of one name. */
function scopeOf(file: string) {
  const hash = createHash("sha1").update(relative(styles, file)).digest("hex").slice(0, 4);
  return (key: string) => `${basename(file, ".module.css")}_${key}_${hash}`;
}
