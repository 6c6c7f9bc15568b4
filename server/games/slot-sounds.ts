/** The sounds of the slot games, in D major like the app's own. Each place has its instrument for the melodies. */
import {
  celesta,
  clay,
  coin,
  drop,
  drum,
  harp,
  horns,
  marimba,
  strings,
} from "#assets/sounds/instruments.ts";
import { type Instrument, type Recipe, SAMPLE_RATE, synthesise } from "#assets/sounds/synthesiser.ts";
import { wavFile } from "#assets/sounds/wav.ts";
import type { PlaceName } from "../lobby/game-pictures.tsx";

/**
 * Places that aren't listed here, such as the meadow or the sea, get the marimba from slotSounds.
 */
const leads: Partial<Record<PlaceName, Instrument>> = {
  cave: celesta,
  fair: celesta,
  snow: celesta,
  space: celesta,
  deep: harp,
  hall: harp,
  sky: harp,
  town: harp,
};

/** Eight bars that are played twice, so that what rings on from one round is heard in the next. */
const twice = (notes: string) => `${notes} ${notes}`;

/**
 * Everything but the lead is the same in all places. In the music each layer fills 8 seconds
 * before it repeats: 32 steps of 0.25, 16 of 0.5 and 4 of 2. Whoever changes the notes or the step
 * of one must keep that sum, or the layers drift apart. Two rounds take 16 seconds, and the length
 * of 16.6 leaves the last notes time to fade. The three wins grow in steps: 0.9, 1.8 and 3.6
 * seconds long, at a loudness of -12, -9 and -5.
 */
