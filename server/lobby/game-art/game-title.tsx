/** A game's name as a logo: every line as wide as there is room, all of it on an arch. */
import { type FontName, letters, widthOf } from "#assets/pictures/drawing/lettering.ts";
import type { Material } from "#assets/pictures/drawing/materials.ts";
import { falling } from "#assets/pictures/drawing/paint.tsx";

interface GameTitleProps {
  text: string;
  font: FontName;
  material: Material;
  /** The middle of the lower edge. */
  x: number;
  y: number;
  width: number;
  /** Of the lowest line. */
  lastWidth: number;
  height: number;
}

/** Of a letter's size: what capitals take, and what lies between the feet of two lines. */
const CAPITALS = 0.7;
const LINE = 0.86;

export function GameTitle({ material, x, y, ...room }: GameTitleProps) {
  const { font, width } = room;
  const lines = arrange(room);
  const frame = 0.1 * Math.max(...lines.map(({ size }) => size));
  // Letters such as "y" hang below the line.
  const last = lines.at(-1);
  const depth = last && /[gjpqy]/.test(last.line) ? 0.17 * last.size : 0;
  let foot = y - frame - depth;
  const paths = lines.reverse().map(({ line, size }) => {
    const path = letters({ text: line, font, size, x, y: foot, arch: 0.2 / width });
    foot -= LINE * size;
    return path;
  });
  const all = paths.join("");
  return (
    <g strokeLinejoin="round">
      <path
        d={all}
        transform={`translate(0 ${0.6 * frame})`}
        fill="#12062e"
        stroke="#12062e"
        strokeWidth={2.3 * frame}
      />
      <path d={all} fill={material.outline} stroke={material.outline} strokeWidth={2.2 * frame} />
      <path d={all} fill="#ffffff" transform={`translate(0 ${-0.25 * frame})`} />
      {paths.map((path) => (
        <path key={path} d={path} fill={falling(...material.body)} />
      ))}
    </g>
  );
}

interface SizedLine {
  line: string;
  size: number;
}

/** Breaks the words where the smallest line comes out largest. */
function arrange({ text, font, width, lastWidth, height }: Omit<GameTitleProps, "material" | "x" | "y">) {
  const fit = (lines: string[]): SizedLine[] => {
    const sizes = lines.map((line, index) => {
      const room = index === lines.length - 1 ? lastWidth : width;
      return Math.min(0.5 * height, room / widthOf(line, font, 1));
    });
    const tall = sizes.reduce((sum, size, index) => sum + (index ? LINE : CAPITALS) * size, 0);
    const shrink = Math.min(1, height / tall);
    return lines.map((line, index) => ({ line, size: shrink * (sizes[index] ?? 0) }));
  };
  // Two lines read best, so a third one must be worth it.
  const worthOf = (lines: SizedLine[]) =>
    Math.min(...lines.map(({ size }) => size)) * (lines.length > 2 ? 0.8 : 1);
  return breaksOf(text.split(" "))
    .map(fit)
    .reduce((best, lines) => (worthOf(lines) > worthOf(best) ? lines : best));
}

/** All ways to set the words in up to three lines. */
const breaksOf = (words: string[], lines = 3): string[][] => [
  [words.join(" ")],
  ...(lines === 1
    ? []
    : words
        .slice(1)
        .flatMap((_, index) =>
          breaksOf(words.slice(index + 1), lines - 1).map((rest) => [
            words.slice(0, index + 1).join(" "),
            ...rest,
          ]),
        )),
];
