// The name of the game.

import { Coin } from "../drawing/coin.tsx";
import { Glow, Rays, Sparkle } from "../drawing/light.tsx";
import { gold } from "../drawing/materials.ts";
import { Thing } from "../drawing/thing.tsx";
import { Title } from "../drawing/title.tsx";
import type { Picture } from "../picture.ts";

export const brand = {
  logo: {
    width: 148,
    height: 72,
    draw: () => (
      <g>
        <Glow x={74} y={38} radius={36} colour="#ff8fe0" strength={0.7} />
        <Thing name="crown" x={74} y={15} size={30} />
        <Title
          text="Quillora"
          font="saloon"
          size={31}
          x={74}
          y={54}
          width={134}
          material={gold}
          frame="#4a0a78"
        />
        <Sparkle x={20} y={28} radius={8} />
      </g>
    ),
  },
  "logo-blob": {
    width: 154,
    height: 128,
    draw: () => (
      <g>
        <Rays x={77} y={60} radius={77} count={18} colour="#ffd84a" strength={0.65} />
        <Coin x={77} y={44} radius={37} />
        <Thing name="crown" x={77} y={13} size={34} />
        <Title
          text="Quillora"
          font="saloon"
          size={34}
          x={77}
          y={106}
          width={138}
          material={gold}
          frame="#4a0a78"
        />
        <Sparkle x={126} y={32} radius={12} />
      </g>
    ),
  },
} satisfies Record<string, Picture>;
