// The four series of linked jackpots: the lightning around their cards and the name plate under them.

import type { ReactNode } from "react";
import {
  gold,
  ivory,
  type Material,
  polishedGold,
  ruby,
  sapphire,
  silver,
  tangerine,
} from "../drawing/materials.ts";
import type { Stop } from "../drawing/paint.tsx";
import { box, ellipse, polygon } from "../drawing/paths.ts";
import { chances } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { rows } from "../drawing/rows.tsx";
import { Solid } from "../drawing/solid.tsx";
import { Thing } from "../drawing/thing.tsx";
import { SmallTitle } from "../drawing/title.tsx";
import { type Picture, picture } from "../picture.ts";

/** One bolt: its halo, its colour, its white core. */
const Bolt = ({ path, colour }: { path: string; colour: Stop }) => (
  <g fill="none" strokeLinejoin="round" strokeLinecap="round">
    <path d={path} stroke={colour} strokeOpacity={0.25} strokeWidth={11} />
    <path d={path} stroke={colour} strokeOpacity={0.7} strokeWidth={5} />
    <path d={path} stroke="#ffffff" strokeWidth={1.7} />
  </g>
);

/** Sparks that run around a card. */
const lightning = (width: number, height: number, colour: Stop, seed: number) =>
  picture(width, height, () => {
    // The generator is made inside the callback, so each run starts again from the same seed. All
    // nine bolts draw from it in turn, so an added or removed call to chance() changes the shape
    // of the sparks that follow.
    const chance = chances(seed);
    // A point can be shaken by up to 6.5 and the halo is 11 wide, 5.5 to each side. Together that
    // is 12, so a margin of 13 keeps the bolts from being cut off at the picture's edge. A
    // stronger shake or wider halo needs a larger margin.
    const margin = 13;
    const [w, h] = [width - 2 * margin, height - 2 * margin];
    const around = 2 * (w + h);
    // Turns a distance along the edge into a point, clockwise from the upper left corner. For a
    // card of 250 by 520, w is 224, h is 494 and the way around is 1436. A distance of 300 is past
    // the top side, so it gives (237, 89) on the right side.
    const at = (way: number): readonly [number, number] => {
      // Bolts that start near the end run past the full round, and the remainder carries them on
      // along the top: 1440 becomes 4. Without it they would shoot out above the left side.
      const rest = way % around;
      if (rest < w) return [margin + rest, margin];
      if (rest < w + h) return [margin + w, margin + rest - w];
      if (rest < 2 * w + h) return [margin + 2 * w + h - rest, margin + h];
      return [margin, margin + around - rest];
    };
    // Shakes x and y separately, so a point can leave the edge both inwards and outwards. One
    // decimal keeps the path text short.
    const shaken = (way: number) => {
      const [x, y] = at(way);
      return `${(x + (chance() - 0.5) * 13).toFixed(1)} ${(y + (chance() - 0.5) * 13).toFixed(1)}`;
    };
    return repeat(9, (index) => {
      // The edge is split into nine equal stretches and each bolt starts within the first 60
      // percent of its own, which spreads the sparks while keeping the gaps uneven.
      const start = (around * (index + chance() * 0.6)) / 9;
      // Gives 5 to 11 points, 13 units apart, so a bolt is 52 to 130 units long before shaking. On
      // the square cards a stretch is about 100 units, so long bolts can run into their
      // neighbours.
      const steps = 5 + Math.floor(chance() * 7);
      const points = Array.from({ length: steps }, (_, step) => shaken(start + step * 13));
      return <Bolt path={`M${points.join("L")}`} colour={colour} />;
    });
  });

/** Between two columns of cards a bolt stands in the gap, another one in each frame. */
const crackle = rows(48, 160, 3, (frame) => {
  // A different seed for each frame gives each its own bolt, and the same one whenever it is drawn
  // again.
  const chance = chances(frame + 3);
  // Eleven points go down from y 8 to 152, and just x is shaken, so the bolt never turns back
  // upwards. It swings by 13 around 24, and with its halo it stays between 5.5 and 42.5 of the 48
  // units.
  const points = Array.from(
    { length: 11 },
    (_, step) => `${(24 + (chance() - 0.5) * 26).toFixed(1)} ${8 + step * 14.4}`,
  );
  return <Bolt path={`M${points.join("L")}`} colour="#4fb8ff" />;
});

/** Three pictures for each form of card, which fade into one another. */
function lightnings<Name extends string>(name: Name, colour: Stop) {
  // The seeds are multiples of 7 for the tall cards and of 11 for the square ones, so the six
  // pictures of a colour have six different seeds.
  const pictures = ([1, 2, 3] as const).flatMap((number) => [
    [`border-${name}-00${number}`, lightning(250, 520, colour, number * 7)],
    [`border-${name}-square-00${number}`, lightning(250, 250, colour, number * 11)],
  ]);
  // Object.fromEntries forgets the exact keys, and the cast brings them back for whoever looks up
  // a picture by name. The compiler does not compare it with the keys built above, so both have to
  // be changed together.
  return Object.fromEntries(pictures) as Record<`border-${Name}-${"" | "square-"}00${1 | 2 | 3}`, Picture>;
}

