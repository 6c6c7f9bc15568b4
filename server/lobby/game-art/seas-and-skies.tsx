/** Water, air, and the lights of the night. */
import { BigWheel, Bulbs, Tent } from "#assets/pictures/drawing/fair.tsx";
import { Bokeh, Glow, Rays } from "#assets/pictures/drawing/light.tsx";
import { falling, roundAt } from "#assets/pictures/drawing/paint.tsx";
import { repeat } from "#assets/pictures/drawing/repeat.ts";
import { Ground, Haze, Hills, Skyline, Stars } from "#assets/pictures/drawing/scenery.tsx";
import { Clouds } from "./clouds.tsx";
import { colour } from "./colours.ts";
import { horizonOf, type Place } from "./place.ts";

/** Crests of water, darker the nearer they are. */
function Waves({ width, from, to, hue }: { width: number; from: number; to: number; hue: number }) {
  // Rows further down the picture get longer crests and darker fills, and each is painted over the
  // one before, which gives the water its depth.
  const rows = 5;
  return repeat(rows, (row) => {
    // Divided by the number of rows, so the last one still starts above the bottom: from 58 to 100
    // the rows lie at 58, 66.4, 74.8, 83.2 and 91.6.
    const y = from + ((to - from) * row) / rows;
    const length = width * (0.09 + 0.035 * row);
    // Two crests to spare, because a row starts 0.3 or 0.7 of a crest left of the edge. With width
    // 900, row 0 has crests of 81 and needs 12 + 2 = 14; without the spare ones the right edge
    // could lie bare.
    const count = Math.ceil(width / length) + 2;
    // A curve reaches half the height of its control point, so a crest rises about 0.21 of its
    // length above y. The steps are relative, hence one string can be repeated.
    const crests = `q${length / 2} ${-length * 0.42} ${length} 0`.repeat(count);
    return (
      <path
        d={`M${-length * (0.3 + 0.4 * (row % 2))} ${y}${crests}V${to + 1}H${-length}Z`}
        fill={falling(colour(hue, 80, 62 - 8 * row), colour(hue + 10, 85, 34 - 5 * row))}
      />
    );
  });
}

/**
 * Rays and glow are centred on the horizon and the waves come last, so the water hides the lower
 * half of the sun. The water keeps hue 200 whatever the game's own hue; only sky and clouds follow
 * the game.
 */
const Sea = (place: Place) => {
  const { width, height, hue, seed } = place;
  const horizon = horizonOf(place);
  return (
    <>
      <Ground
        {...place}
        colours={[colour(hue + 30, 75, 36), colour(hue, 85, 62), colour(hue - 20, 95, 82)]}
      />
      <Rays x={width / 2} y={horizon} radius={height} count={16} strength={0.35} seed={seed} />
      <Glow x={width / 2} y={horizon} radius={0.45 * width} colour="#fff3b8" strength={0.9} />
      <Clouds
        {...{ width, seed }}
        y={0.1 * height}
        height={0.22 * height}
        size={0.16 * width}
        count={3}
        tint={colour(hue, 80, 85)}
      />
      <Waves width={width} from={horizon} to={height} hue={200} />
    </>
  );
};

/**
 * The rays start above the upper edge, at -0.15 of the height, so that they fall in from a surface
 * out of sight. The hills stand on the bottom, and the pale spots float in front of everything.
 */
const Deep = ({ width, height, hue, seed }: Place) => (
  <>
    <Ground
      width={width}
      height={height}
      colours={[colour(hue, 90, 60), colour(hue + 10, 85, 34), colour(hue + 25, 80, 14)]}
    />
    <Rays x={width * 0.4} y={-0.15 * height} radius={1.1 * height} count={18} strength={0.4} seed={seed} />
    <Hills
      width={width}
      y={0.8 * height}
      height={0.22 * height}
      foot={height}
      colours={[colour(hue + 15, 70, 30), colour(hue + 25, 80, 12)]}
      seed={seed}
    />
    <Bokeh
      width={width}
      height={height}
      count={16}
      seed={seed}
      size={0.035 * width}
      colours={["#ffffff", colour(hue, 100, 85)]}
    />
  </>
);

/**
 * Clouds in three rows at 0.2, 0.46 and 0.72 of the height. Lower rows are larger, darker and
 * painted later, so they seem nearer; the row is added to the seed so that the rows differ.
 */
const Sky = ({ width, height, hue, seed }: Place) => (
  <>
    <Ground
      width={width}
      height={height}
      colours={[colour(hue, 80, 42), colour(hue, 85, 68), colour(hue - 20, 95, 88)]}
    />
    <Rays x={0.5 * width} y={0.4 * height} radius={height} count={18} strength={0.5} seed={seed} />
    {[0, 1, 2].map((row) => (
      <Clouds
        key={row}
        {...{ width }}
        seed={seed + row}
        y={(0.2 + 0.26 * row) * height}
        height={0.12 * height}
        size={(0.16 + 0.1 * row) * width}
        count={4}
        tint={colour(hue, 70, 84 - 8 * row)}
      />
    ))}
  </>
);

