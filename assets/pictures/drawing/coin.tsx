// The Quillora Dollar: lying, standing, turning in the air, stacked and piled.

import { stamp } from "./definitions.tsx";
import { letters } from "./lettering.ts";
import { across, falling } from "./paint.tsx";
import { ellipse } from "./paths.ts";
import { chances } from "./random.ts";
import { remembered } from "./remembered.ts";
import { repeat } from "./repeat.ts";

const outline = "#5c2200";

/** A coin of radius 100 around the origin; `open` tells how much of its face one sees, from 0 to 1. */
const coinOf = remembered((open: number) => {
  // The flatter one looks at the coin, the more of its edge shows: 4 when it faces us (open 1),
  // 21.6 at 0.6 and 26 when it stands edge-on (open 0). Above 1 the root would be NaN.
  const thickness = 4 + 22 * Math.sqrt(1 - open * open);
  // The band between the face's widest points and the same half ellipse moved down by the
  // thickness. Its straight upper side is hidden, since the face is painted over it.
  const edge = `M-100 0V${thickness}A100 ${100 * open} 0 0 0 100 ${thickness}V0Z`;
  const face = ellipse(0, 0, 100, 100 * open);
  return stamp(
    <g strokeLinejoin="round">
      <path d={edge + face} fill={outline} stroke={outline} strokeWidth="11" />
      <path
        d={edge}
        fill={across("#a24a00", "#ffcf3f 18%", "#ffe98f 30%", "#d27a00 52%", "#ffc22e 74%", "#8a3a00")}
      />
      <path d={face} fill={falling("#fffbd0", "#ffe26a 30%", "#ffbe1c 62%", "#f29100")} />
      <g transform={`scale(1 ${open})`}>
        <circle r="77" fill={falling("#d67a00", "#ffc02a 30%", "#ffd84a")} />
        <circle r="77" fill="none" stroke={falling("#9c4a00", "#fff3a6")} strokeWidth="6" />
        <circle r="94" fill="none" stroke="#fffbe0" strokeWidth="4" strokeOpacity="0.75" />
        <path d={letters({ text: "Q", font: "heavy", size: 138, x: 0, y: 45 })} fill="#b25a00" />
        <path
          d={letters({ text: "Q", font: "heavy", size: 138, x: 0, y: 40 })}
          fill={falling("#fffde8", "#ffe98a 50%", "#ffc93a")}
        />
        <path d="M-78 -58A97 97 0 0 1 20 -95L-30 92A97 97 0 0 1 -64 72Z" fill="#ffffff29" />
      </g>
    </g>,
  );
});

interface CoinProps {
  x: number;
  y: number;
  radius: number;
  open?: number;
  turn?: number;
}

/**
 * `open` is rounded to steps of 0.05, so the whole range from 0 to 1 needs at most 21 stamped
 * shapes; 0.43 is drawn as 0.45. The stamp has radius 100, so a radius of 30 becomes a scale of
 * 0.3. The turn is around the coin's own middle, as the move is outermost.
 */
export const Coin = ({ x, y, radius, open = 1, turn = 0 }: CoinProps) => (
  <use
    href={coinOf(Math.round(open * 20) / 20)}
    transform={`translate(${x.toFixed(1)} ${y.toFixed(1)}) rotate(${turn.toFixed(0)}) scale(${(radius / 100).toFixed(3)})`}
  />
);

/** Coins on one another, a little out of line as from a player's hand. `y` is the foot. */
export function CoinStack({
  x,
  y,
  radius,
  count,
  seed = 1,
}: {
  x: number;
  y: number;
  radius: number;
  count: number;
  seed?: number;
}) {
  const chance = chances(seed);
  // The positions below depend on this value. At 0.4 the edge is about 0.24 of the radius thick,
  // so the lowest coin's middle lies 0.4 + 0.24 radii above the foot and its rim touches `y`. Each
  // further coin rises by 0.25 radii, just over one thickness.
  const open = 0.4;
  return repeat(count, (index) => (
    <Coin
      x={x + (chance() - 0.5) * radius * 0.16}
      y={y - radius * (open + 0.24) - index * radius * 0.25}
      radius={radius}
      open={open}
    />
  ));
}

interface PileProps {
  x: number;
  /** The ground. */
  y: number;
  width: number;
  height: number;
  radius: number;
  seed: number;
}

/** A heap: coins lie from behind to the front, each turned its own way. */
export function CoinPile({ x, y, width, height, radius, seed }: PileProps) {
  // All coins of the heap draw from this one source, four numbers each. Another call in between
  // shifts the look of every coin after it.
  const chance = chances(seed);
  // At least two rows, because the level divides by `rows - 1`.
  const rows = Math.max(2, Math.round(height / (radius * 0.42)));
  return repeat(rows, (row) => {
    // 1 for the row at the back, which lies highest, down to 0 for the front row on the ground.
    const level = 1 - row / (rows - 1);
    // Rows widen towards the front. With a width of 300 and a radius of 20 the half width grows
    // from about 37 at the back to 130 in front.
    const reach = (width / 2 - radius) * Math.sqrt(1 - level * 0.92);
    // Coins stand about 1.05 radii apart, so they overlap: a reach of 130 at radius 20 gives 12. A
    // narrow row still gets one.
    const count = Math.max(1, Math.round((2 * reach) / (radius * 1.05)));
    return repeat(count, (index) => {
      // From -1 at the left end to 1 at the right. A single coin goes in the middle, which also
      // avoids a division by zero.
      const along = count === 1 ? 0 : (index / (count - 1)) * 2 - 1;
      // Lifts the middle of a row above its ends. Its weight below is `1 - level`, so the front
      // row bulges and the back row stays level.
      const arch = (1 - along * along) * radius * 0.5;
      return (
        <Coin
          x={x + along * reach + (chance() - 0.5) * radius * 0.5}
          y={
            y -
            radius * 0.6 -
            level * (height - 1.6 * radius) -
            arch * (1 - level) * 0.3 +
            (chance() - 0.5) * radius * 0.2
          }
          radius={radius}
          open={0.35 + 0.5 * chance()}
          turn={(chance() - 0.5) * 70}
        />
      );
    });
  });
}