/**
 * Caps and middle take their materials from the same record, which keeps the pieces of one banner
 * alike where they meet.
 */
interface Series {
  rim: Material;
  field: Material;
  /**
   * Has to be drawn around (40, 40), the centre of the cap's disc, because the right cap is
   * mirrored about that point.
   */
  emblem: ReactNode;
  capWidth: number;
}

/** The plate reaches out of its picture where the next piece of it begins. */
const Plate = ({ from, to, rim, field }: { from: number; to: number } & Pick<Series, "rim" | "field">) => (
  <g>
    <Solid path={box(from, 16, to - from, 54, 10)} material={rim} outline={3} rim={2} gloss={0} />
    <Solid
      path={box(from + 7, 23, to - from - 14, 40, 6)}
      material={field}
      outline={1.5}
      rim={2}
      shadow={0}
      gloss={0}
    />
  </g>
);

/**
 * The right cap is the left one mirrored: x becomes capWidth - x. With a width of 132 the disc's
 * centre moves from 40 to 92. The plate runs 60 past the picture, so its rounded end is out of
 * sight and the cut edge is straight.
 */
const cap = ({ rim, field, emblem, capWidth }: Series, isRight: boolean): Picture => ({
  width: capWidth,
  height: 80,
  // The emblem is mirrored a second time, about x 40, which undoes the outer mirroring. It still
  // moves to the right place, 92 in a cap of 132, but reads the right way round. Without this an
  // anchor or flame would appear reversed.
  draw: () => (
    <g transform={isRight ? `translate(${capWidth} 0) scale(-1 1)` : undefined}>
      <Plate from={24} to={capWidth + 60} rim={rim} field={field} />
      <Solid
        path={polygon(
          [
            [40, 4],
            [75, 40],
            [40, 76],
            [5, 40],
          ],
          8,
        )}
        material={rim}
        outline={3}
        rim={2}
        gloss={0}
      />
      <Solid path={ellipse(40, 40, 21)} material={field} outline={1.5} rim={2} shadow={0} />
      <g transform={isRight ? "translate(80 0) scale(-1 1)" : undefined}>{emblem}</g>
    </g>
  ),
});

/**
 * Both rounded ends lie 60 units outside the picture, so just the straight stretch is seen and it
 * can join a cap or another middle. The height of 80 must stay equal to the cap's, or the rims
 * would no longer meet.
 */
const middle = ({ rim, field }: Series): Picture => ({
  width: 80,
  height: 80,
  draw: () => <Plate from={-60} to={140} rim={rim} field={field} />,
});

/**
 * The text is centred at 210, and the width of 404 leaves 8 free units on either side for outline
 * and frame.
 */
const logo = (text: string, material: Material): Picture => ({
  width: 420,
  height: 70,
  draw: () => (
    <SmallTitle
      text={text}
      font="saloon"
      size={52}
      x={210}
      y={53}
      width={404}
      material={material}
      frame="#12062e"
    />
  ),
});

/**
 * Size 36 fits inside the cap's disc, which is 42 across.
 */
const emblem = (name: string) => <Thing name={name} x={40} y={40} size={36} />;

/**
 * With a cap of 80 the picture ends just 5 units after the diamond's right tip at 75. The wider
 * caps of 132 show a longer piece of plate.
 */
const prism: Series = { rim: silver, field: sapphire, emblem: emblem("gem-stone"), capWidth: 80 };
const rune: Series = { rim: polishedGold, field: tangerine, emblem: emblem("crystal-ball"), capWidth: 132 };
const ember: Series = { rim: polishedGold, field: ruby, emblem: emblem("fire"), capWidth: 132 };
const harbor: Series = { rim: polishedGold, field: sapphire, emblem: emblem("anchor"), capWidth: 132 };

export const jackpotSeries = {
  ...lightnings("crackle", "#4fb8ff"),
  ...lightnings("rune", "#ffd84a"),
  ...lightnings("harbor", "#6fe0ff"),
  "crackle-column": crackle,
  "prism-vault-banner-left": cap(prism, false),
  "prism-vault-banner-right": cap(prism, true),
  "prism-vault-banner-middle": middle(prism),
  "prism-vault-logo": logo("Prism Vault", ivory),
  "rune-vault-banner-left": cap(rune, false),
  "rune-vault-banner-right": cap(rune, true),
  "rune-vault-banner-middle": middle(rune),
  "rune-vault-logo": logo("Rune Vault", gold),
  "embervault-banner-left": cap(ember, false),
  "embervault-banner-right": cap(ember, true),
  "embervault-banner-mid": middle(ember),
  "embervault-logo": logo("Ember Vault", gold),
  "harbor-vault-banner-left": cap(harbor, false),
  "harbor-vault-banner-right": cap(harbor, true),
  "harbor-vault-banner-middle": middle(harbor),
  "harbor-vault-logo": logo("Harbor Vault", gold),
};
