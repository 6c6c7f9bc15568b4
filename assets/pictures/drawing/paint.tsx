// Colours that run: written like "#fff", "#e90 60%", "#c50" from the first edge to the last.

import { define } from "./definitions.tsx";

type Stop = `#${string}`;

function stops(list: Stop[]) {
  return list.map((stop, index) => {
    const [colour = "", place] = stop.split(" ");
    const offset = place ?? `${(100 * index) / Math.max(1, list.length - 1)}%`;
    return <stop key={`${offset}${colour}`} offset={offset} stopColor={colour} />;
  });
}

/** From above to below, as light falls on everything here. */
export const falling = (...list: Stop[]): string =>
  define(
    <linearGradient x1="0" y1="0" x2="0" y2="1">
      {stops(list)}
    </linearGradient>,
  );

/** From left to right. */
export const across = (...list: Stop[]): string => define(<linearGradient>{stops(list)}</linearGradient>);

/** From the middle outwards; the middle may lie elsewhere, as a fraction of the shape. */
export const round = (x: number, y: number, reach: number, ...list: Stop[]): string =>
  define(
    <radialGradient cx={x} cy={y} r={reach}>
      {stops(list)}
    </radialGradient>,
  );
