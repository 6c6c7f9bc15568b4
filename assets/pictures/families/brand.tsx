// The name of the game.

import { Coin } from "../drawing/coin.tsx";
import { Glow, Rays, Sparkle } from "../drawing/light.tsx";
import { gold } from "../drawing/materials.ts";
import { Thing } from "../drawing/thing.tsx";
import { SmallTitle } from "../drawing/title.tsx";
import type { Picture } from "../picture.ts";

/**
 * Draws the game's name in two logos, one before a glow and one below a coin. Both take text,
 * font, size and colours from one component and give only the place and the room for the letters,
 * so a change there reaches both. At size 36 the outline is 36 / 12 = 3 wide.
 */
const Name = (place: { x: number; y: number; width: number }) => (
  <SmallTitle {...place} text="Quillora" font="saloon" size={36} material={gold} frame="#4a0a78" />
);

export const brand = {
  logo: {
    width: 148,
    height: 72,
    draw: () => (
      <g>
        <Glow x={74} y={38} radius={36} colour="#ff8fe0" strength={0.7} />
        <Thing name="crown" x={74} y={15} size={30} />
        <Name x={74} y={54} width={128} />
        <Sparkle x={20} y={28} radius={8} />
      </g>
    ),
  },
  "logo-blob": {
    width: 154,
    height: 128,
    // The crown follows the coin to lie over its upper rim; the name stands at 107, below the
    // coin's lower edge at 44 + 37 = 81.
    draw: () => (
      <g>
        <Rays x={77} y={64} radius={64} count={18} colour="#ffd84a" strength={0.65} />
        <Coin x={77} y={44} radius={37} />
        <Thing name="crown" x={77} y={13} size={34} />
        <Name x={77} y={107} width={142} />
        <Sparkle x={126} y={32} radius={12} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
