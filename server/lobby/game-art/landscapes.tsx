/*
 * Draws outdoor scenes as layers from back to front, where each layer covers what came before it.
 * Every scene measures in shares of the picture's width and height and sets its land by the
 * horizon worked out from the place. Rows of hills or firs start lower and get darker towards the
 * player, and each adds its number to the seed so that it has its own. The road is laid over a
 * complete meadow.
 */
import { Bokeh, Glow, Rays } from "#assets/pictures/drawing/light.tsx";
import { falling } from "#assets/pictures/drawing/paint.tsx";
import { repeat } from "#assets/pictures/drawing/repeat.ts";
import { Beam, Firs, Ground, Haze, Hills } from "#assets/pictures/drawing/scenery.tsx";
import { Clouds } from "./clouds.tsx";
import { colour } from "./colours.ts";
import { horizonOf, type Place } from "./place.ts";

const Meadow = (place: Place) => {
  const { width, height, hue, seed } = place;
  const horizon = horizonOf(place);
  // The seed moves the hue between 105 and 76, so meadows differ but stay green. From the first
  // row to the last, the lightness falls from 58 to 38 at one end of the gradient and from 28 to
  // 14 at the other.
  const green = (lightness: number) => colour(105 - (seed % 30), 62, lightness);
  return (
    <>
      <Ground {...place} colours={[colour(hue, 85, 50), colour(hue, 90, 76), "#fff6cf"]} />
      <Rays x={0.5 * width} y={0.42 * height} radius={height} count={16} strength={0.5} seed={seed} />
      <Clouds
        {...{ width, seed }}
        y={0.08 * height}
        height={0.25 * height}
        size={0.17 * width}
        count={4}
        tint={colour(hue, 80, 86)}
      />
      {[0, 1, 2].map((row) => (
        <Hills
          key={row}
          width={width}
          y={horizon + 0.1 * row * height}
          height={0.14 * height}
          foot={height}
          colours={[green(58 - 10 * row), green(28 - 7 * row)]}
          seed={seed + row}
        />
      ))}
    </>
  );
};

/** It leads from the horizon to the player. */
const Road = (place: Place) => {
  const { width, height } = place;
  // The meadow works out its horizon from the same place, so the road begins exactly where the
  // hills do.
  const horizon = horizonOf(place);
  const middle = 0.5 * width;
  // The road is 0.06 of the width at the horizon and 1.1 at the lower edge, where it runs out of
  // the picture on both sides.
  return (
    <>
      <Meadow {...place} />
      <path
        d={`M${middle - 0.03 * width} ${horizon}H${middle + 0.03 * width}L${1.05 * width} ${height}H${-0.05 * width}Z`}
        fill={falling("#8a86a8", "#2c2940")}
      />
      {repeat(5, (index) => {
        // The power squeezes the stripes together near the horizon and stretches them near the
        // player. The first runs from 0 to 0.11, which becomes about 0.02 of the road's depth; the
        // last runs from 0.8 to 0.91, which becomes about 0.68 to 0.85.
        const [top, foot] = [index / 5, (index + 0.55) / 5].map(
          (share) => horizon + (height - horizon) * share ** 1.7,
        );
        // Half of a stripe's width grows from 0.004 of the picture's at the horizon to 0.034 at
        // the lower edge. The horizon must not lie on the lower edge, or this would divide by
        // zero. Both ends are always given, so the default is never used.
        const half = (y = 0) => (0.004 + (0.03 * (y - horizon)) / (height - horizon)) * width;
        return (
          <path
            d={`M${middle - half(top)} ${top}H${middle + half(top)}L${middle + half(foot)} ${foot}H${middle - half(foot)}Z`}
            fill="#ffffff"
          />
        );
      })}
    </>
  );
};

