// What teams are about: the pictures that explain them, and the small signs of their screens.

import type { ReactNode } from "react";
import { Bust } from "../drawing/bust.tsx";
import { Glow, Sparkles } from "../drawing/light.tsx";
import {
  amethyst,
  emerald,
  gold,
  type Material,
  polishedGold,
  ruby,
  sapphire,
  silver,
} from "../drawing/materials.ts";
import { box, ellipse } from "../drawing/paths.ts";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { FlatSymbol, SolidSymbol, WhiteSymbol } from "../drawing/symbol.tsx";
import { Thing } from "../drawing/thing.tsx";
import { TreasureChest } from "../drawing/treasure-chest.tsx";
import { type Picture, picture } from "../picture.ts";
import { items } from "./items.tsx";
import { league } from "./league.tsx";
import { stars } from "./stars.tsx";

/**
 * `Place` moves by half the picture's size times the scale, as the move itself isn't scaled. A
 * star of 138 at x = 84 with scale 0.9 starts at 84 - 62.1 = 21.9, and its middle lands on 84.
 */
interface PlaceProps {
  of: Picture;
  /** The middle. */
  x: number;
  y: number;
  /**
   * May be left out, also through `Medal`, which passes on what it was given; `Place` then takes
   * 1.
   */
  scale?: number;
}

/** A picture within another one. */
const Place = ({ of: { width, height, draw }, x, y, scale = 1 }: PlaceProps) => (
  <g transform={`translate(${x - (width / 2) * scale} ${y - (height / 2) * scale}) scale(${scale})`}>
    {draw()}
  </g>
);

/**
 * Takes position and scale from `PlaceProps` but not `of`, because `Medal` picks its two pictures
 * itself.
 */
interface MedalProps extends Omit<PlaceProps, "of"> {
  /**
   * Becomes part of a key in `league`, so a new tier needs its "league-medal-" picture there.
   */
  tier: "novice" | "challenger" | "champion" | "elite";
  /**
   * Chosen apart from the tier: on the ladder both champion and elite carry gold.
   */
  emblem: "bronze" | "silver" | "gold";
}

/**
 * Medal and emblem get the same middle and scale, which keeps them aligned at any size. The emblem
 * comes second so that it lies on top.
 */
const Medal = ({ tier, emblem, ...place }: MedalProps) => (
  <g>
    <Place {...place} of={league[`league-medal-${tier}`]} />
    <Place {...place} of={league[`league-medal-logo-${emblem}`]} />
  </g>
);

/**
 * The common setting of the tutorial pictures: glow behind, then the drawing, then sparkles over
 * its upper 70%. The glow's radius is half the height, so in a picture of 520 by 250 it covers x
 * from 135 to 385 and leaves the sides without light. Each caller passes a seed of its own for the
 * sparkles.
 */
const lit = (width: number, height: number, seed: number, draw: () => ReactNode) =>
  picture(width, height, () => (
    <g>
      <Glow x={width / 2} y={height / 2} radius={height / 2} />
      {draw()}
      <Sparkles width={width} height={height * 0.7} count={5} seed={seed} size={16} />
    </g>
  ));

/**
 * The order is that of the rows in "team-info-icons", and the length sets how many there are, so
 * new signs belong at the end if the present rows are to keep their numbers.
 */
const infoSigns = ["lock-simple-open-fill", "lock-simple-fill", "calendar-blank-fill"];

/** A step of the league's ladder, as high as the tier that stands on it. */
const Step = ({ x, height, material }: { x: number; height: number; material: Material }) => (
  <Solid path={box(x - 56, 236 - height, 112, height, 10)} material={material} outline={3} rim={2.5} />
);

/** In the place of a button of this size: what came of pressing it. */
const outcome = (name: string, material: Material) =>
  picture(78, 78, () => (
    <g>
      <Solid path={ellipse(39, 38, 30)} material={material} outline={2.5} rim={2.5} />
      <WhiteSymbol name={name} x={39} y={37} size={38} />
    </g>
  ));

