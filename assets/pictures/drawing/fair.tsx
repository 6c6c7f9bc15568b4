// The fair: strings of bulbs, striped tents, the big wheel, curtains of velvet.

import { Glow } from "./light.tsx";
import { falling, roundAt, type Stop } from "./paint.tsx";
import { onCircle } from "./paths.ts";
import { repeat } from "./repeat.ts";
import type { Field } from "./scenery.tsx";

interface BulbsProps {
  from: readonly [number, number];
  to: readonly [number, number];
  /** How deep the string hangs. */
  sag: number;
  count: number;
  size: number;
  /**
   * Taken in turn along the string, starting again after the last.
   */
  colours?: readonly Stop[];
}

/**
 * Shared by the strings of bulbs and the big wheel. The wheel counts with `% 4`, so a fifth colour
 * would show on the strings but not there.
 */
const fairLights: readonly Stop[] = ["#ffd84a", "#ff6fae", "#6fd6ff", "#8dea5a"];

/**
 * String and bulbs follow the same curve by two formulas. The string's control point lies `2 *
 * sag` below the middle between its ends, which makes the curve itself hang by `sag` there. Change
 * one formula and the bulbs leave their string.
 */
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
        // The middle of each equal part, so no bulb sits on an end: four bulbs come at 0.125,
        // 0.375, 0.625 and 0.875.
        const t = (index + 0.5) / count;
        // The straight line between the ends, plus the hang: with a sag of 40 that is 17.5 at
        // 0.125 and 40 in the middle. The last term lets the bulb hang below the string.
        const [x, y] = [ax + (bx - ax) * t, ay + (by - ay) * t + 4 * sag * t * (1 - t) + size * 0.6];
        // With an empty list the index is NaN and finds nothing, so the bulbs turn yellow.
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
  /**
   * Exactly two, because stripes pick theirs by odd and even. The scallops at the eaves take the
   * opposite one, to stand out from the stripe behind them.
   */
  colours: readonly [Stop, Stop];
  /**
   * The opacity of the dark layer over the tent: 0 leaves the colours as they are. The flag is
   * drawn after it and stays bright.
   */
  shade?: number;
}

/** A striped tent with a flag; `shade` takes it into the night. */
export function Tent({ x, y, width, height, colours, shade = 0.35 }: TentProps) {
  const stripes = 10;
  // y grows downwards, so the roof takes the upper half of the height and the wall the lower.
  const [eaves, top] = [y - height * 0.5, y - height];
  // Where a stripe begins at the eaves; `edge(stripes)` is the right end. With x 100 and width 200
  // the edges are 0, 20, 40 and so on to 200.
  const edge = (index: number) => x - width / 2 + (width * index) / stripes;
  // The silhouette for the dark layer. Its foot reaches 0.46 of the width to each side, which is
  // the 0.92 of half the width used by `wall` below, so the two belong together.
  const outline = `M${x} ${top}C${x + width * 0.1} ${top + height * 0.26} ${x + width * 0.34} ${eaves - height * 0.06} ${x + width / 2} ${eaves}L${x + width * 0.46} ${y}H${x - width * 0.46}L${x - width / 2} ${eaves}C${x - width * 0.34} ${eaves - height * 0.06} ${x - width * 0.1} ${top + height * 0.26} ${x} ${top}Z`;
  return (
    <g>
      {repeat(stripes, (index) => {
        const [a, b] = [edge(index), edge(index + 1)];
        // Draws the foot of the wall in by 8% towards the middle: with x 100, an edge at 200
        // stands at 192.
        const wall = (at: number) => x + (at - x) * 0.92;
        // The control point of a roof seam lies at 42% of the way out, so the roof falls steeply
        // from its tip and flares at the eaves.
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
  // Sixteen points on the rim, used twice: as the ends of the spokes and as the places where the
  // cabins hang.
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
        // 0.93 is halfway between the two rims, drawn at 1 and 0.86 of the radius.
        const [lx, ly] = onCircle(x, y, radius * 0.93, index / 48);
        // Three neighbours share a colour, so the pattern repeats after 12 lights. It fits four
        // times into 48 and closes without a seam.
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

interface CurtainProps extends Field {
  colours: readonly [light: Stop, deep: Stop];
}

/** Folds of velvet that hang at the left edge; mirror it for the right. */
export function Curtain({ width, height, colours }: CurtainProps) {
  // The folds share the width equally and alternate between the two colours at their brightest;
  // each shades off into the deep one.
  const folds = 5;
  const [light, deep] = colours;
  return repeat(folds, (index) => {
    const [a, b] = [(width * index) / folds, (width * (index + 1)) / folds];
    // At 68% of the height the cloth is drawn in to 55% of its width, then widens to 80% at the
    // foot. All of this scales from 0, so the left edge stays straight and just the free side
    // swings in.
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
