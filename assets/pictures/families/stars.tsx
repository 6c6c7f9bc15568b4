// The level's stars, the stones of prestige, and star-shaped badges.

import { Gem } from "../drawing/gem.tsx";
import { Sparkle } from "../drawing/light.tsx";
import {
  emerald,
  gold,
  type Material,
  polishedGold,
  rose,
  ruby,
  sapphire,
  tangerine,
} from "../drawing/materials.ts";
import { star } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { Solid } from "../drawing/solid.tsx";
import type { Picture } from "../picture.ts";

/**
 * The materials of one star, from the outside in: `rim` fills the full star, and `face` the
 * smaller one on top of it.
 */
interface Look {
  rim: Material;
  face: Material;
  /** A second star behind, for those beyond the common levels. */
  behind?: Material;
}

const plain: Look = { rim: polishedGold, face: sapphire };
const team: Look = { rim: polishedGold, face: emerald };
const legendary: Look = { rim: ruby, face: gold, behind: polishedGold };

const levelStar = (size: number, { rim, face, behind }: Look): Picture => ({
  width: size,
  height: size,
  draw: () => {
    // At size 138 this gives 69, 64.17 and about 3.04; at 56 it gives 28, 26.04 and 1.23. The
    // floor of 1.2 takes over below a size of about 55 and keeps outlines from getting too thin.
    const [middle, radius, line] = [size / 2, size / 2 - size * 0.035, Math.max(1.2, size * 0.022)];
    // Only the radius follows `share`; centre and the other measures stay those of the full star,
    // so the layers remain concentric. The centre is 5% of the radius low, since a five-pointed
    // star reaches less far down than up.
    const form = (share: number, turn = 0) =>
      star(middle, middle + radius * 0.05, radius * share, radius * 0.16, 5, 0.62, turn);
    // Painted from back to front. The face at 0.84 leaves the rim showing, and the star behind is
    // turned by 0.1 so that its points come out between. The sparkle is for sizes above 100, thus
    // for 138 and not for 56.
    return (
      <g>
        {behind && <Solid path={form(0.96, 0.1)} material={behind} outline={line} rim={line} />}
        <Solid path={form(1)} material={rim} outline={line} rim={line} gloss={0} />
        <Solid path={form(0.84)} material={face} outline={line * 0.6} rim={line} shadow={0} gloss={0.42} />
        {size > 100 && <Sparkle x={middle - radius * 0.42} y={middle - radius * 0.3} radius={radius * 0.2} />}
      </g>
    );
  },
});

const burst = (material: Material): Picture => ({
  width: 120,
  height: 120,
  // Both stars have 14 points and one centre, so the inner one, 7 smaller, leaves an even golden
  // border.
  draw: () => (
    <g>
      <Solid path={star(60, 59, 56, 6, 14, 0.84)} material={polishedGold} outline={2.5} gloss={0} />
      <Solid path={star(60, 59, 49, 5, 14, 0.85)} material={material} outline={1.5} shadow={0} gloss={0.25} />
    </g>
  ),
});

export const stars = {
  star: levelStar(138, plain),
  "star-legendary": levelStar(138, legendary),
  "star-small": levelStar(56, plain),
  "star-small-legendary": levelStar(56, legendary),
  "team-star": levelStar(138, team),
  "team-star-small": levelStar(56, team),
  "badge-star-red": burst(ruby),
  "badge-star-orange": burst(tangerine),
  "gem-bg-prestige": {
    width: 120,
    height: 130,
    draw: () => (
      <g>
        <Gem x={60} y={63} radius={55} stretch={1.06} material={rose} sides={6} outline={4} />
        <Sparkle x={32} y={28} radius={16} />
      </g>
    ),
  },
  "gem-border-prestige": {
    width: 44,
    height: 50,
    draw: () => (
      <g>
        <Gem x={22} y={24} radius={20} stretch={1.08} material={polishedGold} sides={6} outline={1.5} />
        <Gem x={22} y={24} radius={14.5} stretch={1.08} material={rose} sides={6} outline={1} />
      </g>
    ),
  },
  "legendary-badge": {
    width: 164,
    height: 50,
    draw: () =>
      repeat(5, (index) => {
        // The sizes mirror around index 2, which lies at x = 22 + 60 = 82, the middle of the 164
        // wide picture.
        const size = [14, 18, 23, 18, 14][index] ?? 14;
        return (
          <Solid
            path={star(22 + 30 * index, 25, size, 3, 5, 0.58)}
            material={index === 2 ? ruby : gold}
            outline={2}
            rim={1.5}
          />
        );
      }),
  },
} satisfies Record<string, Picture>;