/**
 * On the ladder each medal's middle must follow its step. Steps stand on y = 236, so one of height
 * 46 has its top at 190 and its medal sits 54 above, at 136. The last, 124 high, has its top at
 * 112 and its larger medal 56 above, at 56. A new height therefore needs a new y. Elsewhere later
 * parts cover earlier ones: in "team-tutorial-level" the stars hide the ends of the bar, and in
 * "team-tutorial-bonus2" the outer busts come first so that the larger inner ones and the chest
 * stand in front.
 */
export const teams = {
  /** Open, closed, and since when there is one. */
  "team-info-icons": rows(28, 28, infoSigns.length, (row) => (
    <FlatSymbol name={infoSigns[row] ?? ""} x={14} y={14} size={24} colour="#ffffff" />
  )),
  "team-message": picture(72, 72, () => <Thing name="megaphone" x={36} y={36} size={64} turn={-8} />),
  "member-invited": outcome("check-bold", emerald),
  "member-error": outcome("warning-fill", ruby),

  "team-tutorial-target": lit(220, 190, 3, () => <Thing name="bullseye" x={110} y={98} size={160} />),
  "team-tutorial-medals": lit(250, 190, 7, () => (
    <g>
      <Medal tier="novice" emblem="bronze" x={54} y={106} scale={0.72} />
      <Medal tier="challenger" emblem="silver" x={196} y={106} scale={0.72} />
      <Medal tier="elite" emblem="gold" x={125} y={92} />
    </g>
  )),
  "team-tutorial-bonus": lit(220, 190, 12, () => (
    <g transform="translate(4 22) scale(1.25)">
      <TreasureChest />
    </g>
  )),
  "team-tutorial-points": lit(180, 190, 5, () => (
    <Place of={items["mission-points"]} x={90} y={98} scale={4} />
  )),

  /** Mission points carry the team from one level to the next. */
  "team-tutorial-level": lit(520, 250, 21, () => (
    <g>
      <Solid path={box(96, 104, 328, 44, 22)} material={silver} outline={4} rim={2} />
      <Solid path={box(102, 110, 220, 32, 16)} material={gold} outline={1.5} rim={2} shadow={0} />
      <Place of={stars["team-star"]} x={84} y={126} scale={0.9} />
      <Place of={stars["team-star"]} x={436} y={126} scale={1.2} />
      {repeat(3, (index) => (
        <Place of={items["mission-points"]} x={190 + index * 62} y={60 + (index % 2) * 14} scale={1.5} />
      ))}
    </g>
  )),
  "team-tutorial-ladder": lit(520, 250, 34, () => (
    <g>
      <Step x={72} height={46} material={ruby} />
      <Step x={197} height={72} material={sapphire} />
      <Step x={323} height={98} material={amethyst} />
      <Step x={448} height={124} material={polishedGold} />
      <Medal tier="novice" emblem="bronze" x={72} y={136} scale={0.68} />
      <Medal tier="challenger" emblem="silver" x={197} y={110} scale={0.68} />
      <Medal tier="champion" emblem="gold" x={323} y={82} scale={0.72} />
      <Medal tier="elite" emblem="gold" x={448} y={56} scale={0.76} />
    </g>
  )),
  /** Everybody gets a share. */
  "team-tutorial-bonus2": lit(520, 250, 55, () => (
    <g>
      <Bust x={76} y={150} size={104} material={emerald} />
      <Bust x={444} y={150} size={104} material={ruby} />
      <Bust x={140} y={140} size={128} material={amethyst} />
      <Bust x={380} y={140} size={128} material={sapphire} />
      <g transform="translate(133 44) scale(1.5)">
        <TreasureChest />
      </g>
      <SolidSymbol name="crown-simple-fill" x={260} y={40} size={58} material={gold} outline={2.5} />
    </g>
  )),
} satisfies Record<string, Picture>;
