/** Where a tooltip's bubble stands. */
import type { TooltipAlignment } from "./tooltip-records.ts";

type Side = Exclude<TooltipAlignment, "center">;
type Point = readonly [x: number, y: number];

/** In layout pixels: a bubble with some lines of text, and how far the pointer sits from its corner. */
const BUBBLE = { width: 300, height: 150 };
const POINTER_INSET = 42;

/**
 * For each side the point of the place that the pointer touches, in sizes of the place, and from there the way to
 * the middle of the bubble, in sizes of the bubble. Where several sides will do, the first one is taken.
 */
const sides: { readonly [Each in Side]: readonly [touched: Point, toMiddle: Point] } = {
  right: [
    [1, 0.5],
    [0.5, 0],
  ],
  left: [
    [0, 0.5],
    [-0.5, 0],
  ],
  bottom: [
    [0.5, 1],
    [0, 0.5],
  ],
  top: [
    [0.5, 0],
    [0, -0.5],
  ],
  "bottom-right": [
    [0.5, 1],
    [0.36, 0.5],
  ],
  "bottom-left": [
    [0.5, 1],
    [-0.36, 0.5],
  ],
  "top-right": [
    [0.5, 0],
    [0.36, -0.5],
  ],
  "top-left": [
    [0.5, 0],
    [-0.36, -0.5],
  ],
  "right-pointer-bottom": [
    [0.5, 0],
    [0, -0.5],
  ],
};
const allSides = Object.keys(sides) as Side[];

/** The side to which a bubble has the most room on the screen. */
export function findAlignment(
  place: DOMRect,
  layoutPixel: number,
  alignments: readonly TooltipAlignment[] = allSides,
): TooltipAlignment {
  const overflowOf = (alignment: TooltipAlignment) => {
    if (alignment === "center") return 0;
    const [[touchedX, touchedY], [toMiddleX, toMiddleY]] = sides[alignment];
    const width = BUBBLE.width * layoutPixel;
    const height = BUBBLE.height * layoutPixel;
    const x = place.left + touchedX * place.width + toMiddleX * width;
    const y = place.top + touchedY * place.height + toMiddleY * height;
    return (
      Math.max(0, width / 2 - x, x + width / 2 - innerWidth) +
      Math.max(0, height / 2 - y, y + height / 2 - innerHeight)
    );
  };
  return alignments.reduce((best, next) => (overflowOf(next) < overflowOf(best) ? next : best));
}

/** The point that a bubble of this alignment is drawn from. */
export function findPosition(place: DOMRect, layoutPixel: number, alignment: TooltipAlignment) {
  if (alignment === "center") return { top: 0, left: 0 };
  const [[x, y]] = sides[alignment];
  // These two are drawn from their corner, and not from the tip of their pointer.
  const inset = alignment === "bottom-right" || alignment === "top-right" ? POINTER_INSET * layoutPixel : 0;
  return { top: place.top + y * place.height, left: place.left + x * place.width - inset };
}
