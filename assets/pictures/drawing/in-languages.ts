// Pictures with words in them, set for each language of the app.

import type { Picture } from "../picture.ts";
import type { FontName } from "./lettering.ts";

type Language = "de" | "el" | "en" | "es" | "fr" | "it" | "ro" | "tr";

/** The slanted letters have no Greek. */
const fontFor = (language: Language): FontName => (language === "el" ? "heavy" : "heavyItalic");

/** One picture for each language, named by its code. */
export function inLanguages<Name extends string, Words extends string | readonly string[]>(
  name: Name,
  words: Record<Language, Words>,
  draw: (words: Words, font: FontName) => Picture,
) {
  const languages = Object.keys(words) as Language[];
  const pictures = languages.map((code) => [`${name}-${code}`, draw(words[code], fontFor(code))]);
  return Object.fromEntries(pictures) as Record<`${Name}-${Language}`, Picture>;
}
