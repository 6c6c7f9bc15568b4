// Wallpapers. Tiles meet without a seam: what reaches over an edge comes in again at the other side.

import type { ReactNode } from "react";
import { define } from "../drawing/definitions.tsx";
import { Glow, Sparkle, Sparkles } from "../drawing/light.tsx";
import { falling, type Stop } from "../drawing/paint.tsx";
import { chances } from "../drawing/random.ts";
import { repeat } from "../drawing/repeat.ts";
import { Firs, Hills } from "../drawing/scenery.tsx";
import { FlatSymbol } from "../drawing/symbol.tsx";
import type { Picture } from "../picture.ts";

/** Draws what stands on a tile also around it, so that it comes in where it went out. */
const wrapped = (width: number, height: number, shapes: ReactNode) =>
  repeat(9, (index) => (
    <g transform={`translate(${((index % 3) - 1) * width} ${(Math.floor(index / 3) - 1) * height})`}>
      {shapes}
    </g>
  ));

/** Faint symbols in two rows, the second between the first. */
const symbols = (side: number, colour: Stop, ...names: readonly [string, string]): Picture => ({
  width: side,
  height: side,
  // Places and sizes are shares of the side, so a pattern scales as a whole. For 228 the symbols
  // stand at 57 and 171, 114 apart, and from 171 it is again 114 to the next tile's 285.
  draw: () =>
    wrapped(
      side,
      side,
      <g>
        <FlatSymbol
          name={names[0]}
          x={side * 0.25}
          y={side * 0.25}
          size={side * 0.26}
          turn={-12}
          colour={colour}
        />
        <FlatSymbol
          name={names[1]}
          x={side * 0.75}
          y={side * 0.75}
          size={side * 0.26}
          turn={12}
          colour={colour}
        />
      </g>,
    ),
});

/** Golden dust, dense below, gone above. */
const dust = (width: number, height: number, seed: number) => {
  // Each grain takes five chances in the order of its attributes, so moving one attribute changes
  // the whole pattern. The powers push grains down and keep them small: 0.5 gives a height of
  // about 78 percent and a radius of about 0.59.
  const chance = chances(seed);
  return repeat(70, () => (
    <circle
      cx={(width * chance()).toFixed(1)}
      cy={(height * (1 - chance() ** 2.2)).toFixed(1)}
      r={(0.4 + 1.5 * chance() ** 3).toFixed(2)}
      fill={chance() < 0.5 ? "#ffe98a" : "#ffffff"}
      fillOpacity={(0.3 + 0.7 * chance()).toFixed(2)}
    />
  ));
};

/** Fibres and stains of old paper. */
const grain = define(
  <filter x="0" y="0" width="1" height="1">
    <feTurbulence type="fractalNoise" baseFrequency="0.5 0.7" numOctaves={2} seed={3} />
    <feColorMatrix values="0 0 0 0 0.32  0 0 0 0 0.2  0 0 0 0 0.06  0.45 0 0 0 -0.12" />
  </filter>,
);

/**
 * Repeating tiles pass through wrapped, directly or by way of symbols. It paints nine copies:
 * index 4 lands on the tile itself, index 5 one width to the right.
 */
