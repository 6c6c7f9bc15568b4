/*
 * Checks the split into display units and the whole-hour total with lengths on and just past a
 * boundary: 90061 is one day, hour, minute and second, and 59.9 shows that fractions are cut off.
 */
import { expect, it } from "vitest";
import {
  calculateDaysFromSeconds,
  calculateHoursFromSeconds,
  convertSecondsToHours,
  convertToCountdownMinutesRange,
  convertToCountdownSecondsRange,
} from "./time-units.ts";

it.each([
  [3661, [0, 1, 1, 1]],
  [86400, [1, 0, 0, 0]],
  [90061, [1, 1, 1, 1]],
  [59.9, [0, 0, 0, 59]],
])("splits %s seconds into days, hours, minutes and seconds", (seconds, parts) => {
  expect([
    calculateDaysFromSeconds(seconds),
    calculateHoursFromSeconds(seconds),
    convertToCountdownMinutesRange(seconds),
    convertToCountdownSecondsRange(seconds),
  ]).toEqual(parts);
});

it("counts the hours of several days as one number", () => {
  expect(convertSecondsToHours(90061)).toBe(25);
});
