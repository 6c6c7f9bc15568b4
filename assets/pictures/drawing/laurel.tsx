// The victor's wreath, open above.

import type { Material } from "./materials.ts";
import { onCircle } from "./paths.ts";
import { repeat } from "./repeat.ts";
import { Solid } from "./solid.tsx";

interface LaurelProps {
  x: number;
  y: number;
  radius: number;
  material: Material;
  leaves?: number;
  outline?: number;
}

export function Laurel({ x, y, radius, material, leaves = 7, outline = 1.5 }: LaurelProps) {
  // More leaves are shorter ones, so the wreath stays equally dense: at radius 100, seven leaves
  // are about 51 long.
  const long = (radius * 3.6) / leaves;
  const leaf = `M0 0C${long * 0.45} ${-long * 0.3} ${long * 0.4} ${-long * 0.8} 0 ${-long}C${-long * 0.28} ${-long * 0.7} ${-long * 0.3} ${-long * 0.25} 0 0Z`;
  return repeat(2 * leaves, (index) => {
    const side = index % 2 ? 1 : -1;
    // Two leaves in a row share a place, one on each side. For seven pairs it runs from 0.46 of a
    // turn to about 0.13, and stopping short of 0 leaves the opening.
    const along = 0.46 - (0.38 * Math.floor(index / 2)) / leaves;
    // A negative share goes round the other way, and the scale by `side` mirrors the leaf to
    // match.
    const [cx, cy] = onCircle(x, y, radius, along * side);
    return (
      <g
        transform={`translate(${cx.toFixed(1)} ${cy.toFixed(1)}) scale(${side} 1) rotate(${(along * 360 - 130).toFixed(0)})`}
      >
        <Solid path={leaf} material={material} outline={outline} rim={1} gloss={0} shadow={0} />
      </g>
    );
  });
}
