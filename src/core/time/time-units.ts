/** A number of seconds in the units of a countdown display, each rounded down to a whole number. */
import { SECONDS_PER_DAY, SECONDS_PER_HOUR, SECONDS_PER_MINUTE } from "./time-constants.ts";

// What a display such as "1d 04:07:59" shows in each place.
export const convertToCountdownSecondsRange = (seconds: number) => Math.floor(seconds % 60);
export const convertToCountdownMinutesRange = (seconds: number) =>
  Math.floor((seconds / SECONDS_PER_MINUTE) % 60);
export const calculateHoursFromSeconds = (seconds: number) => Math.floor((seconds / SECONDS_PER_HOUR) % 24);
export const calculateDaysFromSeconds = (seconds: number) => Math.floor(seconds / SECONDS_PER_DAY);

// The whole time in one unit.
export const convertSecondsToHours = (seconds: number) => Math.floor(seconds / SECONDS_PER_HOUR);
export const convertSecondsToMinutes = (seconds: number) => Math.floor(seconds / SECONDS_PER_MINUTE);
