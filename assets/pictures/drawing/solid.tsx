// The one way that things get a body here: a thick soft outline, a shadow below, colour that darkens
// downwards, light along the upper edge, shade along the lower, and a gloss like on wet paint.

import type { Material } from "./materials.ts";
import { clippedTo, falling, round } from "./paint.tsx";

interface SolidProps {
  path: string;
  material: Material;
  /** Width of the dark line around. */
  outline?: number;
  /** Width of the light and the shade along the edges. */
  rim?: number;
  gloss?: number;
  shadow?: number;
}

const alpha = (share: number) =>
  Math.round(255 * share)
    .toString(16)
    .padStart(2, "0");

export function Solid({
  path,
  material,
  outline = 3,
  rim = 2.5,
  gloss = 0.35,
  shadow = outline,
}: SolidProps) {
  const inside = clippedTo(path);
  return (
    <g strokeLinejoin="round">
      {shadow > 0 && (
        <path
          d={path}
          transform={`translate(0 ${shadow})`}
          fill="#000"
          stroke="#000"
          strokeWidth={2 * outline}
          fillOpacity={0.35}
          strokeOpacity={0.35}
        />
      )}
      {outline > 0 && (
        <path d={path} fill={material.outline} stroke={material.outline} strokeWidth={2 * outline} />
      )}
      <path d={path} fill={falling(...material.body)} />
      <g clipPath={inside} fill="none" strokeWidth={2 * rim}>
        <path d={path} stroke={falling("#00000000 50%", `${material.outline}99`)} />
        <path d={path} stroke={falling(`#ffffff${alpha(material.shine)}`, "#ffffff00 48%")} />
      </g>
      {gloss > 0 && (
        <path
          d={path}
          fill={round(
            0.5,
            -0.5,
            1,
            `#ffffff${alpha(gloss * 1.4)}`,
            `#ffffff${alpha(gloss * 0.5)} 99%`,
            "#ffffff00",
          )}
        />
      )}
    </g>
  );
}