const Wood = (place: Place) => {
  const { width, height, hue, seed } = place;
  const horizon = horizonOf(place);
  // The haze of a row is drawn before the next row of firs, so it veils only what lies behind
  // them. Firs go from lightness 32 to 12 and haze from 60 to 24. The dark ground then covers the
  // lower part of all rows, and the beam shines over everything.
  return (
    <>
      <Ground
        {...place}
        colours={[colour(hue + 20, 70, 18), colour(hue, 70, 46), colour(hue - 20, 80, 70)]}
      />
      <Glow x={0.5 * width} y={0.45 * height} radius={0.6 * width} colour={colour(hue - 20, 100, 85)} />
      {[0, 1, 2].map((row) => (
        <g key={row}>
          <Firs
            width={width}
            y={horizon + 0.12 * row * height}
            tallest={(0.42 + 0.1 * row) * height}
            colour={colour(hue + 10 * row, 60, 32 - 10 * row)}
            seed={seed + row}
          />
          <Haze
            width={width}
            y={horizon + (0.12 * row - 0.1) * height}
            height={0.2 * height}
            colour={colour(hue - 10, 80, 60 - 18 * row)}
          />
        </g>
      ))}
      <rect y={horizon + 0.22 * height} width={width} height={height} fill={colour(hue + 20, 60, 9)} />
      <Beam
        from={[0.2 * width, -10]}
        to={[0.55 * width, 0.85 * height]}
        spread={0.16 * width}
        colour="#fff6cf"
      />
    </>
  );
};

const Desert = (place: Place) => {
  const { width, height, hue, seed } = place;
  const horizon = horizonOf(place);
  // The sun is drawn before the dunes so that they can hide its lower part. Only the sky follows
  // the place's hue; sun and sand have fixed ones, so the sand keeps its colour under any sky.
  return (
    <>
      <Ground {...place} colours={[colour(hue, 70, 34), colour(hue + 30, 90, 58), "#ffe08a"]} />
      <Glow x={0.5 * width} y={0.4 * height} radius={0.62 * width} colour="#fff3b8" />
      <circle
        cx={0.5 * width}
        cy={0.4 * height}
        r={0.3 * width}
        fill={falling("#fffbe0", "#ffd34a", "#ff8a2a")}
      />
      {[0, 1, 2].map((row) => (
        <Hills
          key={row}
          width={width}
          y={horizon + 0.1 * row * height}
          height={0.12 * height}
          foot={height}
          colours={[colour(32 - 6 * row, 85, 62 - 12 * row), colour(18, 80, 34 - 8 * row)]}
          seed={seed + row}
        />
      ))}
    </>
  );
};

const Snow = (place: Place) => {
  const { width, height, hue, seed } = place;
  const horizon = horizonOf(place);
  // The firs come before the hills, so the snow covers them where the two meet. Both rows have
  // white in their gradient and differ by the other colour, with lightness 72 and then 58. The
  // small white spots go last, so that it snows in front of everything.
  return (
    <>
      <Ground
        {...place}
        colours={[colour(hue, 75, 34), colour(hue - 10, 80, 62), colour(hue - 30, 90, 88)]}
      />
      <Glow x={0.5 * width} y={0.4 * height} radius={0.6 * width} colour="#ffffff" strength={0.6} />
      <Firs
        width={width}
        y={horizon + 0.08 * height}
        tallest={0.34 * height}
        colour={colour(hue, 45, 36)}
        seed={seed}
      />
      {[0, 1].map((row) => (
        <Hills
          key={row}
          width={width}
          y={horizon + (0.1 + 0.1 * row) * height}
          height={0.12 * height}
          foot={height}
          colours={["#ffffff", colour(hue, 70, 72 - 14 * row)]}
          seed={seed + row}
        />
      ))}
      <Bokeh
        width={width}
        height={height}
        count={40}
        seed={seed}
        size={0.014 * width}
        colours={["#ffffff"]}
      />
    </>
  );
};

export const landscapes = { meadow: Meadow, road: Road, wood: Wood, desert: Desert, snow: Snow };
