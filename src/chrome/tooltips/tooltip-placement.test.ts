// @vitest-environment jsdom
import { expect, it } from "vitest";
import { findAlignment, findPosition } from "./tooltip-placement.ts";

/**
 * Tied to the window size jsdom starts with, which the test checks before it relies on it.
 */
const SCREEN = { width: 1024, height: 768 };

// The least overflow wins, and it needn't be zero. In the top left corner "right" sticks out by 75
// - 7 = 68 at the top, but "bottom-right" by 150 - (7 + 108) = 35 on the left.
it.each([
  ["in the middle", 500, 380, "right"],
  ["at the right edge", 1000, 380, "left"],
  ["at the top", 500, 0, "bottom"],
  ["at the bottom", 500, 750, "top"],
  ["in the top left corner", 0, 0, "bottom-right"],
  ["in the bottom right corner", 1010, 754, "top-left"],
])("opens a bubble to the side with room, %s", (_, x, y, alignment) => {
  expect([innerWidth, innerHeight]).toEqual([SCREEN.width, SCREEN.height]);
  expect(findAlignment(new DOMRect(x, y, 14, 14), 1)).toBe(alignment);
});

// On a phone a layout pixel is half a pixel, so the inset of 42 becomes the 21 taken off here.
it.each([
  ["bottom", { top: 120, left: 110 }],
  ["bottom-right", { top: 120, left: 110 - 21 }],
  ["left", { top: 110, left: 100 }],
  ["center", { top: 0, left: 0 }],
] as const)("lets the pointer of %s touch its place on a phone", (alignment, position) => {
  expect(findPosition(new DOMRect(100, 100, 20, 20), 0.5, alignment)).toEqual(position);
});
