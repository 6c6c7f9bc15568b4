/*
 * Reads the same day under several time zones, set through the environment, to show that a plain
 * date follows the local zone and a full timestamp does not.
 */
import { afterEach, expect, it, vi } from "vitest";
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { formatDate } from "#core/i18n/formats.ts";
import { readServerDate } from "./server-dates.ts";

afterEach(() => {
  vi.unstubAllEnvs();
});

it.each(["America/Los_Angeles", "Europe/Athens", "Pacific/Auckland"])(
  "takes a plain date for that day in %s, and a moment for that moment",
  (zone) => {
    vi.stubEnv("TZ", zone);
    expect(formatDate(readServerDate("2027-01-02"))).toBe("02/01/2027");
    const moment = "2027-01-02T00:00:00Z";
    expect(readServerDate(moment).toISOString()).toBe("2027-01-02T00:00:00.000Z");
    // Minutes behind Greenwich, as seconds: 28800 in Los Angeles, negative in the other two.
    const zoneSeconds = 60 * readServerDate("2027-01-02").getTimezoneOffset();
    expect(calculateSecondsUntil("2027-01-02") - calculateSecondsUntil(moment)).toBe(zoneSeconds);
  },
);
