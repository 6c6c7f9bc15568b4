// Light itself: glows, fans of rays, glints, confetti.

import { roundAt, type Stop } from "./paint.tsx";
import { glint, onCircle } from "./paths.ts";
import { chances } from "./random.ts";
import { repeat } from "./repeat.ts";

/**
 * Draws light as translucent SVG shapes. Glow and Rays fill a circle or a fan of triangles with a
 * radial run of one colour that fades to nothing at the radius, and Sparkle lays two crossed
 * glints over a Glow. Sparkles, Bokeh and Confetti strew shapes over a field, taking place and
 * size from one seeded row of chances. The same seed thus gives the same picture, as long as the
 * chances are drawn in the same order.
 */
interface Place {
  x: number;
  y: number;
  radius: number;
}

/** A soft ball of light. */
export function Glow({
  x,
  y,
  radius,
  colour = "#ffe9a0",
  strength = 0.8,
}: Place & { colour?: Stop; strength?: number }) {
  // Two hex digits of alpha are appended to the colour, so it must be six-digit hex without a
  // place: "#fff" would become "#fff99", which is no colour.
  return (
    <circle
      cx={x}
      cy={y}
      r={radius}
      fillOpacity={strength}
      fill={roundAt(x, y, radius, colour, `${colour}99 25%`, `${colour}33 60%`, `${colour}00`)}
    />
  );
}

interface RaysProps extends Place {
  count: number;
  colour?: Stop;
  strength?: number;
  /** Share of a ray in the room that it has. */
  width?: number;
  /**
   * In whole turns, not degrees: 0.25 is a quarter turn clockwise. Sparkle takes degrees.
   */
  turn?: number;
  /** With a seed the rays differ in width, as in haze. */
  seed?: number;
}

export function Rays({
  x,
  y,
  radius,
  count,
  colour = "#ffffff",
  strength = 0.35,
  width = 0.5,
  turn = 0,
  seed,
}: RaysProps) {
  const chance = chances(seed ?? 0);
  const fan = Array.from({ length: count }, (_, index) => {
    // With a seed a ray gets 0.4 to 1.6 times the width: at 0.5 that is 0.2 to 0.8 of its room.
    const share = seed === undefined ? width : width * (0.4 + 1.2 * chance());
    const middle = turn + (index + (seed === undefined ? 0 : chance() * 0.5)) / count;
    // With 12 rays of width 0.5, ray 1 has its middle at 30 degrees and runs from 22.5 to 37.5.
    const [ax, ay] = onCircle(x, y, radius, middle - share / count / 2);
    const [bx, by] = onCircle(x, y, radius, middle + share / count / 2);
    return `M${x} ${y}L${ax.toFixed(1)} ${ay.toFixed(1)}L${bx.toFixed(1)} ${by.toFixed(1)}Z`;
  });
  return (
    <path
      d={fan.join("")}
      fillOpacity={strength}
      fill={roundAt(x, y, radius, colour, `${colour}dd 15%`, `${colour}80 55%`, `${colour}00`)}
    />
  );
}

/** A glint with its halo. */
export function Sparkle({
  x,
  y,
  radius,
  colour = "#fff3b8",
  turn = 0,
}: Place & { colour?: Stop; turn?: number }) {
  return (
    <g transform={turn ? `rotate(${turn} ${x} ${y})` : undefined}>
      <Glow x={x} y={y} radius={radius * 0.75} colour={colour} strength={0.7} />
      <path d={glint(x, y, radius)} fill="#ffffff" />
      <path d={glint(x, y, radius * 0.45, 0.3)} fill="#ffffff" transform={`rotate(45 ${x} ${y})`} />
    </g>
  );
}

interface ScatterProps {
  x?: number;
  y?: number;
  width: number;
  height: number;
  count: number;
  seed: number;
  size: number;
}

/** Glints of different size here and there in a field. */
export function Sparkles({
  x = 0,
  y = 0,
  width,
  height,
  count,
  seed,
  size,
  colour,
}: ScatterProps & { colour?: Stop }) {
  // Each sparkle draws three chances: x, y, radius. Squaring the last favours small ones: 0.5
  // gives about 0.51 of the size, not 0.675.
  const chance = chances(seed);
  return repeat(count, () => (
    <Sparkle
      x={Math.round(x + width * chance())}
      y={Math.round(y + height * chance())}
      radius={size * (0.35 + 0.65 * chance() ** 2)}
      {...(colour && { colour })}
    />
  ));
}

/** Dots of light out of focus. */
export function Bokeh({
  x = 0,
  y = 0,
  width,
  height,
  count,
  seed,
  size,
  colours,
}: ScatterProps & { colours: readonly Stop[] }) {
  const chance = chances(seed);
  return repeat(count, (index) => {
    const [cx, cy] = [x + width * chance(), y + height * chance()];
    const radius = size * (0.3 + 0.7 * chance());
    // The colours take turns by index and use up no chance. An empty list gives white.
    const colour = colours[index % colours.length] ?? "#ffffff";
    return (
      <circle
        cx={cx.toFixed(1)}
        cy={cy.toFixed(1)}
        r={radius.toFixed(1)}
        fillOpacity={(0.12 + 0.3 * chance()).toFixed(2)}
        fill={colour}
      />
    );
  });
}

const paper: readonly Stop[] = ["#ffd83d", "#ff5d8f", "#5ad1ff", "#7dea4a", "#ff9d2e", "#c58bff"];

/**
 * Each slip is drawn around its own origin, so that it turns about its middle before it is moved
 * into place.
 */
export function Confetti({ x = 0, y = 0, width, height, count, seed, size }: ScatterProps) {
  const chance = chances(seed);
  return repeat(count, (index) => {
    const [cx, cy, turn] = [x + width * chance(), y + height * chance(), 360 * chance()];
    // For size 10 the length is 7 to 13 and the breadth 2.5 to 6.5, so a slip is longer than it is
    // broad.
    const [long, short] = [size * (0.7 + 0.6 * chance()), size * (0.25 + 0.4 * chance())];
    return (
      <rect
        x={-long / 2}
        y={-short / 2}
        width={long}
        height={short}
        rx={short * 0.2}
        fill={paper[index % paper.length]}
        transform={`translate(${cx.toFixed(1)} ${cy.toFixed(1)}) rotate(${turn.toFixed(0)})`}
      />
    );
  });
}
