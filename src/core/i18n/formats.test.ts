/*
 * Checks the formatters against literal strings, first under United States conventions and then
 * under those of one locale after another. The formatters take separators and date patterns from
 * the state that `I18n` holds, so the locale set last decides what a call writes. The mocked table
 * has just the two texts that shortened credits need. Dates are built from local parts, so the
 * expected days and hours don't depend on the machine's time zone.
 */
import { describe, expect, it, test, vi } from "vitest";
import {
  abbreviateNumber,
  formatCountdownParts,
  formatCreditsForSlotUi,
  formatCreditsInBio,
  formatCreditsInMio,
  formatDailyBonusMaxNumber,
  formatDate,
  formatDateDayAndMonth,
  formatFactorToPercent,
  formatMinutesToHours,
  formatNumber,
  formatPercentage,
  formatSignificantDigits,
  formatTime,
  formatValueWithCurrency,
  formatYearMonthDay,
} from "./formats.ts";
import { I18n } from "./i18n.ts";

vi.mock("./text-files.ts", () => ({
  textFiles: {
    en: async () => ({ "common.creditsInMio": "{{credits}} M", "common.creditsInBio": "{{credits}} B" }),
  },
}));

// This has to stand at the top level. The first table below calls the formatters while the tests
// are being collected, before a `beforeAll` hook would run.
await I18n.initialize("en-US");

describe("in the United States", () => {
  it.each([
    [formatNumber(undefined), "0"],
    [formatNumber(Number.NaN), "0"],
    [formatNumber(2.5), "3"],
    [formatNumber(-123456), "-123,456"],
    [formatNumber(1234567), "1,234,567"],
    [abbreviateNumber(12, 2), "12"],
    [abbreviateNumber(12.5, 2), "12.5"],
    [abbreviateNumber(12.05, 2), "12.05"],
    [abbreviateNumber(1200, 0), "1,200"],
    [formatSignificantDigits(123456), "123,000"],
    [formatSignificantDigits(987), "987"],
    [formatSignificantDigits(7), "7"],
    [formatSignificantDigits(0), "0"],
    [formatPercentage(100), "100"],
    [formatPercentage(99.96), "100.0"],
    [formatFactorToPercent(1.15), 15],
    [formatDailyBonusMaxNumber(7, 7), "7"],
    [formatDailyBonusMaxNumber(8, 7), "7+"],
    [formatValueWithCurrency(9.999999999999998, "EUR"), "€ 10.00"],
    [formatValueWithCurrency(1234, "CHF"), "CHF 1,234.00"],
  ])("%s is %s", (written, expected) => expect(written).toBe(expected));

  // The slot console shortens from 100 million, the other two from a billion. 999,999,999 is
  // 999.999999 millions, which two decimals round up to 1,000 M. The other two round down instead:
  // 1,234,567,890 gives 1,234 M and 1 B.
  it.each([
    [undefined, "0", "0", "0"],
    [Number.NaN, "0", "0", "0"],
    [99_999_999, "99,999,999", "99,999,999", "99,999,999"],
    [250_500_000, "250.5 M", "250,500,000", "250,500,000"],
    [999_999_999, "1,000 M", "999,999,999", "999,999,999"],
    [1_234_567_890, "1,234.57 M", "1,234 M", "1 B"],
  ])("shortens %s credits for each place", (credits, slotUi, mio, bio) => {
    expect([
      formatCreditsForSlotUi(credits),
      formatCreditsInMio(credits),
      formatCreditsInBio(credits),
    ]).toEqual([slotUi, mio, bio]);
  });
});

// Only rests of exactly 15, 30 or 45 minutes become a fraction, which stands alone when there is
// no full hour. 65 leaves a rest of 5, hence "1:05".
test.each([
  [0, "0"],
  [5, "0:05"],
  [15, "¼"],
  [45, "¾"],
  [60, "1"],
  [65, "1:05"],
  [90, "1\u00a0½"],
])("%i minutes are %s hours", (minutes, hours) => expect(formatMinutesToHours(minutes)).toBe(hours));

it("takes a countdown apart", () => {
  // 86,400 + 3,600 + 60 + 1.9 seconds: one of each unit, with the fraction of a second dropped.
  // Days alone get no leading zero.
  expect(formatCountdownParts(90061.9)).toEqual({ days: "1", hours: "01", minutes: "01", seconds: "01" });
});

it("writes the clock time, and its zone where the device tells one", () => {
  const date = new Date(2024, 2, 5, 9, 7);
  expect(formatTime(date)).toBe("09:07");
  // The offset depends on the machine that runs the test, so only its form is checked.
  expect(formatTime(date, true)).toMatch(/^09:07 GMT[+-]\d{4}$/);
  expect(formatYearMonthDay(date)).toBe("20240305");
});

// The language stays English, the one table loaded, and the country alone picks the conventions.
// "en" names no country and gets that of its likeliest region, US. PL has no entry and falls back
// to the default conventions.
test.each([
  ["en-DE", "1.234,50", "05.03.2024", "05.03"],
  ["en-US", "1,234.50", "03/05/2024", "03/05"],
  ["en", "1,234.50", "03/05/2024", "03/05"],
  ["en-GB", "1,234.50", "05/03/2024", "05/03"],
  ["en-CH", "1'234.50", "05.03.2024", "05.03"],
  ["en-KR", "1,234.50", "2024.03.05", "03.05"],
  ["en-ZA", "1 234,50", "2024-03-05", "03-05"],
  ["en-AE", "1٬234٫50", "05/03/2024", "05/03"],
  ["en-PL", "1.234,50", "05/03/2024", "05/03"],
])("writes numbers and dates as in %s", (locale, number, date, dayAndMonth) => {
  I18n.setLocale(locale);
  const march5 = new Date(2024, 2, 5);
  expect([formatNumber(1234.5, 2), formatDate(march5), formatDateDayAndMonth(march5)]).toEqual([
    number,
    date,
    dayAndMonth,
  ]);
});
