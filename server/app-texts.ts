/** What the app says, for answers that shall use the same words. */
import { readFileSync } from "node:fs";
import { LANGUAGES } from "#core/i18n/locale-data.ts";
import type { TextKey } from "#core/i18n/text-keys.ts";

/** By the language's name; English for one that the app doesn't speak. */
export function appTextsIn(language?: string | null): Record<TextKey, string> {
  const name = LANGUAGES.find((each) => each === language) ?? "en";
  return JSON.parse(readFileSync(new URL(`../assets/texts/${name}.json`, import.meta.url), "utf8"));
}