const recipes = (lead: Instrument) =>
  ({
    spin: {
      length: 0.5,
      loudness: -18,
      layers: [
        { tones: [260, 1500, 700], length: 0.45, peak: 0.3, focus: 1.5, level: 0.8 },
        { play: lead, notes: "D4 A4", step: 0.05, level: 0.4 },
      ],
    },
    stop: {
      length: 0.3,
      loudness: -14,
      layers: [
        { play: drum, notes: "D3", level: 0.8 },
        { play: clay, notes: "A4", level: 0.25 },
      ],
    },
    star: {
      length: 1.1,
      loudness: -9,
      room: 0.3,
      layers: [
        { play: drum, notes: "D3", level: 0.6 },
        { play: celesta, notes: "D5 A5 D6", step: 0.06, level: 0.6 },
      ],
    },
    tension: {
      length: 1.5,
      loudness: -12,
      room: 0.3,
      layers: [
        { play: lead, notes: "D4 E4 F#4 G4 A4 B4 C#5 D5 E5 F#5 G5 A5", step: 0.09, level: 0.5, swell: 2 },
        { tones: [300, 1900], length: 1.1, peak: 0.95, focus: 3, level: 0.5 },
      ],
    },
    wild: {
      length: 0.9,
      loudness: -9,
      room: 0.3,
      layers: [
        { tones: [400, 2400], length: 0.3, peak: 0.8, focus: 2, level: 0.5 },
        { play: horns, notes: "D4+A4+D5", at: 0.1, length: 0.35, level: 0.15 },
      ],
    },
    "win-small": {
      length: 0.9,
      loudness: -12,
      room: 0.25,
      layers: [{ play: lead, notes: "A4 D5 F#5", step: 0.09, level: 0.7 }],
    },
    "win-good": {
      length: 1.8,
      loudness: -9,
      room: 0.3,
      layers: [
        { play: lead, notes: "D4+A4 F#4 A4 D5+A5 - F#5+D6", step: 0.11, level: 0.6, swell: 1.4 },
        { play: coin, notes: "A5 D6 B5 E6 D6 F#6 E6 A6", at: 0.2, step: 0.11, level: 0.3 },
      ],
    },
    "win-great": {
      length: 3.6,
      loudness: -5,
      room: 0.35,
      layers: [
        { play: horns, notes: "D4+F#4 D4+F#4 A4+D5", step: 0.16, length: 0.12, level: 0.15 },
        {
          play: horns,
          notes: "G4+B4+D5 A4+C#5+E5 D4+A4+D5+F#5",
          at: 0.6,
          step: 0.5,
          length: 0.45,
          level: 0.16,
        },
        { play: drum, notes: "D3 D3 G3 - - A3 - - D3", step: 0.2, level: 0.6 },
        { play: coin, notes: twice("A5 D6 B5 E6 D6 F#6 E6 A6 F#6 D6"), at: 0.5, step: 0.13, level: 0.25 },
      ],
    },
    pay: {
      length: 0.5,
      loudness: -15,
      layers: [{ play: coin, notes: "D6 A6", step: 0.07 }],
    },
    "free-games": {
      length: 2.4,
      loudness: -6,
      room: 0.4,
      layers: [
        { play: harp, notes: "D4 F#4 A4 D5 F#5 A5 D6", step: 0.05, level: 0.5 },
        {
          play: horns,
          notes: "D4+A4+D5 E4+B4+E5 F#4+D5+F#5",
          at: 0.35,
          step: 0.3,
          length: 0.28,
          level: 0.16,
        },
        { play: celesta, notes: "A5 D6 F#6", at: 1, step: 0.1, level: 0.4 },
        { play: drum, notes: "D3 D3 D3", at: 0.35, step: 0.3, level: 0.6 },
      ],
    },
    toss: {
      length: 1.4,
      loudness: -13,
      room: 0.2,
      layers: [{ play: coin, notes: "D6 - - A5 - - D6 - - A5", step: 0.11, level: 0.5 }],
    },
    lost: {
      length: 0.9,
      loudness: -11,
      room: 0.2,
      layers: [
        { play: marimba, notes: "A4 F4 D4", step: 0.12 },
        { tones: [1200, 300], length: 0.5, peak: 0.2, focus: 1, level: 0.5 },
      ],
    },
    touch: { length: 0.16, loudness: -13, layers: [{ play: drop, notes: "D5" }] },
    music: {
      length: 16.6,
      loudness: -16,
      room: 0.3,
      layers: [
        {
          play: lead,
          notes: twice(
            "D5 - A4 B4 - A4 F#4 - G4 - B4 D5 - B4 A4 - F#5 - D5 E5 - D5 B4 - A4 B4 C#5 E5 - C#5 D5 -",
          ),
          step: 0.25,
          level: 0.5,
        },
        {
          play: marimba,
          notes: twice("D3 A3 D4 A3 G3 D4 G4 D4 B3 F#4 B4 F#4 A3 E4 A4 E4"),
          step: 0.5,
          level: 0.4,
        },
        { play: strings, notes: twice("D3+F#4 G3+B4 B3+D4 A3+C#4"), step: 2, length: 1.9, level: 0.06 },
      ],
    },
  }) satisfies Record<string, Recipe>;

/**
 * The names come from the recipes themselves, so a new recipe needs no second list. This works
 * because the recipes are checked with "satisfies"; a type annotation of Record<string, Recipe>
 * would leave just string here.
 */
export type SlotSoundName = keyof ReturnType<typeof recipes>;

/**
 * Gives, for each file name such as "win-small.wav", a function that makes the file's content. The
 * names are the same for every place, so a game can ask for a sound without knowing which
 * instrument plays it.
 */
export function slotSounds(place: PlaceName) {
  // The cave gets its celesta, the road the marimba. There the melody of the music and the notes
  // beneath it share one instrument.
  const files = Object.entries(recipes(leads[place] ?? marimba));
  // Nothing is synthesised until one of these functions is called, so listing the sounds costs
  // little. Each call works the sound out again, as no result is kept here; a caller that needs it
  // often should hold on to it.
  return Object.fromEntries(
    files.map(([name, recipe]) => [`${name}.wav`, () => wavFile(synthesise(recipe), SAMPLE_RATE)]),
  );
}