export const patterns = {
  "vip-bg-seamless": {
    width: 80,
    height: 120,
    // The large rhombus touches all four edges, so half its line falls outside and comes back from
    // the neighbours. The small circle has no centre given and sits at the corner 0 0; the copies
    // bring its quarters to the other three corners.
    draw: () => (
      <g>
        <rect width={80} height={120} fill="#1d1611" />
        {wrapped(
          80,
          120,
          <g>
            <path d="M40 0L80 60L40 120L0 60Z" fill="#261c13" stroke="#4f3817" strokeWidth={1.2} />
            <path d="M40 26L62 60L40 94L18 60Z" fill="#2e2116" stroke="#5d431c" strokeWidth={0.8} />
            <FlatSymbol name="diamond-fill" x={40} y={60} size={20} colour="#4b3619" />
            <circle r={3} fill="#7a5a28" />
          </g>,
        )}
      </g>
    ),
  },
  "vip-sparkles-x-seamless": {
    width: 144,
    height: 80,
    // The dust is made once and the result is copied, so a grain cut at the right edge goes on at
    // the left.
    draw: () =>
      // Tiles stand only side by side: the row above keeps its distance.
      wrapped(
        144,
        160,
        <g>
          {dust(144, 80, 4)}
          <Sparkle x={32} y={56} radius={12} />
          <Sparkle x={98} y={62} radius={15} />
          <Sparkle x={72} y={36} radius={8} />
        </g>,
      ),
  },
  "vip-sparkles": {
    width: 178,
    height: 142,
    // Turning by 180 degrees sends a point x, y to 178 - x, 142 - y, so here the dust is dense
    // above. Both numbers must match the size of the picture.
    draw: () => (
      <g>
        <Glow x={40} y={30} radius={90} strength={0.5} />
        <g transform="translate(178 142) rotate(180)">{dust(178, 142, 6)}</g>
        <Sparkles x={10} y={10} width={140} height={90} count={8} seed={7} size={20} />
      </g>
    ),
  },
  "mission-bg": symbols(228, "#ffffff0f", "target-fill", "trophy-fill"),
  "friend-bg": symbols(128, "#ffffff0f", "user-fill", "heart-fill"),
  "tours-special-bg": symbols(240, "#ffffff12", "compass-fill", "map-trifold-fill"),
  "bg-wavy-pattern": {
    width: 1366,
    height: 240,
    oneFile: true,
    // Each wave is filled down to 260, below the edge at 240, and the next one covers it except
    // for a strip.
    draw: () => (
      <g>
        <rect width={1366} height={240} fill="#8f7a9e" />
        {repeat(12, (index) => {
          // Runs from -10 to 232. A wave swings 11 pixels to either side of y, and eight pairs of
          // 85.4 make 1366.4, just past the right edge.
          const y = index * 22 - 10;
          return (
            <path
              d={`M0 ${y}${"q42.7 22 85.4 0t85.4 0".repeat(8)}V260H0Z`}
              fill={index % 2 ? "#a08bb0" : "#8f7a9e"}
              stroke="#b8a5c6"
              strokeWidth={1.5}
            />
          );
        })}
      </g>
    ),
  },
  "special-tour-bg": {
    width: 1366,
    height: 320,
    // Colours darken from the far hills to the firs, which gives the depth.
    draw: () => (
      <g>
        <rect width={1366} height={320} fill={falling("#0f353b", "#175a62 60%", "#2a8a8c")} />
        <Hills width={1366} y={250} height={130} foot={320} colours={["#3a9c98", "#2a8084"]} seed={4} />
        <Hills width={1366} y={290} height={110} foot={320} colours={["#135057", "#0f4047"]} seed={9} />
        <Firs width={1366} y={316} tallest={70} colour="#0b2f34" seed={6} />
      </g>
    ),
  },
  "paper-texture": {
    width: 1366,
    height: 768,
    oneFile: true,
    soft: true,
    // The filter makes its own noise and drops the white of the rectangle, which merely sets the
    // area. The result is one brown whose opacity is 0.45 times the noise less 0.12, so 0.5 gives
    // about 0.1 and low values stay clear.
    draw: () => (
      <g>
        <rect width={1366} height={768} fill="#ffffff" filter={grain} />
        <rect
          width={1366}
          height={768}
          fill={falling("#3a1c0030", "#3a1c0000 25%", "#3a1c0000 75%", "#3a1c0040")}
        />
      </g>
    ),
  },
  pattern: {
    width: 900,
    height: 600,
    // Ten symbols to a row, odd rows shifted by half a step. Index 13 is column 3 of row 1: x 45 +
    // 270 + 45 = 360, y 150, a diamond.
    draw: () =>
      repeat(60, (index) => (
        <FlatSymbol
          name={["star-four-fill", "club-fill", "heart-fill", "diamond-fill", "spade-fill"][index % 5] ?? ""}
          x={45 + (index % 10) * 90 + (Math.floor(index / 10) % 2) * 45}
          y={50 + Math.floor(index / 10) * 100}
          size={44}
          turn={-15}
          colour="#ffffff17"
        />
      )),
  },
} satisfies Record<string, Picture>;
