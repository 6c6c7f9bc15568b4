/** Where games take place under a roof, or under the ground. */
import { Bulbs, Curtain } from "#assets/pictures/drawing/fair.tsx";
import { Bokeh, Glow, Rays } from "#assets/pictures/drawing/light.tsx";
import { falling } from "#assets/pictures/drawing/paint.tsx";
import { polygon } from "#assets/pictures/drawing/paths.ts";
import { chances } from "#assets/pictures/drawing/random.ts";
import { repeat } from "#assets/pictures/drawing/repeat.ts";
import { Beam, Ground, NeonFloor } from "#assets/pictures/drawing/scenery.tsx";
import { colour } from "./colours.ts";
import type { Place } from "./place.ts";

const Stage = (place: Place) => {
  const { width, height, hue, seed } = place;
  // Both halves of the curtain use these same values, so they match. The right one is the left one
  // mirrored: what is at 0.3 of the width lands at 0.7.
  const curtain = {
    width: 0.3 * width,
    height: 0.86 * height,
    colours: [colour(hue, 85, 48), colour(hue, 90, 20)] as const,
  };
  // Later shapes cover earlier ones. The boards hide the rays below 0.72 of the height, both beams
  // meet on the boards at 0.8, and the curtains come last, in front of everything.
  return (
    <>
      <Ground
        {...place}
        colours={[colour(hue, 70, 10), colour(hue + 20, 75, 30), colour(hue + 30, 80, 14)]}
      />
      <Rays
        x={0.5 * width}
        y={0.4 * height}
        radius={height}
        count={16}
        colour={colour(hue + 30, 100, 85)}
        strength={0.35}
        seed={seed}
      />
      <rect y={0.72 * height} width={width} height={height} fill={falling("#c77a3a", "#5c2a14")} />
      <Beam
        from={[0.2 * width, -20]}
        to={[0.5 * width, 0.8 * height]}
        spread={0.24 * width}
        colour="#fff3b8"
      />
      <Beam
        from={[0.8 * width, -20]}
        to={[0.5 * width, 0.8 * height]}
        spread={0.24 * width}
        colour="#fff3b8"
      />
      <Curtain {...curtain} />
      <g transform={`translate(${width} 0) scale(-1 1)`}>
        <Curtain {...curtain} />
      </g>
    </>
  );
};

const Disco = (place: Place) => {
  const { width, height, hue, seed } = place;
  // Each beam runs from its place at the top to the mirrored place below, so they cross: 0.1 leads
  // to 0.9 and 0.62 to 0.38. They start 20 above the edge, which keeps their sources out of sight.
  // The spots of light end at 0.6 of the height, just above the floor at 0.62.
  return (
    <>
      <Ground {...place} colours={[colour(hue, 85, 12), colour(hue, 85, 36), colour(hue + 40, 85, 14)]} />
      {[0.1, 0.4, 0.62, 0.9].map((x, index) => (
        <Beam
          key={x}
          from={[x * width, -20]}
          to={[(1 - x) * width, 0.9 * height]}
          spread={0.14 * width}
          colour={colour(hue + 60 * index, 100, 70)}
          strength={0.55}
        />
      ))}
      <NeonFloor width={width} height={height} y={0.62 * height} colour={colour(hue + 40, 100, 70)} />
      <Bokeh
        width={width}
        height={0.6 * height}
        count={22}
        seed={seed}
        size={0.05 * width}
        colours={["#ffd84a", "#ff6fae", "#6fd6ff"]}
      />
    </>
  );
};

/** Crystals grow from the floor and the roof. */
const Cave = (place: Place) => {
  const { width, height, hue, seed } = place;
  // All crystals draw from this one sequence, so an extra draw anywhere shifts the chances of
  // those that follow.
  const chance = chances(seed);
  // This colour has the form "#" and six digits, which lets the floor's gradient below append two
  // more for opacity. A short form or a colour name would not work there.
  const floor = colour(hue, 70, 9);
  // The sign of the height gives the direction, since y runs downwards. A foot at 860 with height
  // 200 puts the tip at 660, growing up; a foot at 0 with height -100 puts it at 100, hanging
  // down.
  const crystal = (x: number, foot: number, high: number) => {
    // The absolute value keeps the width positive for hanging crystals too.
    const half = Math.abs(high) * 0.17;
    // A chance of 0.5 leaves the crystal upright, while 0 or 1 would move its tip sideways by a
    // quarter of its height.
    const lean = (chance() - 0.5) * 0.5 * high;
    const tip = foot - high;
    const light = colour(hue + 40 * chance(), 90, 50 + 25 * chance());
    // The second shape is black at a fifth of full strength. It shares the tip and the right edge
    // with the first, so that side looks like a face turned away from the light.
    return (
      <g>
        <path
          d={polygon([
            [x - half, foot],
            [x + lean - half * 0.8, tip + high * 0.22],
            [x + lean, tip],
            [x + lean + half * 0.8, tip + high * 0.22],
            [x + half, foot],
          ])}
          fill={falling("#ffffff", light, colour(hue, 80, 18))}
        />
        <path
          d={polygon([
            [x, foot],
            [x + lean - half * 0.1, tip + high * 0.28],
            [x + lean, tip],
            [x + lean + half * 0.8, tip + high * 0.22],
            [x + half, foot],
          ])}
          fill="#00000033"
        />
      </g>
    );
  };
  // Crystals on the floor are tallest at the sides: the outer two take half of the picture's
  // height, the middle two about 0.24 of it. That leaves the glow in the middle open. The dark
  // floor is drawn last, so it swallows their feet.
  return (
    <>
      <Ground {...place} colours={[colour(hue, 70, 12), colour(hue, 80, 34), colour(hue, 80, 10)]} />
      <Glow x={0.5 * width} y={0.42 * height} radius={0.7 * width} colour={colour(hue, 100, 75)} />
      <Rays x={0.5 * width} y={0.42 * height} radius={height} count={14} strength={0.25} seed={seed} />
      {repeat(9, (index) => crystal((width * (index + 0.5)) / 9, 0, -height * (0.08 + 0.16 * chance())))}
      {repeat(8, (index) =>
        crystal(
          (width * (index + 0.5)) / 8,
          0.86 * height,
          height * (0.2 + (0.3 * Math.abs(index - 3.5)) / 3.5),
        ),
      )}
      {/* The floor lies in the dark, without an edge that would cut a screen in two. */}
      <rect
        y={0.6 * height}
        width={width}
        height={0.4 * height}
        fill={falling(`${floor}00`, `${floor}ff 64%`)}
      />
    </>
  );
};

