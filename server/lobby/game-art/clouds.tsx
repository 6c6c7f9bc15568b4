/*
 * Scatters clouds over a strip of sky, each put together from four balls on a flat, rounded base.
 */
import { falling, type Stop } from "#assets/pictures/drawing/paint.tsx";
import { chances } from "#assets/pictures/drawing/random.ts";
import { repeat } from "#assets/pictures/drawing/repeat.ts";

function Cloud({ x, y, size, tint }: { x: number; y: number; size: number; tint: Stop }) {
  // Sideways shift, downward shift and radius, as shares of the size: at size 100 the first ball
  // lies 52 to the left with radius 24.
  const balls = [
    [-0.52, 0.04, 0.24],
    [-0.2, -0.12, 0.34],
    [0.18, -0.06, 0.3],
    [0.5, 0.06, 0.22],
  ] as const;
  return (
    <g fill={falling("#ffffff", tint)}>
      {balls.map(([dx, dy, radius]) => (
        <circle key={dx} cx={x + dx * size} cy={y + dy * size} r={radius * size} />
      ))}
      <rect x={x - 0.72 * size} y={y} width={1.42 * size} height={0.28 * size} rx={0.14 * size} />
    </g>
  );
}

export function Clouds({
  width,
  y,
  height,
  size,
  count,
  tint,
  seed,
}: {
  width: number;
  y: number;
  height: number;
  size: number;
  count: number;
  tint: Stop;
  seed: number;
}) {
  const chance = chances(seed);
  // Each cloud keeps to its own slice, so they can't all gather in one spot: with width 400 and
  // four clouds, index 1 starts at 100 and moves right by 100 times its chance.
  return repeat(count, (index) => (
    <Cloud
      x={(width * (index + chance())) / count}
      y={y + height * chance()}
      size={size * (0.6 + 0.6 * chance())}
      tint={tint}
    />
  ));
}
