// What belongs to the arcade rooms: their name in neon, their points, their results.

import { Sparkles } from "../drawing/light.tsx";
import { amethyst, gold, rose, sapphire } from "../drawing/materials.ts";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { Title } from "../drawing/title.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * Pairs each picture name with a fixed size and a function that draws it, built from shared
 * things, symbols and letters. The disc with a star is used alone, in the logo and beside the slot
 * machine; its outlines, rim and star are shares of its radius, so it keeps its proportions at 26
 * as well as at 15. Within a group the order of elements is the order of painting, and what comes
 * later covers what came before.
 */
const Point = ({ x, y, radius }: { x: number; y: number; radius: number }) => (
  <g>
    <Solid path={ellipse(x, y, radius)} material={sapphire} outline={radius / 8} rim={radius / 10} />
    <SolidSymbol name="star-fill" x={x} y={y - 1} size={1.4 * radius} material={gold} outline={radius / 14} />
  </g>
);

/** One end of a ribbon, which lies behind its middle. */
const RibbonEnd = ({ x, outwards }: { x: number; outwards: 1 | -1 }) => (
  <Solid
    path={polygon(
      [
        [x, 22],
        [x + 92 * outwards, 22],
        [x + 68 * outwards, 52],
        [x + 92 * outwards, 82],
        [x, 82],
      ],
      3,
    )}
    material={amethyst}
    outline={3}
    rim={2}
    gloss={0}
  />
);

/**
 * In the leaderboard title the ribbon ends must come before the middle. The middle spans 78 to 482
 * and hides 32 units of each end, which start at 110 and 450. With outwards -1 the left tips reach
 * 110 - 92 = 18 and the notch 110 - 68 = 42.
 */
export const arcade = {
  "arcade-point-icon": picture(48, 48, () => <Point x={24} y={23} radius={20} />),
  "arcade-logo": picture(560, 200, () => (
    <g>
      <Thing name="joystick" x={92} y={92} size={132} turn={-12} />
      <Title text="ARCADE" font="heavyItalic" size={118} x={312} y={140} width={400} material={rose} />
      <Point x={500} y={42} radius={26} />
      <Sparkles x={30} y={14} width={500} height={170} count={8} seed={4} size={20} />
    </g>
  )),
  /** The word is written on it by the screen. */
  "leaderboard-title": picture(560, 96, () => (
    <g>
      <RibbonEnd x={110} outwards={-1} />
      <RibbonEnd x={450} outwards={1} />
      <Solid path={box(78, 8, 404, 68, 12)} material={rose} outline={3.5} rim={3} gloss={0.2} />
      <Thing name="trophy" x={66} y={46} size={72} turn={-8} />
      <Thing name="trophy" x={494} y={46} size={72} turn={8} />
    </g>
  )),
  "arcade-spins": picture(160, 120, () => (
    <g>
      <Thing name="slot-machine" x={76} y={60} size={104} />
      <Point x={130} y={88} radius={22} />
      <Point x={128} y={32} radius={15} />
    </g>
  )),
} satisfies Record<string, Picture>;