/** Pillars and a carpet, for all who are important. */
const Hall = (place: Place) => {
  const { width, height, hue } = place;
  // The line where floor and wall meet. It also serves as the pillars' height: they start at 0.1
  // and so reach down to 0.88, but the floor drawn later covers what lies below 0.78.
  const foot = 0.78 * height;
  // The places of the pillars below fit this width. They span 0.02 to 0.15 and 0.2 to 0.33,
  // mirrored by 0.67 to 0.8 and 0.85 to 0.98, so another width would need other places to keep the
  // hall even.
  const pillar = 0.13 * width;
  // The carpet goes on after the floor. It widens from 0.4 of the width at the far end to all of
  // it at the lower edge, which gives the hall its depth.
  return (
    <>
      <Ground {...place} colours={[colour(hue, 60, 20), colour(hue, 65, 46), colour(hue, 60, 22)]} />
      <Glow x={0.5 * width} y={0.38 * height} radius={0.62 * width} colour={colour(hue, 90, 86)} />
      {[0.02, 0.2, 0.67, 0.85].map((x) => (
        <g key={x}>
          <rect
            x={x * width}
            y={0.1 * height}
            width={pillar}
            height={foot}
            fill={falling("#fff6dc", "#d9b98a", "#7a5a44")}
          />
          {[0.2, 0.5, 0.8].map((groove) => (
            <rect
              key={groove}
              x={x * width + groove * pillar - 0.05 * pillar}
              y={0.14 * height}
              width={0.1 * pillar}
              height={foot}
              fill="#6b4a3a59"
            />
          ))}
          <rect
            x={(x - 0.015) * width}
            y={0.07 * height}
            width={pillar + 0.03 * width}
            height={0.05 * height}
            rx={4}
            fill={falling("#ffffff", "#d9b98a")}
          />
        </g>
      ))}
      <rect width={width} height={0.08 * height} fill={falling(colour(hue, 60, 16), colour(hue, 60, 34))} />
      <rect y={foot} width={width} height={height} fill={falling(colour(hue, 40, 30), colour(hue, 60, 10))} />
      <path
        d={`M${0.3 * width} ${foot}H${0.7 * width}L${width} ${height}H0Z`}
        fill={falling("#e8344a", "#7a0a24")}
      />
    </>
  );
};

/** Shelves full of things, and a warm lamp. */
const Shop = (place: Place) => {
  const { width, height, hue, seed } = place;
  const chance = chances(seed);
  return (
    <>
      <Ground {...place} colours={[colour(hue, 50, 18), colour(hue, 55, 36), colour(hue, 55, 16)]} />
      {[0.2, 0.42, 0.64].map((y) => (
        <g key={y}>
          {repeat(16, (index) => {
            // A chance of 0 gives 0.08 of the picture's height and 1 gives 0.16. Shelves are 0.22
            // apart and a board takes 0.03, so 0.19 is free and even the tallest thing fits.
            const high = height * (0.08 + 0.08 * chance());
            // Subtracting the height puts the lower edge right on the board. Sideways, a thing
            // starts at 0.15 of its slot and takes 0.55 to 0.85 of it for chances from 0 to 1, so
            // it ends within the slot and doesn't touch the next.
            const thing = {
              x: (width * (index + 0.15)) / 16,
              y: y * height - high,
              width: (width * (0.55 + 0.3 * chance())) / 16,
              height: high,
            };
            // The two hues are drawn separately, so a thing may change colour from one end of its
            // gradient to the other.
            return (
              <rect
                {...thing}
                rx={width * 0.01}
                fill={falling(colour(hue + 200 * chance(), 65, 62), colour(hue + 200 * chance(), 65, 30))}
              />
            );
          })}
          <rect y={y * height} width={width} height={0.03 * height} fill={falling("#d9985a", "#7a4420")} />
        </g>
      ))}
      <Glow x={0.5 * width} y={0.34 * height} radius={0.72 * width} colour="#ffd98a" strength={0.85} />
      <Bulbs
        from={[0, 0.02 * height]}
        to={[width, 0.02 * height]}
        sag={0.05 * height}
        count={8}
        size={0.02 * width}
        colours={["#ffe9a0"]}
      />
      <rect y={0.8 * height} width={width} height={height} fill={falling("#b0703a", "#4a2410")} />
    </>
  );
};

/**
 * The keys are the names by which a place's scene can be picked, so a new scene has to be entered
 * here as well.
 */
export const indoors = { stage: Stage, disco: Disco, cave: Cave, hall: Hall, shop: Shop };
