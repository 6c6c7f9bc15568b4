// What scenes are built of, from far to near: sky, silhouettes with lit windows, mist, woods, beams of light.

import type { ReactNode } from "react";
import { falling, roundAt, type Stop } from "./paint.tsx";
import { chances } from "./random.ts";
import { repeat } from "./repeat.ts";

/**
 * Builds the layers of a scene, each a component of its own that the caller stacks from far to
 * near. Those with a seed draw place, size and shape from one row of chances, so equal props give
 * an equal picture, and an added or moved draw changes what comes after it. Houses, hills and firs
 * are each joined into a single path, so that one fill covers the whole layer.
 */
export interface Field {
  width: number;
  height: number;
}

export const Ground = ({ width, height, colours }: Field & { colours: readonly Stop[] }) => (
  <rect width={width} height={height} fill={falling(...colours)} />
);

/**
 * The cubed chance keeps stars small: 0.5 gives a radius of 0.8, while the range runs from 0.6 to
 * 2.2.
 */
export function Stars({ width, height, count, seed }: Field & { count: number; seed: number }) {
  const chance = chances(seed);
  return repeat(count, () => (
    <circle
      cx={(width * chance()).toFixed(1)}
      cy={(height * chance()).toFixed(1)}
      r={(0.6 + 1.6 * chance() ** 3).toFixed(2)}
      fill="#ffffff"
      fillOpacity={(0.25 + 0.75 * chance()).toFixed(2)}
    />
  ));
}

/** Mist between two layers: what lies behind it fades. */
export const Haze = ({ width, y, height, colour }: Field & { y: number; colour: Stop }) => (
  <rect y={y} width={width} height={height} fill={falling(`${colour}00`, `${colour}b0 60%`, `${colour}00`)} />
);

interface SkylineProps {
  width: number;
  /** The foot of the houses. */
  y: number;
  /**
   * Houses reach 0.35 to 1 times this; a spire adds 18% of the house's own height.
   */
  tallest: number;
  broadest: number;
  colours: readonly [top: Stop, foot: Stop];
  seed: number;
  /** Colours of the lit windows; none when it is too far to see them. */
  windows?: readonly Stop[];
}

export function Skyline({ width, y, tallest, broadest, colours, seed, windows = [] }: SkylineProps) {
  const chance = chances(seed);
  const houses: string[] = [];
  const lights: ReactNode[] = [];
  // Starts up to one broadest house left of the edge, so that the row seems to come in from
  // outside. The last house may likewise stand out on the right.
  for (let x = -broadest * chance(); x < width; ) {
    const [wide, high] = [broadest * (0.45 + 0.55 * chance()), tallest * (0.35 + 0.65 * chance())];
    const roof = chance();
    const top = y - high;
    // One chance picks the roof: above 0.8 a spire, below 0.25 a slope down to the right, flat in
    // between.
    const spire = roof > 0.8 ? `L${x + wide * 0.46} ${top}V${top - high * 0.18}h3V${top}` : "";
    const slope = roof < 0.25 ? `L${x + wide} ${top + wide * 0.25}` : `H${x + wide}`;
    houses.push(`M${x} ${y}V${top}${spire}${slope}V${y}Z`);
    const pane = 5 + broadest * 0.035;
    // Without windows this loop draws no chances. Houses and windows share one row, so giving
    // windows to a skyline alters the houses after the first even with the same seed.
    for (let row = top + pane * 3; windows.length > 0 && row < y - pane; row += pane * 2.4) {
      // Stops 1.6 panes short of the right wall, so that a whole pane still fits inside it.
      for (let column = x + pane; column < x + wide - pane * 1.6; column += pane * 2) {
        if (chance() < 0.42) {
          const colour = windows[Math.floor(chance() * windows.length)];
          lights.push(
            <rect
              key={`${column} ${row}`}
              x={column.toFixed(1)}
              y={row.toFixed(1)}
              width={pane}
              height={pane * 1.3}
              fill={colour}
              fillOpacity={(0.35 + 0.6 * chance()).toFixed(2)}
            />,
          );
        }
      }
    }
    // Houses overlap by 1 so that no gap shows between them. The narrowest house, 0.45 of the
    // broadest, must be wider than 1, or x would not move on.
    x += wide - 1;
  }
  return (
    <g>
      <path d={houses.join("")} fill={falling(...colours)} />
      {lights}
    </g>
  );
}

interface HillsProps {
  width: number;
  y: number;
  height: number;
  /**
   * Where the filled shape ends below; y is only the level from which the summits are measured.
   */
  foot: number;
  colours: readonly [top: Stop, foot: Stop];
  seed: number;
}

