/** The instruments of the app's sounds: soft ones, that sit well together. */
import type { Instrument } from "./synthesiser.ts";

/** Partials at whole multiples, each `darker` times as loud as the one before. */
const harmonics = (count: number, darker: number, decay: number) =>
  Array.from({ length: count }, (_, i) => [i + 1, darker ** i, decay / (1 + 0.25 * i)] as const);

/** Wooden bars: a round knock with a pitch. */
export const marimba: Instrument = {
  partials: [
    [1, 1, 0.4],
    [3.93, 0.2, 0.1],
    [9.2, 0.04, 0.04],
  ],
  attack: 0.002,
};

/** Little steel bars over wood, as in a music box. */
export const celesta: Instrument = {
  partials: [
    [1, 1, 1.3],
    [2, 0.12, 0.7],
    [3, 0.16, 0.4],
    [5.4, 0.04, 0.12],
  ],
  attack: 0.003,
};

export const harp: Instrument = { partials: harmonics(6, 0.42, 1.5), attack: 0.004 };

/** A coin on a pile of coins. */
export const coin: Instrument = {
  partials: [
    [1, 1, 0.3],
    [1.48, 0.4, 0.22],
    [2.13, 0.2, 0.14],
    [2.76, 0.08, 0.08],
  ],
  attack: 0.001,
};

/** The same partials from three players, of whom the two on the sides are softer and a little out of tune. */
const section = (partials: Instrument["partials"]): Instrument["partials"] =>
  partials.flatMap(([multiple, level, decay]) => [
    [multiple, level, decay],
    [multiple * 0.9975, level * 0.35, decay],
    [multiple * 1.0034, level * 0.3, decay],
  ]);

export const horns: Instrument = { partials: section(harmonics(10, 0.76, 10)), attack: 0.03, release: 0.14 };

/** They rise from nothing. */
export const strings: Instrument = { partials: section(harmonics(6, 0.5, 12)), attack: 0.4, release: 0.5 };

/** A big soft drum, with enough overtones to be heard from a phone. */
export const drum: Instrument = {
  partials: [
    [1, 1, 0.5],
    [1.6, 0.5, 0.25],
    [2.4, 0.35, 0.15],
    [3.7, 0.2, 0.07],
  ],
  attack: 0.003,
  slide: { from: 2.2, seconds: 0.06 },
};

/** Fired clay that cracks. */
export const clay: Instrument = {
  partials: [
    [1, 1, 0.09],
    [1.71, 0.8, 0.07],
    [2.43, 0.6, 0.05],
    [3.9, 0.3, 0.03],
  ],
  attack: 0.001,
};

/** A drop of water: the tone jumps up into its pitch. */
export const drop: Instrument = {
  partials: [
    [1, 1, 0.14],
    [2, 0.1, 0.06],
  ],
  attack: 0.003,
  slide: { from: 0.62, seconds: 0.035 },
};
