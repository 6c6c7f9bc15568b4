// Coins: single, stacked, piled and flying.

import { Coin, CoinPile, CoinStack } from "../drawing/coin.tsx";
import { Sparkle } from "../drawing/light.tsx";
import { gold, type Material, polishedGold, sapphire } from "../drawing/materials.ts";
import { falling as fade } from "../drawing/paint.tsx";
import { ellipse, star } from "../drawing/paths.ts";
import { chances, scattered } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { Solid } from "../drawing/solid.tsx";
import { TreasureChest } from "../drawing/treasure-chest.tsx";
import { type Picture, picture } from "../picture.ts";

/**
 * Draws coins as single pieces, stacks, piles and swarms in the air. The swarms come from one
 * component: it draws all places from a seeded source first, then a turn and an opening for each
 * thing, so an extra draw in between would change everything after it. One wrapper makes a single
 * column for popups, the other two columns, each of an upper and a lower swarm with a seed of its
 * own. The remaining pictures place coins directly, with those further back painted first.
 */
interface Flight {
  width: number;
  height: number;
  count: number;
  seed: number;
  /** Radius of the nearest coin. */
  radius: number;
  /** Every second thing is a star of this colour. */
  stars?: Material;
  /**
   * Has an effect only together with stars; without a material for them, coins are drawn.
   */
  onlyStars?: boolean;
}

/** Things in the air, the small ones far behind, fewer towards the right. None lies across an edge. */
function Flying({ width, height, count, seed, radius, stars, onlyStars }: Flight) {
  const chance = chances(seed);
  // The three extra places are for the sparkles. Powers above 1 pull the places towards the left
  // and the top: a chance of 0.5 gives 0.38 of the width and 0.45 of the height.
  const places = scattered(count + 3, () => [width * chance() ** 1.4, height * chance() ** 1.15]);
  const placeOf = (index: number, size: number) => {
    const [x, y] = places[index] ?? [0, 0];
    // Each thing is pushed inwards by its own size, so this waits until the size is known. At
    // width 116 and size 27, x stays between 29.7 and 86.3. The area must be at least 2.2 sizes
    // wide and 2.4 high; below that the outer limit wins and things cross the left or upper edge.
    return [
      Math.min(width - size * 1.1, Math.max(size * 1.1, x)),
      Math.min(height - size * 1.3, Math.max(size * 1.1, y)),
    ] as const;
  };
  return (
    <g>
      {repeat(count, (index) => {
        // Grows from 0.4 to 1 with the index, so the nearest things are painted last, over the far
        // ones. With radius 27 the sizes run from 10.8 to 27. A count of 1 would divide 0 by 0
        // without the lower limit; so it yields 0.4.
        const nearness = 0.4 + 0.6 * (index / Math.max(1, count - 1));
        const [size, turn, open] = [radius * nearness, (chance() - 0.5) * 120, 0.25 + 0.75 * chance()];
        const [x, y] = placeOf(index, size);
        // Without onlyStars the odd indices become stars and the even ones coins, so the first and
        // smallest is a coin.
        return stars && (onlyStars || index % 2) ? (
          <Solid
            path={star(x, y, size, size * 0.18, 5, 0.58, turn / 500)}
            material={stars}
            outline={size * 0.09}
            rim={size * 0.07}
          />
        ) : (
          <Coin x={x} y={y} radius={size * 0.9} open={open} turn={turn} />
        );
      })}
      {repeat(3, (index) => {
        // Continues after the places of the things, so no sparkle takes the place of one of them.
        const [x, y] = placeOf(count + index, radius * 0.6);
        return <Sparkle x={Math.round(x)} y={Math.round(y)} radius={radius * 0.6} />;
      })}
    </g>
  );
}

/** A column to the left of a popup's text. */
const falling = (count: number, seed: number, more?: Pick<Flight, "stars" | "onlyStars">) =>
  picture(150, 350, () => (
    <Flying width={116} height={350} count={count} seed={seed} radius={27} {...more} />
  ));

/**
 * Columns at both ends. Sheets cut out one of them, or only their upper 212 pixels, so nothing lies across those
 * lines.
 */
