// The body of every button: a lip below that gives it height, a glossy face above that sinks onto the lip
// under the finger.

import { falling } from "./paint.tsx";

type Colour = `#${string}`;

export interface ButtonColours {
  light: Colour;
  face: Colour;
  deep: Colour;
  lip: Colour;
  edge: Colour;
}

export const buttonColours = {
  gold: { light: "#fff3a0", face: "#ffd21f", deep: "#f59a00", lip: "#a84e00", edge: "#4a1c00" },
  green: { light: "#c9f76a", face: "#5fc91c", deep: "#2b9410", lip: "#125c0b", edge: "#06300a" },
  blue: { light: "#8fc0ff", face: "#2f7df2", deep: "#1754c4", lip: "#0c3283", edge: "#071a4a" },
  white: { light: "#ffffff", face: "#f4f1fa", deep: "#cfc8de", lip: "#8d83a6", edge: "#3a3150" },
  black: { light: "#6a6673", face: "#34313c", deep: "#17151c", lip: "#050407", edge: "#000000" },
} satisfies Record<string, ButtonColours>;

interface ButtonBodyProps {
  width: number;
  height: number;
  colours: ButtonColours;
  pressed: boolean;
  /** How far the face stands above its lip. */
  depth: number;
  corner: number;
}

export function ButtonBody({ width, height, colours, pressed, depth, corner }: ButtonBodyProps) {
  const sunk = pressed ? depth * 0.6 : 0;
  const x = 2;
  const faceWidth = width - 2 * x;
  const faceHeight = height - depth - 5;
  const top = 2 + sunk;
  return (
    <g>
      <rect
        x={x - 1}
        y={top + 2}
        width={faceWidth + 2}
        height={height - top - 3}
        rx={corner + 1}
        fill="#000"
        opacity={0.35}
      />
      <rect x={x} y={top} width={faceWidth} height={height - top - 3} rx={corner} fill={colours.edge} />
      <rect
        x={x + 1.5}
        y={top + 1.5}
        width={faceWidth - 3}
        height={height - top - 6}
        rx={corner - 1.5}
        fill={falling(colours.deep, `${colours.lip} 80%`, colours.lip)}
      />
      <rect
        x={x + 1.5}
        y={top + 1.5}
        width={faceWidth - 3}
        height={faceHeight - 3}
        rx={corner - 1.5}
        fill={
          pressed
            ? falling(colours.deep, colours.face)
            : falling(colours.light, `${colours.face} 45%`, colours.deep)
        }
      />
      <rect
        x={x + 4}
        y={top + 4}
        width={faceWidth - 8}
        height={(faceHeight - 8) * 0.46}
        rx={corner - 4}
        fill={falling("#ffffff", "#ffffff")}
        opacity={pressed ? 0.12 : 0.38}
      />
    </g>
  );
}
