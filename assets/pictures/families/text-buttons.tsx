// The frames of buttons with a text. They stretch in their middle, so nothing there may change from left to
// right; a provider's sign stands at the left end.

import { ButtonBody, type ButtonColours, buttonColours } from "../drawing/button-body.tsx";
import { repeat } from "../drawing/repeat.ts";
import type { Picture } from "../picture.ts";

interface Frame {
  width: number;
  /** Of one row. */
  height: number;
  depth: number;
  corner: number;
}

const small: Frame = { width: 240, height: 52, depth: 7, corner: 14 };
const medium: Frame = { width: 264, height: 76, depth: 10, corner: 20 };
const big: Frame = { width: 320, height: 104, depth: 14, corner: 28 };
const slim: Frame = { width: 228, height: 68, depth: 9, corner: 18 };

/** For each colour two rows: at rest and pressed. */
function button(frame: Frame, ...colours: ButtonColours[]): Picture {
  return {
    width: frame.width,
    height: frame.height * 2 * colours.length,
    draw: () =>
      repeat(colours.length, (index) =>
        repeat(2, (pressed) => (
          <g transform={`translate(0 ${(2 * index + pressed) * frame.height})`}>
            <ButtonBody {...frame} colours={colours[index] ?? buttonColours.gold} pressed={pressed === 1} />
          </g>
        )),
      ),
  };
}

const { gold, green, blue, white, black } = buttonColours;

export const textButtons = {
  "btn-small": button({ ...small, width: 400 }, gold),
  "btn-small-green": button(small, green),
  "btn-small-long-apple": button(small, black),
  "btn-small-long-fb": button(small, blue),
  "btn-small-long-google": button(small, white),
  "btn-medium": button(medium, blue, gold),
  "btn-medium-borderless": button(medium, blue, gold),
  "btn-medium-google": button(medium, white),
  "btn-medium-green": button(medium, green),
  "btn-green": button(slim, green),
  "btn-big": button(big, gold),
};
