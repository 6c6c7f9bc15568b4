/** The countries in which the app is at home, and all others. */
import { countryRows } from "./country-rows.ts";

export interface Country {
  id: number;
  /** Two letters. */
  code: string;
  /** Without the plus sign. Some countries have several, and some share one. */
  callingCode: string;
  /** Tells such countries apart: "DO-1829". */
  countryAndCountryCallingCode: string;
  name: string;
}

const APP_COUNTRIES =
  "AE AR AT AU BR CH CL CO DE DK ES FR GB GR ID IE IL IN IT JO KR KW MX MY NZ PE PT RO SG US ZA".split(" ");
/** Nothing is sold there. */
const LEFT_OUT = ["RU", "TR"];

/** With their names in the player's language, where the browser knows them. */
export function splitAppAndOtherCountries(locale = "en") {
  const translate = createTranslation(locale);
  const countries = countryRows
    .trim()
    .split("\n")
    .map((row, id): Country => {
      const [, code = "", callingCode = "", name = ""] = /^(\w+) (\d+) (.+)$/.exec(row) ?? [];
      return {
        id,
        code,
        callingCode,
        countryAndCountryCallingCode: `${code}-${callingCode}`,
        name: translate(code) ?? name,
      };
    })
    .filter(({ code }) => !LEFT_OUT.includes(code));
  const isAtHome = ({ code }: Country) => APP_COUNTRIES.includes(code);
  return {
    appCountries: countries.filter(isAtHome),
    otherCountries: countries.filter((country) => !isAtHome(country)),
  };
}

function createTranslation(locale: string): (code: string) => string | undefined {
  if (locale.startsWith("en")) return () => undefined;
  try {
    const names = new Intl.DisplayNames(locale, { type: "region" });
    return (code) => names.of(code);
  } catch {
    // An older browser.
    return () => undefined;
  }
}

export function allCountriesAppFirst(locale?: string) {
  const { appCountries, otherCountries } = splitAppAndOtherCountries(locale);
  return [...appCountries, ...otherCountries];
}

export const sortCountriesByName = (countries: readonly Country[]) =>
  [...countries].sort((one, other) => one.name.localeCompare(other.name));

/** The rows of one country follow each other: its first stands for all. */
export const uniqueCountriesByName = (countries: readonly Country[]) =>
  sortCountriesByName(countries.filter(({ code }, index) => code !== countries[index - 1]?.code));