/**
 * Two glows, 50 degrees of hue to either side of the game's, lie beneath the stars. The planet
 * covers the stars behind it and reaches to 1.2 of the width, so the right edge cuts it. Its light
 * is centred up and to the left of its middle.
 */
const Space = ({ width, height, hue, seed }: Place) => (
  <>
    <Ground
      width={width}
      height={height}
      colours={[colour(hue + 20, 80, 9), colour(hue, 75, 26), colour(hue - 30, 80, 16)]}
    />
    <Glow
      x={0.75 * width}
      y={0.2 * height}
      radius={0.6 * width}
      colour={colour(hue + 50, 90, 60)}
      strength={0.5}
    />
    <Glow
      x={0.15 * width}
      y={0.55 * height}
      radius={0.5 * width}
      colour={colour(hue - 50, 90, 60)}
      strength={0.45}
    />
    <Stars width={width} height={height} count={90} seed={seed} />
    <circle
      cx={0.88 * width}
      cy={0.78 * height}
      r={0.32 * width}
      fill={roundAt(
        0.8 * width,
        0.6 * height,
        0.5 * width,
        colour(hue + 60, 90, 72),
        colour(hue + 30, 80, 42),
        colour(hue, 80, 14),
      )}
    />
  </>
);

/**
 * From back to front: moon, tall pale houses, haze, then lower, broader and darker houses with lit
 * windows. The haze must stay between the two skylines to set them apart, and seed + 5 keeps the
 * front one from repeating the back one.
 */
const Town = (place: Place) => {
  const { width, height, hue, seed } = place;
  // Both skylines stand on this line. The ground starts one unit above it, so that no gap shows,
  // and its full height runs past the lower edge.
  const foot = 0.84 * height;
  return (
    <>
      <Ground
        {...place}
        colours={[colour(hue + 10, 80, 14), colour(hue, 75, 34), colour(hue - 40, 85, 60)]}
      />
      <Stars width={width} height={0.5 * height} count={40} seed={seed} />
      <Glow x={0.76 * width} y={0.16 * height} radius={0.26 * width} colour="#fff3b8" />
      <circle cx={0.76 * width} cy={0.16 * height} r={0.085 * width} fill="#fff8d8" />
      <Skyline
        width={width}
        y={foot}
        tallest={0.5 * height}
        broadest={0.16 * width}
        colours={[colour(hue, 60, 36), colour(hue - 30, 70, 48)]}
        seed={seed}
      />
      <Haze width={width} y={foot - 0.3 * height} height={0.3 * height} colour={colour(hue - 40, 90, 62)} />
      <Skyline
        width={width}
        y={foot}
        tallest={0.32 * height}
        broadest={0.24 * width}
        colours={[colour(hue, 60, 20), colour(hue, 60, 12)]}
        seed={seed + 5}
        windows={["#ffd84a", "#ffb25a", "#fff3b8"]}
      />
      <rect y={foot - 1} width={width} height={height} fill={colour(hue, 60, 10)} />
    </>
  );
};

/**
 * Wheel and tent share one foot, and the ground is painted after them to cover where they stand.
 * The colours of the tent are fixed, while the wheel, sky and ground take the hue of the game.
 */
const Fair = (place: Place) => {
  const { width, height, hue, seed } = place;
  const foot = 0.8 * height;
  return (
    <>
      <Ground {...place} colours={[colour(hue, 80, 13), colour(hue, 75, 34), colour(hue + 40, 85, 58)]} />
      <Stars width={width} height={0.5 * height} count={40} seed={seed} />
      <BigWheel
        x={0.78 * width}
        y={0.42 * height}
        radius={0.26 * width}
        colour={colour(hue, 60, 16)}
        foot={foot}
      />
      <Tent
        x={0.2 * width}
        y={foot}
        width={0.55 * width}
        height={0.42 * height}
        colours={["#ff4a5a", "#fff3e0"]}
      />
      <Bulbs
        from={[0, 0.08 * height]}
        to={[width, 0.08 * height]}
        sag={0.06 * height}
        count={9}
        size={0.02 * width}
      />
      <rect
        y={foot - 1}
        width={width}
        height={height}
        fill={falling(colour(hue, 60, 20), colour(hue, 70, 8))}
      />
    </>
  );
};

/**
 * The keys are the words that the catalogue gives as a game's place, such as "deep" for Crab
 * Orchestra, so a key and its games must be renamed together.
 */
export const seasAndSkies = { sea: Sea, deep: Deep, sky: Sky, space: Space, town: Town, fair: Fair };
