/*
 * Writes the time left as a short translated text in days, hours or minutes, trying the largest
 * unit first.
 */
import { Markup } from "#core/i18n/markup.tsx";
import { SECONDS_PER_HOUR, SECONDS_PER_MINUTE } from "#core/time/time-constants.ts";
import { calculateDaysFromSeconds, convertSecondsToHours } from "#core/time/time-units.ts";
import { InfinitySign } from "#ui-kit/badges/infinity-sign.tsx";

const LONGEST_COUNTED_DAYS = 99;

/** The time left in one unit, short enough for a badge. */
export function FeatureTimer({ secondsRemaining }: { secondsRemaining: number }) {
  const days = calculateDaysFromSeconds(secondsRemaining);
  // A boost without an end arrives as Number.MAX_SAFE_INTEGER seconds and gets the sign here.
  if (days > LONGEST_COUNTED_DAYS) return <InfinitySign styleCSS="featured-badge" />;
  if (days === 1) return <Markup text="common.timer.remaining.day.short" />;
  if (days > 1) return <Markup text="common.timer.remaining.days.short" values={{ days }} />;
  if (secondsRemaining >= SECONDS_PER_HOUR) {
    const hours = convertSecondsToHours(secondsRemaining);
    return <Markup text="common.timer.remaining.hours.short" values={{ hours }} />;
  }
  // Rounding up keeps a started minute: 61 seconds give 2 and 1 second gives 1, while 0 stays 0.
  const minutes = Math.ceil(secondsRemaining / SECONDS_PER_MINUTE);
  return <Markup text="common.timer.remaining.minutes.short" values={{ minutes }} />;
}
