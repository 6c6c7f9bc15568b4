// The tables with the high bets: velvet, gold, and stones that tell how high.

import { Gem } from "../drawing/gem.tsx";
import { Glow, Rays, Sparkle, Sparkles } from "../drawing/light.tsx";
import {
  amethyst,
  diamond,
  gold,
  type Material,
  onyx,
  polishedGold,
  sapphire,
} from "../drawing/materials.ts";
import { roundAt } from "../drawing/paint.tsx";
import { box, ellipse } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { SolidSymbol } from "../drawing/symbol.tsx";
import { Ticket } from "../drawing/ticket.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * The body and the shine are set after the spread, so they win over those of amethyst; whatever
 * else a material has, such as the outline colour, still comes from there and changes with it.
 */
const velvet: Material = {
  ...amethyst,
  body: ["#8a3fd0", "#5a1ea0 40%", "#3a0c78 75%", "#280656"],
  shine: 0.5,
};

/**
 * The symbol is as large as the cell is high, unless the cell is narrow: then 1.2 times the width
 * is the limit. For 100 by 80 that gives 80, for 56 by 64 it gives 64, and for 28 by 34 it gives
 * 33.6. The outline grows with the width, from about 1.3 on the smallest to 4.5 on the largest,
 * and the lock sits one pixel above the middle.
 */
const lock = (width: number, height: number): Picture =>
  picture(width, height, () => (
    <SolidSymbol
      name="lock-simple-fill"
      x={width / 2}
      y={height / 2 - 1}
      size={Math.min(width * 1.2, height)}
      material={gold}
      outline={width / 22}
    />
  ));

/** Velvet in a golden frame, with a stone at its left end and a place for a number at its right. */
const plaque = (width: number, height: number): Picture =>
  picture(width, height, () => {
    // Nearly all measures hang on the height, so a wider plaque merely gets a longer band. At a
    // height of 44 the line is 2 and the middle 20.68. The factor 0.47 is the centre of both bars,
    // 0.1 + 0.74 / 2 and 0.18 + 0.58 / 2; whoever changes one of the bars has to change it as
    // well, or stone and disc no longer sit in line.
    const [line, middle] = [height / 22, height * 0.47];
    // Drawn from the back to the front: golden bar, velvet, golden disc, dark disc, stone. What
    // shows of the gold is just what the next layer leaves free, at 236 by 44 a rim of 4 at the
    // ends and about 3.5 above and below the velvet. The dark disc's radius of 13.64 inside 17.6
    // leaves a ring of about 4. The velvet and the dark disc cast no shadow, as they lie in the
    // gold.
    return (
      <g>
        <Solid
          path={box(line * 2, height * 0.1, width - 4 * line, height * 0.74, height)}
          material={polishedGold}
          outline={line}
          rim={line / 2}
        />
        <Solid
          path={box(line * 4, height * 0.18, width - 8 * line, height * 0.58, height)}
          material={velvet}
          outline={line / 2}
          rim={line}
          shadow={0}
        />
        <Solid
          path={ellipse(width - height * 0.5, middle, height * 0.4)}
          material={polishedGold}
          outline={line}
          rim={line / 2}
        />
        <Solid
          path={ellipse(width - height * 0.5, middle, height * 0.31)}
          material={onyx}
          outline={0}
          rim={line}
          shadow={0}
        />
        <Gem x={height * 0.46} y={middle} radius={height * 0.36} material={diamond} outline={line} />
      </g>
    );
  });

/** A card of a game, of which one sees no more than its colours. */
const Card = ({ turn, material }: { turn: number; material: Material }) => (
  <g transform={`rotate(${turn} 110 210)`}>
    <Solid path={box(64, 46, 92, 124, 14)} material={polishedGold} outline={4} rim={2} />
    <Solid path={box(73, 55, 74, 106, 8)} material={material} outline={2} rim={3} shadow={0} />
  </g>
);

