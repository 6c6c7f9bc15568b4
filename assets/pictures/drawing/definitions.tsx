// Gradients, filters, clips and masks are written where they are used. Each gets an id from its own content,
// and the finished drawing carries those that it refers to.

import { createHash } from "node:crypto";
import { cloneElement, type ReactElement, type ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";

const definitions = new Map<string, string>();

/** Shapes as SVG text, rendered within an `svg` element so that they count as SVG. */
export const markupOf = (shapes: ReactNode): string =>
  renderToStaticMarkup(<svg>{shapes}</svg>).slice("<svg>".length, -"</svg>".length);

/** Gives the reference to put into `fill`, `filter`, `clipPath` or `mask`. */
export function define(element: ReactElement<{ id?: string }>): string {
  const id = `d${createHash("sha1").update(markupOf(element)).digest("hex").slice(0, 10)}`;
  if (!definitions.has(id)) {
    definitions.set(id, markupOf(cloneElement(element, { id })));
  }
  return `url(#${id})`;
}

/** The definitions that a drawing needs, and those that these need in turn. */
export function definitionsOf(drawing: string): string {
  const found = new Map<string, string>();
  const collect = (markup: string) => {
    for (const [, id = ""] of markup.matchAll(/url\(#(d[0-9a-f]{10})\)/g)) {
      const definition = definitions.get(id);
      if (definition && !found.has(id)) {
        found.set(id, definition);
        collect(definition);
      }
    }
  };
  collect(drawing);
  return [...found.values()].join("");
}
