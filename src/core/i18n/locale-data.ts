/** What differs by language and by country, besides the texts. */

export const LANGUAGES = ["de", "el", "en", "es", "fr", "it", "ro", "tr"] as const;
export type Language = (typeof LANGUAGES)[number];

export interface CountryConventions {
  /** d, m and y stand for digits of day, month and year. */
  date: string;
  decimal: string;
  thousands: string;
}

const conventions = (date: string, decimal: string, thousands: string): CountryConventions => ({
  date,
  decimal,
  thousands,
});

export const defaultConventions = conventions("dd/mm/yyyy", ",", ".");

export const countryConventions: Partial<Record<string, CountryConventions>> = {
  AE: conventions("dd/mm/yyyy", "٫", "٬"),
  AR: conventions("dd/mm/yyyy", ",", "."),
  AT: conventions("dd.mm.yyyy", ",", "."),
  AU: conventions("dd/mm/yyyy", ",", "."),
  BR: conventions("dd/mm/yyyy", ".", ","),
  CH: conventions("dd.mm.yyyy", ".", "'"),
  CL: conventions("dd-mm-yyyy", ",", "."),
  CO: conventions("dd/mm/yyyy", ",", "."),
  DE: conventions("dd.mm.yyyy", ",", "."),
  DK: conventions("dd-mm-yyyy", ",", "."),
  ES: conventions("dd/mm/yyyy", ",", "."),
  FR: conventions("dd-mm-yyyy", ",", "."),
  GB: conventions("dd/mm/yyyy", ".", ","),
  GR: conventions("dd/mm/yyyy", ",", "."),
  ID: conventions("dd/mm/yyyy", ",", "."),
  IE: conventions("dd-mm-yyyy", ".", ","),
  IL: conventions("dd/mm/yyyy", ".", ","),
  IN: conventions("dd-mm-yyyy", ".", ","),
  IT: conventions("dd/mm/yyyy", ",", "."),
  JO: conventions("dd/mm/yyyy", ".", ","),
  KR: conventions("yyyy.mm.dd", ".", ","),
  KW: conventions("dd/mm/yyyy", "٫", "٬"),
  MX: conventions("dd/mm/yyyy", ".", ","),
  MY: conventions("dd/mm/yyyy", ".", ","),
  NZ: conventions("dd/mm/yyyy", ".", ","),
  PE: conventions("dd.mm.yyyy", ",", " "),
  PT: conventions("dd/mm/yyyy", ".", ","),
  RO: conventions("dd.mm.yyyy", ",", "."),
  SG: conventions("dd/mm/yyyy", ".", ","),
  TR: conventions("dd.mm.yyyy", ",", "."),
  US: conventions("mm/dd/yyyy", ".", ","),
  ZA: conventions("yyyy-mm-dd", ",", " "),
};

/** Pixels between the letters of a VIP status name, so that short and long names fill the same width. */
export const letterSpacings = {
  "vip.status.none": { de: 3, el: 4, en: 5, es: 4, fr: 4, it: 4, ro: 0, tr: 1 },
  "vip.status.bronze": { de: 5, el: 3, en: 5, es: 4, fr: 5, it: 4, ro: 6, tr: 6 },
  "vip.status.silver": { de: 6, el: 1, en: 6, es: 6, fr: 5, it: 2, ro: 6, tr: 6 },
  "vip.status.gold": { de: 6, el: 4, en: 6, es: 6, fr: 6, it: 6, ro: 6, tr: 6 },
  "vip.status.platinum": { de: 6, el: -1, en: 1, es: 3, fr: 3, it: 4, ro: 3, tr: 6 },
  "vip.status.ruby": { de: 6, el: 1, en: 6, es: 6, fr: 6, it: 4, ro: 6, tr: 6 },
  "vip.status.diamond": { de: 2, el: 2, en: 2, es: 1, fr: 2, it: 1, ro: 2, tr: 6 },
  "vip.status.black": { de: 6, el: 6, en: 6, es: 6, fr: 6, it: 6, ro: 6, tr: 6 },
} satisfies Record<string, Record<Language, number>>;

/** Pictures with words in them, and the languages they are drawn in. The other languages see the English one. */
export const localizedImages = {
  bigWin: ["de", "en"],
  newcomerWin: LANGUAGES,
  piggyTitle: LANGUAGES,
  slotTourCompleted: LANGUAGES,
} as const satisfies Record<string, readonly Language[]>;
