// Outlines as path text.

type Point = readonly [x: number, y: number];

/**
 * Two decimals keep the path text short, and Number drops trailing zeros: 12.00 is written as 12.
 */
const n = (value: number) => Number(value.toFixed(2));

/**
 * Turn 0 is the top and a growing turn runs clockwise, because y grows downwards: 0.25 gives the
 * rightmost point.
 */
export const onCircle = (x: number, y: number, radius: number, turn: number): Point => [
  x + radius * Math.sin(turn * 2 * Math.PI),
  y - radius * Math.cos(turn * 2 * Math.PI),
];

/**
 * Two half arcs, since a single arc that ends where it starts is not drawn.
 */
export const ellipse = (x: number, y: number, radiusX: number, radiusY = radiusX): string =>
  `M${n(x - radiusX)} ${n(y)}a${n(radiusX)} ${n(radiusY)} 0 1 1 ${n(2 * radiusX)} 0a${n(radiusX)} ${n(radiusY)} 0 1 1 ${n(-2 * radiusX)} 0Z`;

/** A rectangle with round corners, each its own: top left, top right, bottom right, bottom left. */
export function box(
  x: number,
  y: number,
  width: number,
  height: number,
  corner: number | readonly [number, number, number, number] = 0,
): string {
  // No corner may exceed half the shorter side, or two arcs would overlap: in a box of 100 by 20 a
  // corner of 30 becomes 10.
  const limit = Math.min(width, height) / 2;
  const [a, b, c, d] = (typeof corner === "number" ? [corner, corner, corner, corner] : corner).map((r) =>
    n(Math.min(r, limit)),
  ) as [number, number, number, number];
  const [w, h] = [n(width), n(height)];
  // Runs clockwise from the end of the top left corner. Each straight piece is the side less its
  // two corners.
  return `M${n(x + a)} ${n(y)}h${n(w - a - b)}a${b} ${b} 0 0 1 ${b} ${b}v${n(h - b - c)}a${c} ${c} 0 0 1 ${-c} ${c}h${n(c + d - w)}a${d} ${d} 0 0 1 ${-d} ${-d}v${n(a + d - h)}a${a} ${a} 0 0 1 ${a} ${-a}Z`;
}

/** A closed outline through points, each corner rounded by up to the given radius. */
export function polygon(points: readonly Point[], corner = 0): string {
  const steps = points.map((point, index) => {
    // Adding the length before the remainder keeps the index from going below zero, so the first
    // point finds the last.
    const before = points[(index + points.length - 1) % points.length] ?? point;
    const after = points[(index + 1) % points.length] ?? point;
    const towards = (other: Point): Point => {
      // Two equal points have distance 0; the 1 in its place avoids a division by zero.
      const length = Math.hypot(other[0] - point[0], other[1] - point[1]) || 1;
      // At most half the edge goes to each end, so neighbouring curves can meet but not cross:
      // corner 16 on an edge of 20 uses 10.
      const share = Math.min(corner, length / 2) / length;
      return [point[0] + (other[0] - point[0]) * share, point[1] + (other[1] - point[1]) * share];
    };
    const [enter, leave] = [towards(before), towards(after)];
    return `${n(enter[0])} ${n(enter[1])}Q${n(point[0])} ${n(point[1])} ${n(leave[0])} ${n(leave[1])}`;
  });
  return `M${steps.join("L")}Z`;
}

/** A star; `depth` is the inner radius as a share of the outer. */
export const star = (
  x: number,
  y: number,
  radius: number,
  corner = 0,
  points = 5,
  depth = 0.55,
  turn = 0,
): string =>
  polygon(
    Array.from({ length: 2 * points }, (_, index) =>
      onCircle(x, y, index % 2 ? radius * depth : radius, turn + index / (2 * points)),
    ),
    corner,
  );

/** The four-pointed glint of light on metal. */
export function glint(x: number, y: number, radius: number, waist = 0.12): string {
  // Even points lie on the full radius and odd ones near the middle: radius 50 with waist 0.12
  // gives 50 and 6.
  const points = Array.from({ length: 8 }, (_, index) =>
    onCircle(x, y, index % 2 ? radius * waist : radius, index / 8),
  );
  return `M${points.map(([px, py]) => `${n(px)} ${n(py)}`).join("L")}Z`;
}

/**
 * Drawn in hundredths of the size around x and y, from the lower tip up the left side and down the
 * right. It spans 100 across and 90 from top to tip.
 */
export const heart = (x: number, y: number, size: number): string => {
  const s = size / 100;
  const p = (px: number, py: number) => `${n(x + px * s)} ${n(y + py * s)}`;
  return `M${p(0, 44)}C${p(-12, 32)} ${p(-50, 10)} ${p(-50, -16)}C${p(-50, -36)} ${p(-36, -46)} ${p(-23, -46)}C${p(-12, -46)} ${p(-4, -40)} ${p(0, -31)}C${p(4, -40)} ${p(12, -46)} ${p(23, -46)}C${p(36, -46)} ${p(50, -36)} ${p(50, -16)}C${p(50, 10)} ${p(12, 32)} ${p(0, 44)}Z`;
};
