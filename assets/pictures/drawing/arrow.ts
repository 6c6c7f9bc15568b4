import { polygon } from "./paths.ts";

/** A broad arrow that points to the right, within its field. */
export function arrow(
  x: number,
  y: number,
  width: number,
  height: number,
  corner: number,
  head = 0.5,
  shaft = 0.46,
): string {
  const neck = x + width * (1 - head);
  const [upper, lower] = [y + (height * (1 - shaft)) / 2, y + (height * (1 + shaft)) / 2];
  return polygon(
    [
      [x, upper],
      [neck, upper],
      [neck, y],
      [x + width, y + height / 2],
      [neck, y + height],
      [neck, lower],
      [x, lower],
    ],
    corner,
  );
}
