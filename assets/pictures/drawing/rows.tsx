// Controls show all their states from one picture, row by row.

import type { ReactNode } from "react";
import type { Picture } from "../picture.ts";
import { repeat } from "./repeat.ts";

/** A picture of equal cells, one under the other. */
export const rows = (
  width: number,
  height: number,
  count: number,
  draw: (row: number) => ReactNode,
): Picture => ({
  width,
  height: height * count,
  draw: () => repeat(count, (row) => <g transform={`translate(0 ${row * height})`}>{draw(row)}</g>),
});
