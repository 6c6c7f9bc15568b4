/**
 * The light around the piggy bank. It never changes, so it lies behind the canvas: drawn anew with each frame, it would
 * cost more than all else.
 */
import { pictureUrl } from "#assets/pictures/picture-url.ts";
import type { Stage } from "../film/make-responsive.ts";

export const light = pictureUrl("breaking-glow");

const [LEFT, TOP, WIDTH, HEIGHT] = [194, -28, 752, 610];
/** The last line that asks for a tap reaches out of it, and so does a thumb that follows it. */
const MARGIN = 30;

export const isInLight = (x: number, y: number) =>
  x > LEFT && x < LEFT + WIDTH && y > TOP && y < TOP + HEIGHT + MARGIN;

export function shine({ canvas, x, y, scale }: Stage) {
  const pixelRatio = canvas.width / canvas.clientWidth;
  const [left, top, width] = [x + LEFT * scale, y + TOP * scale, WIDTH * scale].map(
    (length) => `${length / pixelRatio}px`,
  );
  canvas.style.background = `url("${light}") ${left} ${top} / ${width} no-repeat`;
}
