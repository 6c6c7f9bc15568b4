/*
 * Checks the parsed country table through its public functions: which countries it holds, in what
 * order, under which ids and names. The expected numbers hang on the rows in the list, so they
 * change when a row is added.
 */
import { expect, it } from "vitest";
import { allCountriesAppFirst, uniqueCountriesByName } from "./country-table.ts";

it("lists the app's countries first, and leaves out those where nothing is sold", () => {
  const countries = allCountriesAppFirst();
  // The list has 246 rows, and one each is left out for RU and TR.
  expect(countries).toHaveLength(244);
  // Aruba is the first row, but the 31 app countries, at places 0 to 30, come before it.
  expect(countries.findIndex(({ name }) => name === "Aruba")).toBe(31);
  expect(countries[0]).toEqual({
    id: 7,
    code: "AE",
    name: "United Arab Emirates",
    callingCode: "971",
    countryAndCountryCallingCode: "AE-971",
  });
  const codes = countries.map(({ code }) => code);
  expect(codes.indexOf("AU")).toBeLessThan(codes.indexOf("AT"));
  expect(codes).not.toContain("RU");
  expect(codes).not.toContain("TR");
});

it("keeps the ids, which follow the calling codes of a country", () => {
  const find = (wanted: number) => allCountriesAppFirst().find(({ id }) => id === wanted);
  // Ids are given before countries are left out, so Zimbabwe keeps 245, the place of its row.
  const known = [0, 35, 50, 60, 77, 120, 172, 179, 186, 194, 232, 245].map(
    (id) => find(id)?.countryAndCountryCallingCode,
  );
  expect(known).toEqual(
    "AW-297 CA-1 CW-5999 DO-1829 GB-44 XK-383 PN-64 PR-1939 RE-262 GS-500 VA-3906698 ZW-263".split(" "),
  );
});

it("names each country once, in the player's language", () => {
  const names = uniqueCountriesByName(allCountriesAppFirst("de")).map(({ name }) => name);
  // Of the 244 rows, the Dominican Republic loses two, and Puerto Rico and Vatican City one each.
  expect(names).toHaveLength(240);
  expect(names).toContain("Griechenland");
  expect(names.indexOf("Österreich")).toBeLessThan(names.indexOf("Pakistan"));
});
