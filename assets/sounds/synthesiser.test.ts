import { expect, it } from "vitest";
import { soundRecipes } from "./recipes.ts";
import { SAMPLE_RATE, synthesise } from "./synthesiser.ts";

/** How loud the samples are on average from one second to another, in decibels. */
function loudness(samples: Float32Array, from: number, to: number) {
  const part = samples.slice(Math.round(from * SAMPLE_RATE), Math.round(to * SAMPLE_RATE));
  return 10 * Math.log10(part.reduce((sum, sample) => sum + sample * sample, 1e-12) / part.length);
}

it.each(Object.entries(soundRecipes))(
  "%s is never too loud, and starts and ends without a click",
  (_, recipe) => {
    const samples = synthesise(recipe);
    const loudest = Math.max(...samples.map(Math.abs));
    expect(loudest).toBeLessThan(10 ** (-3 / 20) + 0.001);
    expect(Math.abs(samples[0] ?? 1)).toBeLessThan(0.01);
    // What was cut off at the end is far softer than the sound itself.
    expect(loudness(samples, recipe.length - 0.03, recipe.length)).toBeLessThan(
      20 * Math.log10(loudest) - 40,
    );
  },
);
