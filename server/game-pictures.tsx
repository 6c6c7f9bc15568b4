/** The games' pictures: each game has its thing, its colour and its lettered title. */

import { letters } from "#assets/pictures/drawing/lettering.ts";
import { Glow, Rays, Sparkles } from "#assets/pictures/drawing/light.tsx";
import { falling, round, type Stop } from "#assets/pictures/drawing/paint.tsx";
import { svgOf } from "#assets/pictures/drawing/svg.ts";
import { Thing } from "#assets/pictures/drawing/thing.tsx";
import type { CatalogueGame } from "./game-catalogue.ts";

/**
 * Follows the keys below, so a new kind needs only its entry there.
 */
export type GamePictureKind = keyof typeof kinds;

/** Where the thing and the title stand, in parts of the picture. */
const kinds = {
  square: { width: 240, height: 240, thing: { y: 0.4, size: 0.66 }, title: { y: 0.78, size: 0.17 } },
  portrait: { width: 240, height: 400, thing: { y: 0.42, size: 0.84 }, title: { y: 0.8, size: 0.19 } },
  scene: { width: 1280, height: 720, thing: { y: 0.42, size: 0.3 }, title: { y: 0.78, size: 0.085 } },
  symbol: { width: 240, height: 240, thing: { y: 0.5, size: 0.86 }, title: undefined },
};

/**
 * Only own keys count; a name such as "toString", which every object inherits, is no kind.
 */
export const isGamePictureKind = (kind: string): kind is GamePictureKind => Object.hasOwn(kinds, kind);

/**
 * Heights are parts of the height, sizes parts of the width: in a square, the thing stands at 0.4
 * × 240 = 96 and is 0.66 × 240 = 158.4 large. A kind without a title gets no ground either, so a
 * symbol is the thing alone.
 */
export function drawGamePicture(game: CatalogueGame, kind: GamePictureKind) {
  const { width, height, thing, title } = kinds[kind];
  const [x, y, size] = [width / 2, thing.y * height, thing.size * width];
  const draw = () => (
    <>
      {title && <Ground hue={game.hue} seed={game.id} width={width} height={height} x={x} y={y} />}
      <Thing name={game.symbol} x={x} y={y} size={size} />
      {title && <Title text={game.title} x={x} y={title.y * height} size={title.size * width} />}
    </>
  );
  return svgOf({ width, height, draw });
}

interface GroundProps {
  hue: number;
  seed: number;
  width: number;
  height: number;
  /** Where the light is. */
  x: number;
  y: number;
}

/**
 * The layers cover each other in this order. The darkening comes last and lies over the lower
 * half, where the titles stand, so that rays and sparkles don't disturb the letters.
 */
export function Ground({ hue, seed, width, height, x, y }: GroundProps) {
  // The diagonal, the longest distance within the picture: rays of this length get to every
  // corner, wherever the light stands.
  const reach = Math.hypot(width, height);
  // Towards the dark, warm colours turn to red and cold ones to blue.
  const turn = hue < 90 ? -1 : 1;
  const dark = colour(hue + 40 * turn, 75, 13);
  const night = round(0.5, y / height, 0.75, colour(hue, 85, 58), colour(hue + 15 * turn, 80, 34), dark);
  return (
    <>
      <rect width={width} height={height} fill={night} />
      <Rays x={x} y={y} radius={reach} count={14} colour={colour(hue, 100, 82)} strength={0.4} seed={seed} />
      <Glow x={x} y={y} radius={0.3 * reach} colour={colour(hue, 100, 85)} />
      <Sparkles width={width} height={0.7 * height} count={9} seed={seed} size={0.025 * reach} />
      <rect y={height / 2} width={width} height={height / 2} fill={falling(`${dark}00`, dark)} />
    </>
  );
}

/** Golden letters, on two lines when there is more than one word. */
function Title({ text, x, y, size }: { text: string; x: number; y: number; size: number }) {
  const texts = inTwoLines(text);
  // Lines of up to 10 letters keep the full size, longer ones shrink in proportion.
  // "Glassblower's" has 13, so in a square its 40.8 become 10.5 × 40.8 / 13, about 33. Both lines
  // share the size.
  const fitting = Math.min(size, (10.5 * size) / longest(texts));
  const lines = texts.map((line, index) =>
    letters({ text: line, font: "heavyItalic", size: fitting, x, y: y + index * fitting }),
  );
  // The outlines of all lines are drawn before any gold, or the outline of one line would cover
  // the letters of the other.
  return (
    <g strokeLinejoin="round">
      <path d={lines.join("")} stroke="#2a0b30" strokeWidth={0.24 * size} />
      {lines.map((line) => (
        <path key={line} d={line} fill={falling("#fffbe0", "#ffe36e 45%", "#ffb21c 60%", "#ff8a00")} />
      ))}
    </g>
  );
}

const longest = (lines: string[]) => Math.max(...lines.map((line) => line.length));

/** Breaks where the longer line is shortest. */
function inTwoLines(text: string) {
  const words = text.split(" ");
  // The break at 0 leaves the first line empty. It is what a single word ends up with, and the
  // filter below then removes the empty line.
  const breaks = words.map((_, index) => [words.slice(0, index).join(" "), words.slice(index).join(" ")]);
  // "Key to the Attic" can have a longer line of 16, 12, 9 or 10 letters, so it breaks after "Key
  // to". Among equals the earliest break stays.
  return breaks.reduce((best, lines) => (longest(lines) < longest(best) ? lines : best)).filter(Boolean);
}

/** The kit's colours are written in hexadecimal. */
function colour(hue: number, saturation: number, lightness: number): Stop {
  const spread = (saturation * Math.min(lightness, 100 - lightness)) / 100;
  const channel = (offset: number) => {
    // Hues past 360 wrap round: 395 counts as 35. Below zero the remainder stays negative, which
    // still gives the right channel down to -60; the lowest that the catalogue's hues lead to is 0
    // - 40.
    const turn = (offset + hue / 30) % 12;
    const share = lightness - spread * Math.max(-1, Math.min(turn - 3, 9 - turn, 1));
    // Two digits for each channel, also for small values: 5 becomes "05". The ground appends "00"
    // to such a colour for full transparency, which needs exactly six digits before it.
    return Math.round(2.55 * share)
      .toString(16)
      .padStart(2, "0");
  };
  return `#${channel(0)}${channel(8)}${channel(4)}`;
}