export function Hills({ width, y, height, foot, colours, seed }: HillsProps) {
  const chance = chances(seed);
  const steps = 7;
  // Seven steps need eight points, from edge to edge, each 0.2 to 1 times the height above y.
  const points = Array.from({ length: steps + 1 }, (_, index) => [
    (width * index) / steps,
    y - height * (0.2 + 0.8 * chance()),
  ]);
  const [[firstX = 0, firstY = 0] = []] = points;
  const line = points.slice(1).map(([x = 0, top = 0], index) => {
    // The slice dropped the first point, so the same index in the full list gives the one before.
    const [beforeX = 0, beforeY = 0] = points[index] ?? [];
    // Both handles lie halfway across, at the heights of their own ends. The line is therefore
    // level at each point and the curves join without a kink.
    const middle = (beforeX + x) / 2;
    return `C${middle} ${beforeY} ${middle} ${top} ${x} ${top}`;
  });
  return <path d={`M${firstX} ${foot}V${firstY}${line.join("")}V${foot}Z`} fill={falling(...colours)} />;
}

interface FirsProps {
  width: number;
  y: number;
  tallest: number;
  colour: Stop;
  seed: number;
}

/** A wood's edge. */
export function Firs({ width, y, tallest, colour, seed }: FirsProps) {
  const chance = chances(seed);
  const trees: string[] = [];
  // A tallest of 100 sets the trees 16 to 36 apart. It must be above zero, or the loop would not
  // end.
  for (let x = 0; x < width + 40; x += tallest * (0.16 + 0.2 * chance())) {
    const high = tallest * (0.5 + 0.5 * chance());
    const half = high * 0.2;
    const foot = y + 10 * chance();
    // Three tiers from the top down, as shares of height and half breadth. At height 100 they span
    // 100 to 60, 78 to 32 and 52 to 0, each tip reaching into the tier above.
    for (const [from, to, share] of [
      [1, 0.6, 0.5],
      [0.78, 0.32, 0.75],
      [0.52, 0, 1],
    ] as const) {
      trees.push(
        `M${x.toFixed(1)} ${(foot - high * from).toFixed(1)}L${(x + half * share).toFixed(1)} ${(foot - high * to).toFixed(1)}H${(x - half * share).toFixed(1)}Z`,
      );
    }
  }
  return <path d={trees.join("")} fill={colour} />;
}

interface BeamProps {
  from: readonly [number, number];
  to: readonly [number, number];
  /**
   * Half the breadth at the far end, which is level whatever way the beam points.
   */
  spread: number;
  colour: Stop;
  strength?: number;
}

/** The cone of a spotlight. */
export function Beam({ from: [x, y], to: [tx, ty], spread, colour, strength = 0.4 }: BeamProps) {
  // The light fades out at this distance, so the corners of the far end, which lie farther off,
  // are fully clear.
  const reach = Math.hypot(tx - x, ty - y);
  return (
    <path
      d={`M${x} ${y}L${tx - spread} ${ty}H${tx + spread}Z`}
      fill={roundAt(x, y, reach, colour, `${colour}90 40%`, `${colour}00`)}
      fillOpacity={strength}
    />
  );
}

interface NeonProps extends Field {
  /** The horizon. */
  y: number;
  colour: Stop;
}

/** A floor of glowing lines that run to the horizon. */
export function NeonFloor({ width, height, y, colour }: NeonProps) {
  // The power crowds the lines at the horizon: over a depth of 100 the first lies about 0.1 below
  // it and the last about 86.5. Here height is the lower edge of the floor, not its depth.
  const across = Array.from({ length: 9 }, (_, index) => y + (height - y) * ((index + 0.4) / 9) ** 2.1);
  // From -1 to 1, with 0 as the line straight ahead.
  const away = Array.from({ length: 29 }, (_, index) => (index - 14) / 14);
  const lines = [
    ...across.map((line) => `M0 ${line.toFixed(1)}H${width}`),
    ...away.map(
      (side) =>
        `M${(width / 2 + side * width * 0.5).toFixed(1)} ${y}L${(width / 2 + side * width * 2.6).toFixed(1)} ${height}`,
    ),
  ].join("");
  // The same lines twice: broad and faint for the glow, then thin and bright on top.
  return (
    <g fill="none">
      <path d={lines} stroke={colour} strokeOpacity={0.22} strokeWidth={9} />
      <path d={lines} stroke={colour} strokeOpacity={0.85} strokeWidth={2} />
    </g>
  );
}
