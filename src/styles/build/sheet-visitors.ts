// What a sheet writes in short, and what the page gets.

import { readFileSync } from "node:fs";
import { resolve } from "node:path";
import type { CustomAtRules, Visitor } from "lightningcss";

type SheetVisitor = Visitor<CustomAtRules>;

/**
 * Sheets give their sizes in pixels of the tablet layout. As `rem` they follow the root text size, which on
 * phones is half as large. Inside a phone rule, pixels are the phone's own. Hairlines of up to 1px stay, and so do
 * the sizes of the screen in media queries. A 32nd has an end, unlike a 24th: thin lines cut short would go missing.
 */
export function layoutPixels(): SheetVisitor {
  const rootTextSizes = [32];
  const current = () => rootTextSizes.at(-1) ?? 32;
  let inQuery = false;
  return {
    Rule: {
      media({ value }) {
        const isForPhones = JSON.stringify(value.query).includes('"--phone"');
        rootTextSizes.push(isForPhones ? 16 : current());
      },
    },
    RuleExit(rule) {
      if (rule.type === "media") rootTextSizes.pop();
    },
    MediaQuery() {
      inQuery = true;
    },
    MediaQueryExit() {
      inQuery = false;
    },
    Length({ unit, value }) {
      if (unit !== "px" || inQuery || Math.abs(value) <= 1) return;
      return { unit: "rem", value: value / current() };
    },
  };
}

const sharedMovements = readFileSync(resolve(import.meta.dirname, "../animations.css"), "utf8").match(
  /(?<=@keyframes )\S+/g,
);

/** The shared movements have one name everywhere; a sheet's own are only its own. */
export function movementNames(scoped: (name: string) => string): SheetVisitor {
  let inComposes = false;
  return {
    Rule: {
      keyframes({ value }) {
        if (sharedMovements?.includes(value.name.value)) {
          throw new Error(`"${value.name.value}" is a shared movement: take another name`);
        }
      },
    },
    Declaration: {
      composes({ property }) {
        if (property === "unparsed") {
          throw new Error('A key named as a word of CSS, such as "default", needs a "ps-" base to build on');
        }
        inComposes = true;
      },
    },
    DeclarationExit: {
      composes() {
        inComposes = false;
      },
    },
    CustomIdent(name) {
      if (!inComposes && !sharedMovements?.includes(name)) return scoped(name);
    },
  };
}
