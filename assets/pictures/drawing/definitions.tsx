// Gradients, filters, clips and shapes that are shown many times are written where they are used. Each gets
// an id from its own content, and the finished drawing carries those that it refers to.

import { createHash } from "node:crypto";
import type { ReactElement, ReactNode } from "react";
import { renderToStaticMarkup } from "react-dom/server";

const definitions = new Map<string, string>();

/** Shapes as SVG text, rendered within an `svg` element so that they count as SVG. */
export const markupOf = (shapes: ReactNode): string =>
  renderToStaticMarkup(<svg>{shapes}</svg>).slice("<svg>".length, -"</svg>".length);

/** Keeps markup whose outermost element has no id yet, and gives it one: "#d" and ten digits. */
function defineMarkup(markup: string): string {
  const id = `d${createHash("sha1").update(markup).digest("hex").slice(0, 10)}`;
  definitions.set(
    id,
    markup.replace(/^<\w+/, (tag) => `${tag} id="${id}"`),
  );
  return `#${id}`;
}

/** Gives the reference to put into `fill`, `filter`, `clipPath` or `mask`. */
export const define = (element: ReactElement): string => `url(${defineMarkup(markupOf(element))})`;

/** Gives the reference to put into the `href` of `use`: for shapes that are shown many times. */
export const stamp = (shapes: ReactNode): string => defineMarkup(markupOf(<g>{shapes}</g>));

/** The definitions that a drawing needs, and those that these need in turn. */
export function definitionsOf(drawing: string): string {
  const found = new Map<string, string>();
  const collect = (markup: string) => {
    for (const [, id = ""] of markup.matchAll(/#(d[0-9a-f]{10})\b/g)) {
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
