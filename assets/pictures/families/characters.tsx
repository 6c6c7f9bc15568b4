// The company of the fair: animals in their Sunday best, and the fruits of the machines.

import { Glow, Sparkles } from "../drawing/light.tsx";
import { Thing } from "../drawing/thing.tsx";
import type { Picture } from "../picture.ts";

interface CharacterProps {
  head: string;
  x: number;
  /** Where the chin is. */
  y: number;
  size: number;
  hat?: string;
  turn?: number;
}

/** A head with a hat that sits well on any of them. */
const Character = ({ head, x, y, size, hat, turn = 0 }: CharacterProps) => (
  <g transform={`rotate(${turn} ${x} ${y})`}>
    <Thing name={head} x={x} y={y - size * 0.5} size={size} />
    {hat && <Thing name={hat} x={x} y={y - size * (hat === "crown" ? 0.99 : 1.06)} size={size * 0.56} />}
  </g>
);

/** Along the lower edge of a screen. */
export const Company = () => (
  <g>
    <Character head="koala" x={96} y={800} size={210} turn={-6} />
    <Character head="unicorn" x={1266} y={800} size={230} turn={6} />
    <Character head="panda" x={296} y={806} size={240} hat="top-hat" turn={-4} />
    <Character head="tiger-face" x={1060} y={806} size={240} hat="top-hat" turn={4} />
    <Character head="fox" x={500} y={812} size={240} turn={-3} />
    <Character head="bear" x={862} y={812} size={240} turn={3} />
    <Character head="lion" x={683} y={812} size={290} hat="crown" />
  </g>
);

export const characters = {
  "character-group": {
    width: 540,
    height: 200,
    draw: () => (
      <g>
        <Glow x={270} y={120} radius={120} />
        <Character head="koala" x={54} y={204} size={92} turn={-5} />
        <Character head="unicorn" x={486} y={204} size={96} turn={5} />
        <Character head="panda" x={140} y={206} size={108} turn={-3} />
        <Character head="tiger-face" x={400} y={206} size={108} turn={3} />
        <Character head="lion" x={270} y={206} size={138} hat="crown" />
      </g>
    ),
  },
  "left-fruit": {
    width: 60,
    height: 350,
    draw: () => (
      <g>
        <Thing name="cherries" x={30} y={40} size={54} turn={-10} />
        <Thing name="lemon" x={32} y={108} size={50} turn={14} />
        <Thing name="grapes" x={29} y={176} size={54} />
      </g>
    ),
  },
  "right-fruit": {
    width: 60,
    height: 350,
    draw: () => (
      <g>
        <Thing name="watermelon" x={30} y={40} size={54} turn={8} />
        <Thing name="strawberry" x={30} y={108} size={50} turn={-12} />
        <Thing name="tangerine" x={30} y={176} size={52} />
      </g>
    ),
  },
  "side-sparkles": {
    width: 110,
    height: 290,
    draw: () => (
      <g>
        <Glow x={0} y={106} radius={104} strength={0.5} />
        <Sparkles x={16} y={20} width={74} height={172} count={12} seed={8} size={18} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