const atTheSides = (count: number, seed: number) =>
  picture(580, 300, () => (
    <g>
      {[0, 500].map((x) => (
        <g key={x} transform={`translate(${x} 0)`}>
          <Flying width={80} height={212} count={count} seed={seed + x} radius={23} />
          <g transform="translate(0 212)">
            <Flying width={80} height={88} count={Math.ceil(count / 3)} seed={seed + x + 1} radius={23} />
          </g>
        </g>
      ))}
    </g>
  ));

/**
 * A copy with another outline; gold itself stays as it is for the coins.
 */
const legendaryStar: Material = { ...gold, outline: "#7a0018" };

/**
 * The chest in coin-pack-7 is transformed from right to left: its point 85, 106 goes to the
 * origin, is scaled, and then lands on 72, 64. Its foot at 104 thus comes to 64 - 2 * 0.73 = 62.5,
 * level with the piles at 62, which are painted first and lie behind it.
 */
export const coins = {
  coin: picture(62, 62, () => <Coin x={31} y={30} radius={27.5} />),
  // For a few letters on its face.
  "bonus-coin-y-big": picture(80, 80, () => (
    <g>
      <Solid path={ellipse(40, 39, 35)} material={polishedGold} outline={4} rim={4} />
      <circle cx={40} cy={39} r={29} fill={fade("#b45c00", "#e08a12")} stroke="#ffe98f" strokeWidth={2} />
    </g>
  )),
  "coin-bonus-stack": picture(80, 68, () => (
    <g>
      <CoinStack x={52} y={64} radius={23} count={6} seed={3} />
      <CoinStack x={27} y={66} radius={23} count={3} seed={5} />
    </g>
  )),
  "coin-pack-0": picture(40, 42, () => <Coin x={20} y={20} radius={17.5} />),
  "coin-pack-1": picture(64, 58, () => <CoinStack x={32} y={57} radius={24} count={3} />),
  "coin-pack-2": picture(80, 58, () => (
    <g>
      <CoinStack x={53} y={54} radius={20} count={5} seed={2} />
      <CoinStack x={25} y={57} radius={20} count={3} seed={7} />
    </g>
  )),
  "coin-pack-3": picture(96, 58, () => (
    <g>
      <CoinStack x={49} y={50} radius={18} count={6} seed={2} />
      <CoinStack x={74} y={55} radius={18} count={4} seed={4} />
      <CoinStack x={24} y={57} radius={18} count={3} seed={7} />
    </g>
  )),
  "coin-pack-4": picture(112, 58, () => (
    <CoinPile x={56} y={56} width={106} height={50} radius={14} seed={8} />
  )),
  "coin-pack-5": picture(128, 58, () => (
    <CoinPile x={64} y={56} width={122} height={53} radius={13} seed={5} />
  )),
  "coin-pack-6": picture(144, 58, () => (
    <CoinPile x={72} y={56} width={140} height={54} radius={12} seed={6} />
  )),
  "coin-pack-7": picture(144, 64, () => (
    <g>
      <CoinPile x={34} y={62} width={66} height={34} radius={11} seed={6} />
      <CoinPile x={110} y={62} width={66} height={34} radius={11} seed={9} />
      <g transform="translate(72 64) scale(0.73) translate(-85 -106)">
        <TreasureChest />
      </g>
    </g>
  )),
  "coin-pile-big": picture(224, 78, () => (
    <CoinPile x={112} y={77} width={218} height={72} radius={19} seed={3} />
  )),
  "coins-flying": atTheSides(8, 11),
  "game-outro-coins": atTheSides(13, 23),
  "bonus-popup-coins": falling(14, 5),
  "bonus-popup-stars": falling(14, 6, { stars: sapphire, onlyStars: true }),
  "bonus-popup-stars-lg": falling(14, 6, { stars: legendaryStar, onlyStars: true }),
  "bonus-popup-coins-xp": falling(16, 9, { stars: sapphire }),
  "bonus-popup-coins-lg": falling(16, 9, { stars: legendaryStar }),
} satisfies Record<string, Picture>;
