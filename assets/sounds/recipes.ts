/** The app's own sounds. All are in D major, so that those which overlap sound well together. */
import { celesta, clay, coin, drop, drum, harp, horns, marimba, strings } from "./instruments.ts";
import type { Recipe } from "./synthesiser.ts";

/**
 * A space in the notes moves on by one step, a plus joins notes into a chord, and a dash lets a
 * step pass. Layers meet by arithmetic, so a changed step needs a new `at` elsewhere. In
 * mission_finished the seventh marimba note falls at 0.2 + 6 × 0.12 = 0.92, where the first horn
 * enters. In level_up the drum's G3 comes after 3 × 0.13 = 0.39, together with the second horn
 * chord. In count_up the thirtieth coin falls at 29 × 0.08 = 2.32, and the closing chord follows
 * one step later, at 2.4.
 */
const recipes = {
  // Touches: short, round and low enough to be heard a thousand times.
  button: {
    length: 0.16,
    loudness: -11,
    layers: [
      { play: drop, notes: "D5" },
      { play: marimba, notes: "A5", level: 0.25 },
    ],
  },
  button_toggle: {
    length: 0.22,
    loudness: -11,
    layers: [
      { play: drop, notes: "A4 D5", step: 0.06 },
      { play: marimba, notes: "A5 D6", step: 0.06, level: 0.2 },
    ],
  },
  button_large: {
    length: 0.5,
    loudness: -8,
    room: 0.25,
    layers: [
      { play: drum, notes: "D3", level: 0.5 },
      { play: marimba, notes: "D4+A4 D5", step: 0.07, level: 0.8 },
      { play: celesta, notes: "A5", at: 0.07, level: 0.15 },
    ],
  },
  favour: {
    length: 0.6,
    loudness: -17,
    room: 0.3,
    layers: [
      { play: drop, notes: "D5", level: 0.6 },
      { play: celesta, notes: "F#5 A5", at: 0.04, step: 0.07, level: 0.6 },
    ],
  },

  // Things that come and go.
  popup: {
    length: 0.45,
    loudness: -11,
    room: 0.2,
    layers: [
      { tones: [350, 1100], length: 0.2, peak: 0.6, focus: 2, level: 0.5 },
      { play: marimba, notes: "A4 D5", at: 0.07, step: 0.07, level: 0.8 },
    ],
  },
  overlay: {
    length: 0.7,
    loudness: -14,
    room: 0.2,
    layers: [
      { tones: [220, 900, 380], length: 0.62, peak: 0.4, focus: 1.6, level: 1 },
      { play: harp, notes: "D4 A4", at: 0.12, step: 0.1, level: 0.12 },
    ],
  },
  error: {
    length: 0.6,
    loudness: -8,
    room: 0.15,
    layers: [
      { play: marimba, notes: "A4 F4", step: 0.13 },
      { play: harp, notes: "F4 D4", step: 0.13, level: 0.4 },
    ],
  },
  turbo_mode_on: {
    length: 0.75,
    loudness: -10,
    room: 0.25,
    layers: [
      { tones: [300, 2600], length: 0.45, peak: 0.75, focus: 2, level: 0.5 },
      { play: marimba, notes: "D4 F#4 A4 D5", step: 0.06, swell: 1.6 },
      { play: celesta, notes: "A5", at: 0.24, level: 0.35 },
    ],
  },
  turbo_mode_off: {
    length: 0.65,
    loudness: -12,
    room: 0.25,
    layers: [
      { tones: [1800, 260], length: 0.45, peak: 0.15, focus: 2, level: 0.4 },
      { play: marimba, notes: "D5 A4 F#4 D4", step: 0.07, swell: 0.6 },
    ],
  },

  // A game opens with a question and closes with its answer.
  game_intro: {
    length: 2.2,
    loudness: -7,
    room: 0.4,
    layers: [
      { play: harp, notes: "D4 E4 F#4 A4 B4 D5 E5 F#5 A5", step: 0.07, level: 0.6, swell: 1.5 },
      { play: strings, notes: "D3+A3+E4", length: 1.2, level: 0.22 },
      { play: celesta, notes: "B5", at: 0.66, level: 0.3 },
      { play: drum, notes: "D3", at: 0.63, level: 0.7 },
    ],
  },
  game_outro: {
    length: 2,
    loudness: -6,
    room: 0.4,
    layers: [
      { play: harp, notes: "A5 F#5 E5 D5 B4 A4 F#4 D4", step: 0.075, level: 0.7, swell: 0.9 },
      { play: strings, notes: "D3+A3+F#4", length: 1, level: 0.22 },
      { play: celesta, notes: "D5", at: 0.62, level: 0.4 },
    ],
  },

  // Joys, small and big.
  purchase_success: {
    length: 1.7,
    loudness: -8,
    room: 0.3,
    layers: [
      { play: coin, notes: "D6 A6", step: 0.09, level: 0.35 },
      { play: celesta, notes: "D5 F#5 A5 D6", at: 0.18, step: 0.08, level: 0.6, swell: 1.3 },
      { play: harp, notes: "D4+A4+F#5", at: 0.42, level: 0.5 },
    ],
  },
  count_up: {
    length: 3,
    loudness: -11,
    room: 0.2,
    layers: [
      {
        play: coin,
        notes: "A5 B5 A5 D6 B5 D6 A5 E6 D6 B5 A5 D6 B5 E6 D6 E6 A5 D6 B5 E6 D6 F#6 E6 D6 B5 D6 E6 F#6 E6 A6",
        step: 0.08,
        level: 0.35,
        swell: 1.5,
      },
      {
        play: marimba,
        notes: "D4 - - - D4 - - - E4 - - - E4 - - - F#4 - - - F#4 - - - A4 - - -",
        step: 0.08,
        level: 0.4,
      },
      { play: celesta, notes: "D5+F#5+A5", at: 2.4, level: 0.5 },
    ],
  },
  mystery_bonus: {
    length: 2.2,
    loudness: -7,
    room: 0.5,
    layers: [
      { play: strings, notes: "B2+F#3", length: 1, level: 0.25 },
      { play: celesta, notes: "B4 D5 G#5 F#5 - - -", step: 0.16, level: 0.6 },
      { play: celesta, notes: "F#5+A5+D6", at: 1, level: 0.5 },
      { play: harp, notes: "D4 A4 D5", at: 1, step: 0.03, level: 0.5 },
    ],
  },
  mission_finished: {
    length: 2.5,
    loudness: -4,
    room: 0.3,
    // The chord comes with the words on the screen, a little more than a second after the start.
    layers: [
      { play: marimba, notes: "D4 F#4 A4 D4 F#4 A4 D5", at: 0.2, step: 0.12, level: 0.7, swell: 1.5 },
      { play: horns, notes: "A4", at: 0.92, length: 0.08, level: 0.15 },
      { play: horns, notes: "D4+A4+D5+F#5", at: 1.07, length: 0.7, level: 0.16 },
      { play: drum, notes: "D3", at: 1.07, level: 0.75 },
      { play: celesta, notes: "A5 D6", at: 1.1, step: 0.12, level: 0.3 },
    ],
  },
  level_up: {
    length: 2.4,
    loudness: -5,
    room: 0.35,
    layers: [
      { play: horns, notes: "D4+F#4 D4+F#4 D4+F#4", step: 0.13, length: 0.07, level: 0.16 },
      { play: horns, notes: "G4+B4+D5", at: 0.39, length: 0.26, level: 0.16 },
      { play: horns, notes: "D4+A4+D5+F#5", at: 0.72, length: 0.95, level: 0.17 },
      { play: drum, notes: "D3 - - G3", step: 0.13, level: 0.45 },
      { play: drum, notes: "D3", at: 0.72, level: 0.8 },
      { play: celesta, notes: "D5 F#5 A5 D6 F#6", at: 0.78, step: 0.07, level: 0.35 },
    ],
  },
  newcomer_lottery: {
    length: 3.2,
    loudness: -3,
    room: 0.35,
    layers: [
      { play: harp, notes: "D4 F#4 A4 D5 F#5 A5", step: 0.05, level: 0.5 },
      { play: horns, notes: "G3+D4+G4+B4", at: 0.35, length: 0.4, level: 0.15 },
      { play: horns, notes: "A3+E4+A4+C#5", at: 0.85, length: 0.4, level: 0.155 },
      { play: horns, notes: "D4+A4+D5+F#5", at: 1.35, length: 1.2, level: 0.165 },
      { play: drum, notes: "G2 A2 D3", at: 0.35, step: 0.5, level: 0.7 },
      {
        play: coin,
        notes: "A5 D6 F#6 A6 F#6 D6 F#6 A6 D6 F#6 A6 F#6",
        at: 1.4,
        step: 0.09,
        level: 0.14,
        swell: 0.5,
      },
      { play: celesta, notes: "D5 A5 F#5 D6", at: 1.35, step: 0.15, level: 0.3 },
    ],
  },

  // The animations.
  dart: {
    length: 0.5,
    loudness: -5,
    room: 0.15,
    // It flies for an eighth of a second before it sticks.
    layers: [
      { tones: [900, 1900], length: 0.14, peak: 0.8, focus: 2.5, level: 0.5 },
      { play: drum, notes: "D3", at: 0.13, level: 1 },
      { play: marimba, notes: "A4", at: 0.13, level: 0.7 },
      { tones: [1400, 700], at: 0.13, length: 0.05, peak: 0.05, level: 0.7 },
    ],
  },
  piggy_bank_crack: {
    length: 0.5,
    loudness: -6,
    room: 0.2,
    layers: [
      { play: clay, notes: "F#5 D6 A5 G#6", step: 0.024, level: 0.8, swell: 0.4 },
      { tones: [2600, 1200], length: 0.06, peak: 0.03, level: 0.9 },
      { tones: [1900, 900], at: 0.05, length: 0.09, peak: 0.03, level: 0.4 },
      { play: drum, notes: "G3", level: 0.5 },
    ],
  },
  piggy_bank_light_beams: {
    length: 1.9,
    loudness: -8,
    room: 0.5,
    // It grows until the piggy bank bursts, a second and a half after the start.
    layers: [
      { play: strings, notes: "D4+A4 E4+B4 F#4+D5 A4+E5", step: 0.38, length: 0.4, level: 0.2, swell: 2.2 },
      {
        play: celesta,
        notes: "A5 D6 F#5 B5 E6 A5 D6 F#6 A5 D6 F#6 A6",
        at: 0.1,
        step: 0.115,
        level: 0.12,
        swell: 2.5,
      },
      { tones: [500, 2400], length: 1.55, peak: 0.95, focus: 2, level: 0.3 },
    ],
  },
  piggy_bank_explosion: {
    length: 1.9,
    loudness: -3,
    room: 0.35,
    layers: [
      { play: drum, notes: "D3", level: 1.6 },
      { tones: [1500, 300, 120], length: 0.7, peak: 0.02, focus: 0.7, level: 1.1 },
      { play: clay, notes: "D6 F#5 A5 D5 B5", at: 0.03, step: 0.04, level: 0.3, swell: 0.4 },
      {
        play: coin,
        notes: "F#6 A5 D6 A6 E6 F#6 B5 D6 A6 F#6 A5 E6 D6 F#6 B5 A5",
        at: 0.2,
        step: 0.075,
        level: 0.22,
        swell: 0.35,
      },
      { play: horns, notes: "D4+A4+D5+F#5", at: 0.12, length: 0.9, level: 0.1 },
      { play: celesta, notes: "D5 F#5 A5 D6", at: 0.15, step: 0.09, level: 0.3 },
    ],
  },
} satisfies Record<string, Recipe>;

/**
 * The names come from the keys, so a new recipe adds its name by itself, and the addresses
 * declared for virtual:app-sounds then have to include it. This works because recipes is checked
 * with `satisfies`: with a written type of Record<string, Recipe> the keys would be lost, and any
 * string would pass as a sound.
 */
export type AppSoundName = keyof typeof recipes;
/**
 * The same object under a wider type. The inferred type knows just the fields that each recipe
 * writes down, and button, for one, has no room. Seen as Recipe, each entry offers the optional
 * fields too, so code that goes through all the sounds can treat them alike, while the exact names
 * remain as keys.
 */
export const soundRecipes: Record<AppSoundName, Recipe> = recipes;
