// The body of every button: a lip below that gives it height, a glossy face above that sinks onto the lip
// under the finger and takes what stands on it along.

import type { ReactNode } from "react";
import type { Material } from "./materials.ts";
import { falling, withoutPlace } from "./paint.tsx";
import { box } from "./paths.ts";
import { Solid } from "./solid.tsx";

interface ButtonBodyProps {
  /** The face at rest; the lip reaches below it. */
  x: number;
  y: number;
  width: number;
  height: number;
  corner: number;
  /** How far the face stands above the ground. */
  depth: number;
  material: Material;
  pressed: boolean;
  /** What stands on the face. */
  children?: ReactNode;
}

/** Under the finger the face loses its light: dark above, its own colour below. */
const shaded = (material: Material): Material => ({
  ...material,
  body: material.body.slice(1).reverse().map(withoutPlace),
  shine: 0.1,
});

export function ButtonBody({
  x,
  y,
  width,
  height,
  corner,
  depth,
  material,
  pressed,
  children,
}: ButtonBodyProps) {
  const sunk = pressed ? depth * 0.65 : 0;
  const top = y + sunk;
  const lip = box(x, top, width, height + depth - sunk, corner);
  const gloss = { inset: corner * 0.16 + 2, height: height * 0.42 };
  return (
    <g>
      {/* The shade is opaque: sheets put a wide button together from two halves that overlap. */}
      <path
        d={lip}
        fill={material.outline}
        stroke={material.outline}
        strokeWidth={4}
        transform="translate(0 2)"
      />
      <path d={lip} fill={material.outline} stroke={material.outline} strokeWidth={4} />
      <path d={lip} fill={withoutPlace(material.body.at(-1) ?? material.outline)} />
      <path d={lip} fill={falling("#00000033 50%", "#00000080")} />
      <Solid
        path={box(x, top, width, height, corner)}
        material={pressed ? shaded(material) : material}
        outline={0}
        gloss={0}
        rim={1.8}
      />
      {!pressed && (
        <path
          d={box(x + gloss.inset, top + 3, width - 2 * gloss.inset, gloss.height, corner - 3)}
          fill={falling("#ffffff90", "#ffffff26")}
        />
      )}
      <g transform={sunk ? `translate(0 ${sunk})` : undefined}>{children}</g>
    </g>
  );
}
