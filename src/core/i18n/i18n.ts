/** The one source of visible text: the table of the current language, with the conventions of the player's country. */
import { Emitter } from "#core/utils/emitter.ts";
import { lookUp } from "#core/utils/shapes.ts";
import { LocaleCodes } from "./locale-codes.ts";
import {
  countryConventions,
  defaultConventions,
  LANGUAGES,
  type Language,
  letterSpacings,
  localizedImages,
} from "./locale-data.ts";
import { setPageLanguage } from "./page-language.ts";
import { type Texts, textFiles } from "./text-files.ts";
import type { TextKey, TextValues, UnmarkedTextKey, ValuesOf } from "./text-keys.ts";

const events = new Emitter<{ LOCALE_UPDATED: [locale: string] }>();
const tables: Partial<Record<string, Texts>> = {};

/** All of them until the server says otherwise: a start that can't ask must not change a player's language. */
let allowedLanguages: readonly string[] = LANGUAGES;
let language: Language = "en";
let texts: Texts = {};
let conventions = defaultConventions;

/** The text of a key in the current language, with its placeholders filled. It is plain text, never markup. */
export function t<Key extends UnmarkedTextKey>(key: Key, ...[values]: ValuesOf<Key>): string {
  return fillText(getTemplate(key), values);
}

/** A text and what fills it, not yet put together. `<Markup {...phrase} />` draws it. */
export interface Phrase {
  text: TextKey;
  values?: TextValues;
}

/** As `t`, for texts with markup or spans, which whoever asked for the text has yet to draw. */
export const phrase = <Key extends TextKey>(text: Key, ...[values]: ValuesOf<Key>): Phrase => ({
  text,
  values,
});

/** The text as the table has it. */
export const getTemplate = (key: TextKey) => texts[key] ?? "";

/** Fills all placeholders at once, so that double braces in a player's name stay what they are. */
export const fillText = (text: string, values: TextValues = {}) =>
  text.replace(/\{\{(\w+)\}\}/g, (placeholder, name: string) => String(values[name] ?? placeholder));

export const I18n = {
  on: events.on,

  /** The start: speaks the first of these locales whose language the app knows. */
  async initialize(...locales: string[]) {
    const locale = locales.find((each) => I18n.hasLanguage(LocaleCodes.getLanguageCode(each)));
    if (!locale) return;
    await I18n.load(locale);
    I18n.setLocale(locale);
  },

  /** Fetches the texts of a locale, which `setLocale` needs. Rejects when they can't be had. */
  async load(locale: string) {
    await Promise.all(
      [LocaleCodes.getLanguageCode(locale), LocaleCodes.normalize(locale)].map(async (code) => {
        tables[code] ??= await textFiles[code]?.();
      }),
    );
  },

  /** Speaks another language from now on. Without its texts, or the server's leave, nothing changes. */
  setLocale(deviceLocale: string) {
    const locale = LocaleCodes.normalize(deviceLocale);
    const code = LocaleCodes.getLanguageCode(locale);
    if (!I18n.hasLanguage(code) || !tables[code]) return;
    language = code;
    texts = { ...tables[code], ...tables[locale] };
    conventions = countryConventions[LocaleCodes.getCountryCode(locale)] ?? defaultConventions;
    setPageLanguage(code);
    events.emit("LOCALE_UPDATED", locale);
  },

  setAllowedServerLanguages(languages: readonly string[]) {
    allowedLanguages = languages;
  },

  hasLanguage: (code: string): code is Language => code in textFiles && allowedLanguages.includes(code),

  getLanguage: () => language,

  getAvailableLanguages: () => allowedLanguages.filter(I18n.hasLanguage),

  getConventions: () => conventions,

  getSupportUrl: () => import.meta.env.VITE_SUPPORT_ADDRESS?.replace("{{language}}", language),

  getLetterSpacing: (entry: keyof typeof letterSpacings) =>
    lookUp<Record<Language, number>>(letterSpacings, entry)?.[language] ?? 0,

  /** The language of the variant to show of a picture that has words in it. */
  getLocalizedImage: <Image extends keyof typeof localizedImages>(image: Image) => {
    const languages: readonly (typeof localizedImages)[Image][number][] = localizedImages[image];
    return languages.find((each) => each === language) ?? "en";
  },
};
