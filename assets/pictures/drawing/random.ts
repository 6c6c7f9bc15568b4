/** A row of chances that falls out the same in every build: numbers from 0 to 1. */
export function chances(seed: number): () => number {
  let state = seed * 2654435761;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  };
}

type Point = readonly [x: number, y: number];

/** Points that chance picks and that keep apart: of eight places each takes the one farthest from the others. */
export function scattered(count: number, pick: () => Point): Point[] {
  const points: Point[] = [];
  const room = ([x, y]: Point) => Math.min(...points.map(([px, py]) => Math.hypot(px - x, py - y)));
  while (points.length < count) {
    const places = Array.from({ length: 8 }, pick);
    points.push(places.reduce((best, place) => (room(place) > room(best) ? place : best)));
  }
  return points;
}
