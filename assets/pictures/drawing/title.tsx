// Letters for great moments: standing out of the picture, in a broad dark frame, each line as wide as there is room.

import { type Line, letters } from "./lettering.ts";
import type { Material } from "./materials.ts";
import type { Stop } from "./paint.tsx";
import { Solid } from "./solid.tsx";

interface TitleProps extends Line {
  material: Material;
  /** Colour of the frame around all letters. */
  frame?: Stop;
}

export function Title({ material, frame = "#3a0648", ...line }: TitleProps) {
  const path = letters(line);
  const unit = line.size / 100;
  return (
    <g strokeLinejoin="round">
      <path
        d={path}
        fill={frame}
        stroke={frame}
        strokeWidth={22 * unit}
        transform={`translate(0 ${7 * unit})`}
      />
      <path d={path} fill={frame} stroke={frame} strokeWidth={22 * unit} />
      <path d={path} fill="none" stroke="#ffffff" strokeOpacity={0.9} strokeWidth={15 * unit} />
      <Solid
        path={path}
        material={material}
        outline={4.5 * unit}
        rim={2.5 * unit}
        gloss={0.35}
        shadow={4 * unit}
      />
    </g>
  );
}

/** Where the letters stay small: their frame alone, because a white line would blur in them. */
export const SmallTitle = ({ material, frame = "#3a0648", ...line }: TitleProps) => (
  <Solid
    path={letters(line)}
    material={{ ...material, outline: frame }}
    outline={line.size / 12}
    rim={line.size / 40}
    gloss={0}
    shadow={line.size / 20}
  />
);
