// What scenes are built of, from far to near: sky, silhouettes with lit windows, tents, wheels, strings of
// bulbs, curtains and beams of light.

import type { ReactNode } from "react";
import { Glow } from "./light.tsx";
import { falling, roundAt, type Stop } from "./paint.tsx";
import { onCircle } from "./paths.ts";
import { chances } from "./random.ts";
import { repeat } from "./repeat.ts";

export interface Field {
  width: number;
  height: number;
}

export const Ground = ({ width, height, colours }: Field & { colours: readonly Stop[] }) => (
  <rect width={width} height={height} fill={falling(...colours)} />
);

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
  for (let x = -broadest * chance(); x < width; ) {
    const [wide, high] = [broadest * (0.45 + 0.55 * chance()), tallest * (0.35 + 0.65 * chance())];
    const roof = chance();
    const top = y - high;
    const spire = roof > 0.8 ? `L${x + wide * 0.46} ${top}V${top - high * 0.18}h3V${top}` : "";
    const slope = roof < 0.25 ? `L${x + wide} ${top + wide * 0.25}` : `H${x + wide}`;
    houses.push(`M${x} ${y}V${top}${spire}${slope}V${y}Z`);
    const pane = 5 + broadest * 0.035;
    for (let row = top + pane * 3; windows.length > 0 && row < y - pane; row += pane * 2.4) {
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
    x += wide + 2;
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
  foot: number;
  colours: readonly [top: Stop, foot: Stop];
  seed: number;
}

export function Hills({ width, y, height, foot, colours, seed }: HillsProps) {
  const chance = chances(seed);
  const steps = 7;
  const points = Array.from({ length: steps + 1 }, (_, index) => [
    (width * index) / steps,
    y - height * (0.2 + 0.8 * chance()),
  ]);
  const [[firstX = 0, firstY = 0] = []] = points;
  const line = points.slice(1).map(([x = 0, top = 0], index) => {
    const [beforeX = 0, beforeY = 0] = points[index] ?? [];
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
  for (let x = 0; x < width + 40; x += tallest * (0.16 + 0.2 * chance())) {
    const high = tallest * (0.5 + 0.5 * chance());
    const half = high * 0.2;
    const foot = y + 10 * chance();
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

interface BulbsProps {
  from: readonly [number, number];
  to: readonly [number, number];
  /** How deep the string hangs. */
  sag: number;
  count: number;
  size: number;
  colours?: readonly Stop[];
}

const fairLights: readonly Stop[] = ["#ffd84a", "#ff6fae", "#6fd6ff", "#8dea5a"];

export function Bulbs({ from, to, sag, count, size, colours = fairLights }: BulbsProps) {
  const [[ax, ay], [bx, by]] = [from, to];
  return (
    <g>
      <path
        d={`M${ax} ${ay}Q${(ax + bx) / 2} ${(ay + by) / 2 + 2 * sag} ${bx} ${by}`}
        fill="none"
        stroke="#12062e"
        strokeWidth={size * 0.35}
      />
      {repeat(count, (index) => {
        const t = (index + 0.5) / count;
        const [x, y] = [ax + (bx - ax) * t, ay + (by - ay) * t + 4 * sag * t * (1 - t) + size * 0.6];
        const colour = colours[index % colours.length] ?? "#ffd84a";
        return (
          <g>
            <Glow x={Math.round(x)} y={Math.round(y)} radius={size * 3.2} colour={colour} strength={0.55} />
            <circle cx={x.toFixed(1)} cy={y.toFixed(1)} r={size * 0.75} fill={colour} />
            <circle
              cx={(x - size * 0.2).toFixed(1)}
              cy={(y - size * 0.25).toFixed(1)}
              r={size * 0.3}
              fill="#ffffff"
            />
          </g>
        );
      })}
    </g>
  );
}

interface TentProps extends Field {
  /** The middle of the foot. */
  x: number;
  y: number;
  colours: readonly [Stop, Stop];
  shade?: number;
}

/** A striped tent with a flag; `shade` takes it into the night. */
export function Tent({ x, y, width, height, colours, shade = 0.35 }: TentProps) {
  const stripes = 10;
  const [eaves, top] = [y - height * 0.5, y - height];
  const edge = (index: number) => x - width / 2 + (width * index) / stripes;
  const outline = `M${x} ${top}C${x + width * 0.1} ${top + height * 0.26} ${x + width * 0.34} ${eaves - height * 0.06} ${x + width / 2} ${eaves}L${x + width * 0.46} ${y}H${x - width * 0.46}L${x - width / 2} ${eaves}C${x - width * 0.34} ${eaves - height * 0.06} ${x - width * 0.1} ${top + height * 0.26} ${x} ${top}Z`;
  return (
    <g>
      {repeat(stripes, (index) => {
        const [a, b] = [edge(index), edge(index + 1)];
        const wall = (at: number) => x + (at - x) * 0.92;
        const bend = (at: number) => x + (at - x) * 0.42;
        return (
          <path
            d={`M${x} ${top}Q${bend(a)} ${eaves - height * 0.16} ${a} ${eaves}L${wall(a)} ${y}H${wall(b)}L${b} ${eaves}Q${bend(b)} ${eaves - height * 0.16} ${x} ${top}Z`}
            fill={colours[index % 2]}
          />
        );
      })}
      {repeat(stripes, (index) => (
        <path
          d={`M${edge(index)} ${eaves - 2}h${width / stripes}v${height * 0.03}a${width / stripes / 2} ${height * 0.06} 0 0 1 ${-width / stripes} 0Z`}
          fill={colours[(index + 1) % 2]}
        />
      ))}
      <path d={outline} fill={falling("#0d0430", `#0d0430${"60"}`, "#0d0430")} fillOpacity={shade} />
      <path
        d={`M${x} ${top + 4}V${top - height * 0.16}l${width * 0.1} ${height * 0.05}l${-width * 0.1} ${height * 0.05}`}
        fill="#ffd84a"
        stroke="#12062e"
        strokeWidth={2}
      />
    </g>
  );
}

interface WheelProps {
  x: number;
  y: number;
  radius: number;
  colour: Stop;
  /** Where its legs stand. */
  foot: number;
}

/** The big wheel, outlined by its lights. */
export function BigWheel({ x, y, radius, colour, foot }: WheelProps) {
  const spokes = Array.from({ length: 16 }, (_, index) => onCircle(x, y, radius, index / 16));
  return (
    <g>
      <path
        d={`M${x} ${y}L${x - radius * 0.45} ${foot}M${x} ${y}L${x + radius * 0.45} ${foot}`}
        stroke={colour}
        strokeWidth={radius * 0.06}
      />
      <path
        d={spokes.map(([sx, sy]) => `M${x} ${y}L${sx.toFixed(1)} ${sy.toFixed(1)}`).join("")}
        stroke={colour}
        strokeWidth={radius * 0.015}
      />
      {[1, 0.86].map((share) => (
        <circle
          key={share}
          cx={x}
          cy={y}
          r={radius * share}
          fill="none"
          stroke={colour}
          strokeWidth={radius * 0.035}
        />
      ))}
      {repeat(48, (index) => {
        const [lx, ly] = onCircle(x, y, radius * 0.93, index / 48);
        const light = fairLights[Math.floor(index / 3) % 4] ?? "#ffd84a";
        return (
          <g>
            <Glow
              x={Math.round(lx)}
              y={Math.round(ly)}
              radius={radius * 0.075}
              colour={light}
              strength={0.8}
            />
            <circle cx={lx.toFixed(1)} cy={ly.toFixed(1)} r={radius * 0.016} fill="#ffffff" />
          </g>
        );
      })}
      {spokes.map(([sx, sy], index) => (
        <path
          key={`${sx}`}
          d={`M${sx - radius * 0.06} ${sy}h${radius * 0.12}l${-radius * 0.015} ${radius * 0.11}h${-radius * 0.09}Z`}
          fill={fairLights[index % 4]}
          stroke={colour}
          strokeWidth={radius * 0.015}
        />
      ))}
      <Glow x={x} y={y} radius={radius * 0.22} />
    </g>
  );
}

interface BeamProps {
  from: readonly [number, number];
  to: readonly [number, number];
  spread: number;
  colour: Stop;
  strength?: number;
}

/** The cone of a spotlight. */
export function Beam({ from: [x, y], to: [tx, ty], spread, colour, strength = 0.4 }: BeamProps) {
  const reach = Math.hypot(tx - x, ty - y);
  return (
    <path
      d={`M${x} ${y}L${tx - spread} ${ty}H${tx + spread}Z`}
      fill={roundAt(x, y, reach, colour, `${colour}90 40%`, `${colour}00`)}
      fillOpacity={strength}
    />
  );
}

interface CurtainProps extends Field {
  colours: readonly [light: Stop, deep: Stop];
}

/** Folds of velvet that hang at the left edge; mirror it for the right. */
export function Curtain({ width, height, colours }: CurtainProps) {
  const folds = 5;
  const [light, deep] = colours;
  return repeat(folds, (index) => {
    const [a, b] = [(width * index) / folds, (width * (index + 1)) / folds];
    const gathered = (at: number) => at * 0.55;
    return (
      <path
        d={`M${a} 0H${b + 2}C${b} ${height * 0.4} ${gathered(b)} ${height * 0.55} ${gathered(b)} ${height * 0.68}S${b * 0.85} ${height * 0.9} ${b * 0.8} ${height}H${a * 0.8}C${a * 0.85} ${height * 0.9} ${gathered(a)} ${height * 0.8} ${gathered(a)} ${height * 0.68}S${a} ${height * 0.4} ${a} 0Z`}
        fill={roundAt((a + b) / 2, height * 0.2, height * 0.9, index % 2 ? light : deep, deep)}
        stroke="#00000059"
        strokeWidth={2}
      />
    );
  });
}

interface NeonProps extends Field {
  /** The horizon. */
  y: number;
  colour: Stop;
}

/** A floor of glowing lines that run to the horizon. */
export function NeonFloor({ width, height, y, colour }: NeonProps) {
  const across = Array.from({ length: 9 }, (_, index) => y + (height - y) * ((index + 0.4) / 9) ** 2.1);
  const away = Array.from({ length: 29 }, (_, index) => (index - 14) / 14);
  const lines = [
    ...across.map((line) => `M0 ${line.toFixed(1)}H${width}`),
    ...away.map(
      (side) =>
        `M${(width / 2 + side * width * 0.5).toFixed(1)} ${y}L${(width / 2 + side * width * 2.6).toFixed(1)} ${height}`,
    ),
  ].join("");
  return (
    <g fill="none">
      <path d={lines} stroke={colour} strokeOpacity={0.22} strokeWidth={9} />
      <path d={lines} stroke={colour} strokeOpacity={0.85} strokeWidth={2} />
    </g>
  );
}
