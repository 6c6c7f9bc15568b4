// The ticket that pays for tours: a slip with a bite out of each side.

import type { Material } from "./materials.ts";
import { star } from "./paths.ts";
import { Solid } from "./solid.tsx";

/**
 * Draws the slip around its own origin, then turns it and moves it to x and y. All measures but
 * the small corner rounding follow from the width, and the star takes a material of its own.
 */
interface TicketProps {
  x: number;
  y: number;
  width: number;
  material: Material;
  mark: Material;
  turn?: number;
}

export function Ticket({ x, y, width, material, mark, turn = -18 }: TicketProps) {
  // Half width, half height and bite radius: a width of 200 gives 100, 60 and 15, so a slip of 200
  // by 120.
  const [w, h, bite] = [width / 2, width * 0.3, width * 0.075];
  const line = width * 0.035;
  // Runs clockwise; the arcs sweep the other way, which makes them cut inwards.
  const path = `M${-w + 4} ${-h}H${w - 4}Q${w} ${-h} ${w} ${-h + 4}V${-bite}A${bite} ${bite} 0 0 0 ${w} ${bite}V${h - 4}Q${w} ${h} ${w - 4} ${h}H${-w + 4}Q${-w} ${h} ${-w} ${h - 4}V${bite}A${bite} ${bite} 0 0 0 ${-w} ${-bite}V${-h + 4}Q${-w} ${-h} ${-w + 4} ${-h}Z`;
  return (
    <g transform={`translate(${x} ${y}) rotate(${turn})`}>
      <Solid path={path} material={material} outline={line} rim={line * 0.8} />
      <path
        d={`M${-w * 0.62} ${-h * 0.7}V${h * 0.7}M${w * 0.62} ${-h * 0.7}V${h * 0.7}`}
        stroke={material.outline}
        strokeOpacity={0.5}
        strokeWidth={line * 0.6}
        strokeDasharray={`${line} ${line}`}
      />
      <Solid
        path={star(0, h * 0.06, h * 0.78, h * 0.12, 5, 0.55)}
        material={mark}
        outline={line * 0.5}
        rim={line * 0.5}
        shadow={0}
      />
    </g>
  );
}