/** What a bundle is, what opens it, and what a level brings. */
const rules = [
  <g key="bundle">
    <Glow x={110} y={110} radius={106} colour="#ff9df2" strength={0.5} />
    <Card turn={-24} material={sapphire} />
    <Card turn={24} material={amethyst} />
    <Card turn={0} material={velvet} />
    <Gem x={110} y={110} radius={30} material={diamond} outline={4} />
  </g>,
  <g key="unlock">
    <Glow x={110} y={110} radius={106} colour="#ffd84a" strength={0.5} />
    <Ticket x={108} y={138} width={170} material={gold} mark={amethyst} turn={-12} />
    <SolidSymbol name="lock-simple-open-fill" x={116} y={84} size={118} material={gold} outline={5} />
  </g>,
  <g key="level">
    <Glow x={110} y={110} radius={106} colour="#ff9df2" strength={0.5} />
    <Gem x={48} y={158} radius={26} material={diamond} outline={3.5} />
    <Gem x={98} y={122} radius={34} material={diamond} outline={4} />
    <Gem x={160} y={70} radius={44} material={diamond} outline={5} />
    <Sparkle x={142} y={44} radius={20} />
  </g>,
];

/**
 * The backdrop of the bundle card puts six stones along its lower edge, at x from 20 to 280 in
 * steps of 52. Every second one is a sapphire and stands 14 higher, at y 470 instead of 484, while
 * the radius runs 24, 29, 34 and starts again. The popup's sheet takes its row count from the list
 * of rules, so a new rule gets its row without another change, and their order is the order of the
 * rows.
 */
export const highRollers = {
  "highroller-badge-lobby": plaque(236, 44),
  "highroller-bundle-title": plaque(576, 100),
  "highroller-bundle-badge": picture(240, 84, () => (
    <g>
      <Solid path={box(10, 18, 220, 48, 24)} material={polishedGold} outline={4} rim={2} />
      <Solid path={box(18, 25, 204, 34, 17)} material={velvet} outline={1.5} rim={3} shadow={0} />
      <Gem x={34} y={41} radius={24} material={diamond} outline={3} />
      <Gem x={206} y={41} radius={24} material={diamond} outline={3} />
    </g>
  )),
  "highroller-bundle-card-lvl": picture(100, 80, () => (
    <Gem x={50} y={38} radius={40} material={diamond} stretch={0.86} outline={3.5} />
  )),
  "highroller-bundle-card-lock": lock(100, 80),
  "lock-icon-game": lock(56, 64),
  "lock-icon-small": lock(28, 34),
  "meta-game-diamond": picture(32, 28, () => (
    <Gem x={16} y={13} radius={12.5} material={diamond} sides={6} stretch={0.92} outline={1.5} />
  )),
  "highroller-tutorial-diamond": picture(200, 160, () => (
    <g>
      <Gem x={100} y={78} radius={84} material={diamond} stretch={0.86} outline={6} />
      <Sparkle x={54} y={38} radius={26} />
      <Sparkle x={150} y={112} radius={16} />
    </g>
  )),
  "bundle-card-bg": picture(300, 500, () => (
    <g>
      <rect width={300} height={500} fill={roundAt(150, 190, 340, "#b44af0", "#5a1ea0 50%", "#1e0548")} />
      <Rays x={150} y={190} radius={420} count={18} colour="#ff9df2" strength={0.28} />
      {repeat(6, (index) => (
        <Gem
          x={20 + index * 52}
          y={484 - (index % 2) * 14}
          radius={24 + (index % 3) * 5}
          material={index % 2 ? sapphire : diamond}
          outline={3}
        />
      ))}
      <Sparkles width={300} height={400} count={9} seed={6} size={20} />
    </g>
  )),
  "info-popup-assets": rows(220, 220, rules.length, (row) => rules[row]),
} satisfies Record<string, Picture>;
