// What a new level brings, and what it opens.

import { Bust } from "../drawing/bust.tsx";
import { Coin, CoinStack } from "../drawing/coin.tsx";
import { Gem } from "../drawing/gem.tsx";
import { Confetti, Glow, Sparkle } from "../drawing/light.tsx";
import { emerald, gold, polishedGold, rose, ruby, sapphire, silver } from "../drawing/materials.ts";
import { box, polygon } from "../drawing/paths.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { Thing } from "../drawing/thing.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * The point (x, y) is the middle of the arrow head's base, not of the whole arrow. The head rises
 * by size above it, and the shaft hangs 0.9 of size below, 0.84 of size wide. With (68, 40) and
 * size 25 the tip is at y 15, the head spans x 43 to 93, and the shaft spans 57.5 to 78.5 and ends
 * at y 62.5. The corners go around the outline in order, because another order would make the
 * sides cross.
 */
const upwards = (x: number, y: number, size: number) =>
  polygon(
    [
      [x, y - size],
      [x + size, y],
      [x + size * 0.42, y],
      [x + size * 0.42, y + size * 0.9],
      [x - size * 0.42, y + size * 0.9],
      [x - size * 0.42, y],
      [x - size, y],
    ],
    3,
  );

/** Shut, and open with all that is in it. */
const chest = (isOpen: boolean) => (
  <g>
    {isOpen && <Glow x={34} y={30} radius={32} strength={0.7} />}
    {isOpen && [18, 34, 50].map((x) => <Coin key={x} x={x} y={32} radius={10} />)}
    <Solid
      path={isOpen ? box(7, 5, 54, 18, [12, 12, 3, 3]) : box(6, 10, 56, 26, [16, 16, 3, 3])}
      material={ruby}
      outline={3}
      rim={2}
    />
    <Solid path={box(5, 34, 58, 30, [3, 3, 8, 8])} material={ruby} outline={3} rim={2} gloss={0} />
    <Solid path={box(5, 32, 58, 8, 3)} material={polishedGold} outline={2} gloss={0} />
    <Solid path={box(26, 30, 16, 18, 5)} material={gold} outline={2.5} rim={1.5} />
  </g>
);

/** Thrown from the middle. */
const confetti = (seed: number): Picture => ({
  width: 1000,
  height: 640,
  oneFile: true,
  // The field is inset by 20 units on all sides, which leaves room for pieces that reach over its
  // edge. The two pictures made here differ in nothing but the seed, so near and far have the same
  // number and size of pieces, laid out differently.
  draw: () => <Confetti x={20} y={20} width={960} height={600} count={46} seed={seed} size={17} />,
});

/**
 * Where figures overlap, the later one is in front, so the teams are listed from the outside to
 * the middle. The milestone reuses the open chest, which is laid out for 68 by 70: scaled by 1.38
 * it is about 94 wide, and the shift by 1 centres it in 96. The small strip has the shut chest in
 * row 0 and the open one in row 1. The corner gems use x alone as their key, so no two may share
 * an x, and their outline is a tenth of the radius: 4.4 for the largest, 1.5 for the smallest.
 */
export const levelUps = {
  "level-up-confetti-near": confetti(4),
  "level-up-confetti-far": confetti(9),
  "level-up-max-bet": picture(96, 96, () => (
    <g>
      <CoinStack x={40} y={90} radius={26} count={5} seed={3} />
      <Solid path={upwards(68, 40, 25)} material={emerald} outline={4} rim={2.5} />
    </g>
  )),
  "level-up-bonus": picture(96, 96, () => (
    <g>
      <CoinStack x={30} y={90} radius={21} count={4} seed={5} />
      <CoinStack x={66} y={90} radius={21} count={6} seed={2} />
      <Coin x={46} y={68} radius={21} turn={-14} />
      <Sparkle x={76} y={26} radius={15} />
    </g>
  )),
  "level-up-avatar": picture(96, 96, () => (
    <g>
      <Glow x={48} y={48} radius={46} />
      <Thing name="lion" x={48} y={48} size={76} />
      <Sparkle x={20} y={22} radius={13} />
    </g>
  )),
  "level-up-milestone": picture(96, 96, () => <g transform="translate(1 0) scale(1.38)">{chest(true)}</g>),
  "level-up-prestige": picture(96, 96, () => (
    <g>
      <Gem x={48} y={47} radius={41} stretch={1.06} material={rose} sides={6} outline={4} />
      <Sparkle x={26} y={22} radius={14} />
    </g>
  )),
  "gem-shine": picture(40, 40, () => <Sparkle x={20} y={20} radius={20} />),
  "milestone-small": rows(68, 70, 2, (row) => chest(row === 1)),
  "piggy-level-up": picture(128, 120, () => (
    <g>
      <Coin x={64} y={17} radius={15} />
      <Thing name="pig-face" x={64} y={70} size={94} />
      <Sparkle x={24} y={34} radius={13} />
    </g>
  )),
  /** Drawn by hand, from the words up to what they are about. */
  "shop-level-arrow": picture(64, 56, () => (
    <path
      d="M8 48C34 46 50 34 52 10M38 20L52 8L60 25"
      fill="none"
      stroke="#ffffff"
      strokeWidth={4.5}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  )),
  "signUp-benefit-teams": picture(218, 112, () => (
    <g>
      <Bust x={38} y={62} size={78} material={emerald} />
      <Bust x={180} y={62} size={78} material={ruby} />
      <Bust x={74} y={62} size={96} material={silver} />
      <Bust x={144} y={62} size={96} material={gold} />
      <Bust x={109} y={60} size={112} material={sapphire} />
    </g>
  )),
  "benefit-tours": picture(246, 130, () => (
    <g>
      <Glow x={123} y={65} radius={64} colour="#7ad7ff" />
      <Thing name="world-map" x={123} y={68} size={118} />
      <Thing name="slot-machine" x={44} y={84} size={76} />
      <Thing name="trophy" x={202} y={84} size={76} />
    </g>
  )),
  "highroller-corner-deco": picture(300, 300, () => (
    <g>
      <Glow x={40} y={260} radius={150} colour="#5fa8ff" strength={0.5} />
      {(
        [
          [46, 250, 44],
          [124, 268, 30],
          [34, 168, 28],
          [96, 204, 20],
          [186, 280, 18],
          [28, 106, 15],
        ] as const
      ).map(([x, y, radius]) => (
        <Gem key={`${x}`} x={x} y={y} radius={radius} material={sapphire} sides={8} outline={radius / 10} />
      ))}
      <Sparkle x={66} y={222} radius={22} />
      <Sparkle x={136} y={250} radius={14} />
    </g>
  )),
} satisfies Record<string, Picture>;
