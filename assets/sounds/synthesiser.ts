/** Turns a recipe into the samples of a sound: instruments play melodies, air rushes by, a room rings after. */

/** Phones can't play more, and ears miss nothing in sounds as soft as these. */
export const SAMPLE_RATE = 24_000;
/** Partials above this are left out: they'd only sound shrill, and above half the sample rate they'd fold back. */
const HIGHEST_FREQUENCY = 9000;

export interface Instrument {
  /** What the tone is made of: a multiple of its pitch, how loud, and the seconds in which it dies away. */
  partials: readonly (readonly [multiple: number, level: number, decay: number])[];
  /** Seconds until the tone is fully there. */
  attack: number;
  /** Seconds that a tone takes to end once its length is over. Plucked and struck ones just die away. */
  release?: number;
  /** The tone starts at this multiple of its pitch and slides into it. */
  slide?: { from: number; seconds: number };
}

/** A melody: "D4 F#4 - A4+D5" has two notes, a rest and a chord. */
interface Melody {
  play: Instrument;
  notes: string;
  /** When it starts, and how far apart its notes are, in seconds. */
  at?: number;
  step?: number;
  /** How long each note is held, for instruments that hold their notes. */
  length?: number;
  level?: number;
  /** The last note's loudness in parts of the first one's. */
  swell?: number;
}

/** Rushing air: noise around a frequency that moves from the first to the last of `tones`. */
interface Rush {
  tones: readonly number[];
  at?: number;
  length: number;
  /** The part of the length at which it is loudest. */
  peak: number;
  /** 1 is a hiss, 8 nearly whistles. */
  focus?: number;
  level: number;
}

export interface Recipe {
  /** Seconds, with all that rings after. */
  length: number;
  /** The loudest moment, in decibels below the loudest that a file can hold. */
  loudness: number;
  /** How much of the room is heard, from 0 to 1. */
  room?: number;
  layers: readonly (Melody | Rush)[];
}

export function synthesise({ length, loudness, room = 0, layers }: Recipe): Float32Array {
  const dry = new Float32Array(Math.round(length * SAMPLE_RATE));
  for (const layer of layers) {
    if ("play" in layer) playMelody(dry, layer);
    else addRush(dry, layer);
  }
  const samples = room > 0 ? addRoom(dry, room) : dry;
  const loudest = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  const gain = 10 ** (loudness / 20) / loudest;
  const fadeOut = Math.min(0.25 * samples.length, 0.1 * SAMPLE_RATE);
  return samples.map((sample, i) => sample * gain * easeIn((samples.length - 1 - i) / fadeOut));
}

/** From 0 to 1 without a corner that would click. */
const easeIn = (part: number) => (part >= 1 ? 1 : 0.5 - 0.5 * Math.cos(Math.PI * part));

function playMelody(samples: Float32Array, melody: Melody) {
  const { play, notes, at = 0, step = 0, length = step, level = 1, swell = 1 } = melody;
  const chords = notes.split(" ");
  chords.forEach((chord, i) => {
    if (chord === "-") return;
    const loudness = level * swell ** (i / Math.max(1, chords.length - 1));
    for (const note of chord.split("+"))
      addTone(samples, play, frequencyOf(note), at + i * step, length, loudness);
  });
}

const SEMITONES: Record<string, number> = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 };

/** "A4" is 440 Hz, "A#4" a semitone above. */
function frequencyOf(note: string) {
  const [, name = "", sharp, octave] = /^([A-G])(#?)(\d)$/.exec(note) ?? [];
  const semitones = SEMITONES[name];
  if (semitones === undefined) throw new Error(`${note} is no note`);
  return 440 * 2 ** ((semitones + (sharp ? 1 : 0)) / 12 + Number(octave) - 4);
}

function addTone(
  samples: Float32Array,
  { partials, attack, release, slide }: Instrument,
  frequency: number,
  at: number,
  length: number,
  level: number,
) {
  const start = Math.round(at * SAMPLE_RATE);
  for (const [multiple, partialLevel, decay] of partials) {
    if (frequency * multiple > HIGHEST_FREQUENCY) continue;
    // After its decay a partial is a thousandth as loud.
    const fading = Math.log(1000) / decay;
    const end = Math.min(samples.length, start + (release ? length + release : decay) * SAMPLE_RATE);
    let phase = 0;
    for (let i = start; i < end; i++) {
      const time = (i - start) / SAMPLE_RATE;
      const slid = slide ? slide.from ** Math.max(0, 1 - time / slide.seconds) : 1;
      phase += (2 * Math.PI * frequency * multiple * slid) / SAMPLE_RATE;
      const held = release ? easeIn((length + release - time) / release) : 1;
      const loudness = easeIn(time / attack) * held * Math.exp(-fading * time);
      samples[i] = (samples[i] ?? 0) + Math.sin(phase) * loudness * partialLevel * level;
    }
  }
}

function addRush(samples: Float32Array, { tones, at = 0, length, peak, focus = 1, level }: Rush) {
  const random = randomNumbers();
  const start = Math.round(at * SAMPLE_RATE);
  const count = Math.min(samples.length - start, Math.round(length * SAMPLE_RATE));
  let low = 0;
  let band = 0;
  for (let i = 0; i < count; i++) {
    const part = i / count;
    const place = part * (tones.length - 1);
    const [from = 0, to = from] = tones.slice(Math.floor(place));
    const frequency = from * (to / from) ** (place % 1);
    // A band-pass whose frequency may move with every sample.
    const g = Math.tan((Math.PI * frequency) / SAMPLE_RATE);
    const high = (random() - low - (g + 1 / focus) * band) / (1 + g * (g + 1 / focus));
    const middle = band + g * high;
    band = middle + g * high;
    low += 2 * g * middle;
    const loudness = part < peak ? easeIn(part / peak) : easeIn((1 - part) / (1 - peak)) ** 2;
    samples[start + i] = (samples[start + i] ?? 0) + (middle / focus) * loudness * level;
  }
}

/** Noise that is the same at every build: numbers from -1 to 1. */
function randomNumbers() {
  let state = 1;
  return () => {
    state = (Math.imul(state, 1_664_525) + 1_013_904_223) | 0;
    return state / 2 ** 31;
  };
}

/** Echoes in a small warm hall: several that come back at odd distances, each time darker, then blurred. */
function addRoom(dry: Float32Array, amount: number) {
  const echoes = new Float32Array(dry.length);
  for (const seconds of [0.0241, 0.0277, 0.0311, 0.0337, 0.0367, 0.0401]) {
    const line = new Float32Array(Math.round(seconds * SAMPLE_RATE));
    let dark = 0;
    dry.forEach((sample, i) => {
      const echo = line[i % line.length] ?? 0;
      dark = 0.6 * echo + 0.4 * dark;
      line[i % line.length] = sample + 0.84 * dark;
      echoes[i] = (echoes[i] ?? 0) + echo / 3;
    });
  }
  for (const seconds of [0.005, 0.0017]) {
    const line = new Float32Array(Math.round(seconds * SAMPLE_RATE));
    echoes.forEach((sample, i) => {
      const earlier = line[i % line.length] ?? 0;
      line[i % line.length] = sample + 0.6 * earlier;
      echoes[i] = earlier - 0.6 * (sample + 0.6 * earlier);
    });
  }
  return dry.map((sample, i) => sample + amount * (echoes[i] ?? 0));
}
