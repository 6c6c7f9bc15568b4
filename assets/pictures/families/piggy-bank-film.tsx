// What the film of the breaking piggy bank is played with. The shards are cut out of the piggy bank itself, along the
// cracks that it gets before.

import { ButtonBody } from "../drawing/button-body.tsx";
import { CoinPile } from "../drawing/coin.tsx";
import { Glow, Rays, Sparkles } from "../drawing/light.tsx";
import { gold } from "../drawing/materials.ts";
import { blurred, clippedTo, roundAt } from "../drawing/paint.tsx";
import { ellipse, star } from "../drawing/paths.ts";
import { PiggyBank } from "../drawing/piggy-bank.tsx";
import { chances } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { type Picture, picture } from "../picture.ts";

/** All in the piggy bank's own measure. */
const middle = "158 198 186 150 238 166 290 144 334 194 312 246 328 286 262 274 214 298 176 262";
/**
 * Follows the upper edge of the middle piece through 186 150, 238 166 and 290 144, so the larger
 * cracks later seem to grow out of these. The second stroke runs from 238 166 into the piece.
 */
const firstCracks = "M150 112 186 150 238 166 290 144 314 172M238 166 224 190 242 214";
/**
 * The closed outline of the middle piece, then five cracks that each start at one of its corners
 * and run outwards. The parts can be joined without a space because each begins with its own M.
 * The shards below repeat these points, 160 124 for example in the top and the tail, so a moved
 * point has to be moved there too, or the pieces no longer meet.
 */
const cracks = [
  `M${middle}Z`,
  "M186 150 160 124 150 96",
  "M334 194 352 160 388 148",
  "M328 286 360 276 384 300",
  "M214 298 206 336 218 370",
  "M158 198 120 214 80 202 48 214",
].join("");

/**
 * Colours the cracks and the outer edge of the broken pieces. In Piece the lines are centred on
 * the outline and the clip cuts off their outer half: 22 and 14 leave 11 and 7 visible, so the
 * pale edge shows with 4 pixels of this colour inside it.
 */
const ground = "#571030";

/** What lies between the points, with the edges at which it has broken. */
const Piece = ({ points }: { points: string }) => (
  <g clipPath={clippedTo(`M${points}Z`)}>
    <PiggyBank />
    <g clipPath={clippedTo(ellipse(232, 232, 202, 156))} fill="none" strokeLinejoin="round">
      <path d={`M${points}Z`} stroke={ground} strokeWidth={22} />
      <path d={`M${points}Z`} stroke="#ffd9e6" strokeWidth={14} />
    </g>
  </g>
);

/** A piece as it lies within `width` and `height` from the place (`x`, `y`) on. */
const shard = (x: number, y: number, width: number, height: number, points: string) =>
  picture(width, height, () => (
    <g transform={`translate(${-x} ${-y})`}>
      <Piece points={points} />
    </g>
  ));

/**
 * Shifts the bank's measure so that x, y becomes the picture's corner: with 27, 26 the point 186
 * 150 lies at 159 124. The picture fits the bank when laid at that same place. The pale line goes
 * first and a little lower, so it looks out from under the dark one as a lit edge. Without fill
 * none the open lines would be filled as areas.
 */
const cracked = (x: number, y: number, width: number, height: number, lines: string, thickness: number) =>
  picture(width, height, () => (
    <g transform={`translate(${-x} ${-y})`} fill="none" strokeLinejoin="miter" strokeLinecap="round">
      <path d={lines} stroke="#ffe6ee" strokeWidth={thickness} transform="translate(1.5 3)" />
      <path d={lines} stroke={ground} strokeWidth={thickness} />
    </g>
  ));

/**
 * Both states have the same size and place, so one can replace the other without a jump. The body
 * gets no children and therefore carries no text.
 */
const button = (pressed: boolean) =>
  picture(158, 52, () => (
    <ButtonBody
      {...{ x: 4, y: 3, width: 150, height: 38, corner: 14, depth: 7 }}
      material={gold}
      pressed={pressed}
    />
  ));

/**
 * Builds the Picture by hand, since picture is given just a size and a draw function here and the
 * flag has to be set as well.
 */
const soft = (width: number, height: number, draw: Picture["draw"]): Picture => ({
  width,
  height,
  draw,
  soft: true,
});

/** What is left standing: a bowl with feet, full to the brim. */
const bowl =
  "0 232 44 214 74 244 112 222 150 262 196 236 238 268 282 238 318 264 356 226 392 250 460 214 460 420 0 420";

/**
 * The whole bank is 460 by 420, and the first two numbers of a shard are its place in that
 * picture; laid there, the shards fit along the cracks. The middle one is enlarged by 1 / 0.84, so
 * its 203 by 168 becomes about 242 by 200, the size given to its picture. In the bowl's picture
 * the large pile is painted before the bowl, which hides its lower part, and the two small piles
 * after it, so they lie in front.
 */
