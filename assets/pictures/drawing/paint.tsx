// Colours that run, written as stops: "#fff", "#ffee0080 60%", "#c50". Without places they lie evenly.

import { define } from "./definitions.tsx";

export type Stop = `#${string}`;

function stops(list: readonly Stop[]) {
  return list.map((stop, index) => {
    const [colour = "", place] = stop.split(" ");
    const offset = place ?? `${(100 * index) / Math.max(1, list.length - 1)}%`;
    return <stop key={`${offset}${colour}`} offset={offset} stopColor={colour} />;
  });
}

/** The colour alone, for a run with other places or none. */
export const withoutPlace = (stop: Stop): Stop => stop.replace(/ .*/, "") as Stop;

/** From above to below, as light falls on everything here. */
export const falling = (...list: readonly Stop[]): string =>
  define(
    <linearGradient x1="0" y1="0" x2="0" y2="1">
      {stops(list)}
    </linearGradient>,
  );

/** From left to right. */
export const across = (...list: readonly Stop[]): string =>
  define(<linearGradient>{stops(list)}</linearGradient>);

/** From a point outwards, all in fractions of the shape. */
export const round = (x: number, y: number, reach: number, ...list: readonly Stop[]): string =>
  define(
    <radialGradient cx={x} cy={y} r={reach}>
      {stops(list)}
    </radialGradient>,
  );

/** From a point of the drawing outwards, whatever the shape. */
export const roundAt = (x: number, y: number, reach: number, ...list: readonly Stop[]): string =>
  define(
    <radialGradient gradientUnits="userSpaceOnUse" cx={x} cy={y} r={reach}>
      {stops(list)}
    </radialGradient>,
  );

export const blurred = (radius: number): string =>
  define(
    <filter x="-0.6" y="-0.6" width="2.2" height="2.2">
      <feGaussianBlur stdDeviation={radius} />
    </filter>,
  );

export const clippedTo = (path: string): string =>
  define(
    <clipPath>
      <path d={path} />
    </clipPath>,
  );
