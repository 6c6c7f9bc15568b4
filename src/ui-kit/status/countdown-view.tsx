/*
 * Turns a number of seconds into the text of a countdown, taking minutes and seconds from one
 * helper and working out the hours apart.
 */
import { formatCountdownParts, formatLeadingZero } from "#core/i18n/formats.ts";
import { SECONDS_PER_HOUR } from "#core/time/time-constants.ts";
import { convertSecondsToHours } from "#core/time/time-units.ts";

type CountdownViewProps = {
  secondsRemaining: number;
  /** Leaves out the hours when there are none. */
  shortFormat?: boolean;
};

/** The time left, as "04:07:59". */
export function CountdownView({ secondsRemaining, shortFormat = false }: CountdownViewProps) {
  const { minutes, seconds } = formatCountdownParts(secondsRemaining);
  // 3599 seconds lose their hours in the short format, while 3600 are a full hour and keep them.
  if (shortFormat && secondsRemaining < SECONDS_PER_HOUR) return `${minutes}:${seconds}`;
  return `${formatLeadingZero(convertSecondsToHours(secondsRemaining))}:${minutes}:${seconds}`;
}