export const piggyBankFilm = {
  "breaking-piggy": picture(460, 420, () => <PiggyBank />),
  "breaking-cracks-small": cracked(28, 26, 366, 330, firstCracks, 5),
  "breaking-cracks-big": cracked(27, 26, 366, 330, cracks, 7),
  "breaking-cracks-light": picture(373, 338, () => (
    <g transform="translate(-24 -22)" fill="none" strokeLinecap="round">
      <path d={cracks} stroke="#ffb81c" strokeWidth={22} filter={blurred(7)} />
      <path d={cracks} stroke="#ffe26a" strokeWidth={11} />
      <path d={cracks} stroke="#ffffff" strokeWidth={6} />
    </g>
  )),
  "breaking-rays": soft(722, 599, () => (
    <g transform="translate(0 -61)">
      <Rays x={361} y={361} radius={300} count={15} seed={4} colour="#fff3a6" strength={0.95} />
      <Glow x={361} y={361} radius={230} colour="#ffe26a" strength={0.6} />
    </g>
  )),
  "breaking-glow": soft(752, 610, () => (
    <g>
      <g transform="translate(376 305) scale(1 0.81)">
        <circle r={376} fill={roundAt(0, 0, 376, "#ffd0f0", "#f05ad0c0 30%", "#8a2be070 62%", "#4a10a000")} />
      </g>
      <Sparkles x={70} y={50} width={612} height={480} count={16} seed={12} size={26} />
    </g>
  )),
  "breaking-blast": picture(266, 131, () => {
    // Made inside the draw function, so each drawing starts again from seed 8. The blast is drawn
    // round and then flattened to 0.49 of its height: 130 to each side becomes 260 by about 127,
    // within 266 by 131. Fourteen puffs at steps of 0.45 radians make one full turn, and the white
    // disc fills the hole that they leave in the middle.
    const chance = chances(8);
    return (
      <g transform="translate(133 65.5) scale(1 0.49)">
        <path d={star(0, 0, 130, 0, 17, 0.72)} fill="#ff9d2e" />
        <path d={star(0, 0, 116, 0, 17, 0.72, 0.03)} fill="#ffe26a" />
        {repeat(14, (index) => (
          <circle
            cx={(62 * Math.cos(index * 0.45)).toFixed(1)}
            cy={(62 * Math.sin(index * 0.45)).toFixed(1)}
            r={(18 + 12 * chance()).toFixed(1)}
            fill="#ffffff"
          />
        ))}
        <circle r={66} fill="#ffffff" />
      </g>
    );
  }),
  "breaking-shard-top": shard(
    141,
    13,
    282,
    178,
    "141 13 423 13 423 124 388 148 352 160 334 190 290 144 238 166 186 150 160 124 141 92",
  ),
  "breaking-shard-tail": shard(
    16,
    31,
    175,
    205,
    "16 31 141 31 141 92 160 124 186 150 158 198 120 214 80 202 16 232",
  ),
  "breaking-shard-foot-back": shard(
    26,
    204,
    184,
    166,
    "26 226 80 204 120 214 158 204 176 262 210 296 206 336 210 370 26 370",
  ),
  "breaking-shard-foot-front": shard(
    213,
    273,
    172,
    130,
    "214 298 262 274 328 286 360 276 385 300 385 403 222 403 214 336",
  ),
  "breaking-shard-face": shard(
    311,
    120,
    149,
    184,
    "334 194 352 160 388 148 424 121 460 120 460 304 384 300 360 276 328 286 312 246",
  ),
  // It comes nearer as it flies: drawn larger than it is at first.
  "breaking-shard-middle": picture(242, 200, () => (
    <g transform={`scale(${1 / 0.84})`}>{shard(141, 135, 203, 168, middle).draw()}</g>
  )),
  /** Lies before the bowl and rocks on its back. */
  "breaking-shard-front": picture(174, 94, () => (
    <g transform="translate(87 92) rotate(180) translate(-232 -84)">
      <g clipPath={clippedTo("M142 90 168 124 190 120 213 150 240 126 264 148 292 118 322 90V60H142Z")}>
        <path d={ellipse(232, 232, 196, 150)} fill={ground} />
        <path d={ellipse(232, 232, 189, 143)} fill="#f884ab" />
        <path d={ellipse(232, 244, 189, 143)} fill="#ffb4cb" />
      </g>
    </g>
  )),
  "breaking-bowl": picture(650, 312, () => (
    <g>
      <CoinPile x={316} y={226} width={410} height={196} radius={27} seed={6} />
      <g transform="translate(75 -109)">
        <Piece points={bowl} />
      </g>
      <CoinPile x={90} y={300} width={146} height={66} radius={23} seed={3} />
      <CoinPile x={558} y={300} width={150} height={80} radius={23} seed={9} />
      <Sparkles x={60} y={30} width={530} height={250} count={13} seed={2} size={28} />
    </g>
  )),
  "breaking-button": button(false),
  "breaking-button-pressed": button(true),
} satisfies Record<string, Picture>;
