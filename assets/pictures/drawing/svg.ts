// A picture as SVG text, the form in which it is drawn and by which a change of it is known.

import type { Picture } from "../picture.ts";
import { definitionsOf, markupOf } from "./definitions.tsx";

export function svgOf({ width, height, draw }: Picture): string {
  const drawing = markupOf(draw());
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><defs>${definitionsOf(drawing)}</defs>${drawing}</svg>`;
}
