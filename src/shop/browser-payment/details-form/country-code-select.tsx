/*
 * Offers either countries or calling codes in one native list, with `type` deciding how the rows
 * are arranged and labelled. Either way the choice is reported as the id of a row, and the parent
 * hands the matching country back as `selected`.
 */
import { CountryFlag } from "#profile/player-profile/country-flag.tsx";
import { type Country, sortCountriesByName, uniqueCountriesByName } from "../country-table.ts";
import classes from "./country-code-select.module.css";

type CountryCodeSelectProps = {
  type: "country" | "callingCode";
  /** The app's own countries stand before all others. */
  countries: { appCountries: Country[]; otherCountries: Country[] };
  selected: Country;
  /**
   * Gets the id and not the calling code, because several countries share a code: +44 alone would
   * not tell Jersey from Guernsey.
   */
  onChange: (countryId: number) => void;
};

/** A flag and a word, over which the browser's own list opens. */
export function CountryCodeSelect({ type, countries, selected, onChange }: CountryCodeSelectProps) {
  const isCountry = type === "country";
  // As a country, the Dominican Republic appears once, through its first row; as a calling code it
  // needs all three entries, +1809, +1829 and +1849.
  const arrange = isCountry ? uniqueCountriesByName : sortCountriesByName;
  const optionsOf = (group: Country[]) =>
    arrange(group).map(({ id, name, callingCode }) => (
      <option key={id} value={id}>
        {isCountry ? name : `${name} +${callingCode}`}
      </option>
    ));
  return (
    <span className={classes.select}>
      <CountryFlag countryCode={selected.code} />
      <span className={classes.value}>{isCountry ? selected.name : `+${selected.callingCode}`}</span>
      <select value={selected.id} onChange={({ target }) => onChange(Number(target.value))}>
        {optionsOf(countries.appCountries)}
        <hr />
        {optionsOf(countries.otherCountries)}
      </select>
    </span>
  );
}
