// A cut stone: facets that catch the light from above, each a flat piece of one colour.

import type { Material } from "./materials.ts";
import { falling, type Stop, withoutPlace } from "./paint.tsx";
import { onCircle, polygon } from "./paths.ts";
import { repeat } from "./repeat.ts";

interface GemProps {
  x: number;
  y: number;
  radius: number;
  material: Material;
  sides?: number;
  /** Height by width. */
  stretch?: number;
  outline?: number;
}

export function Gem({ x, y, radius, material, sides = 8, stretch = 1, outline = 3 }: GemProps) {
  // Half a step of offset puts the middle of facet `index` at `(index + 1) / sides` of a turn,
  // which is the angle that the light below reckons with.
  const corner = (size: number, index: number) => onCircle(0, 0, radius * size, (index + 0.5) / sides);
  const ring = (size: number) => polygon(Array.from({ length: sides }, (_, index) => corner(size, index)));
  const colours = material.body.map(withoutPlace);
  return (
    <g transform={`translate(${x} ${y}) scale(1 ${stretch})`} strokeLinejoin="round">
      <path
        d={ring(1)}
        fill="#00000059"
        stroke="#00000059"
        strokeWidth={2 * outline}
        transform={`translate(0 ${outline})`}
      />
      <path d={ring(1)} fill={material.outline} stroke={material.outline} strokeWidth={2 * outline} />
      {repeat(sides, (index) => {
        // Two outer corners, then the inner two in reverse, so that the outline doesn't cross
        // itself. For the last facet `index + 1` comes round to the first corner.
        const [a, b, c, d] = [
          corner(1, index),
          corner(1, index + 1),
          corner(0.6, index + 1),
          corner(0.6, index),
        ];
        // Turned up to the light the facet is bright, turned down it is deep.
        const height = (1 - Math.cos(((index + 1) / sides) * 2 * Math.PI)) / 2;
        // Odd facets go one colour deeper, so that neighbours differ. With eight sides, facet 0
        // has height 0.15 and takes colour 0, facet 1 has 0.5 and takes 2, and facet 3 has 1 and
        // would take 4, but is held at 3. A material with fewer colours falls back to white.
        const fill: Stop = colours[Math.min(3, Math.floor(height * 3.2) + (index % 2))] ?? "#ffffff";
        return <path d={polygon([a, b, c, d])} fill={fill} stroke="#ffffff59" strokeWidth={radius * 0.015} />;
      })}
      <path
        d={ring(0.6)}
        fill={falling(...material.body.slice(0, 3).map(withoutPlace))}
        stroke="#ffffffa0"
        strokeWidth={radius * 0.03}
      />
      <path
        d={polygon([corner(0.56, sides - 2), corner(0.56, sides - 1), [0, -radius * 0.05]])}
        fill="#ffffff80"
      />
    </g>
  );
}
