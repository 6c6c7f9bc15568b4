/*
 * Draws the spin-off badge and, where the caller allows it, a countdown to the contest's end. The
 * selector gives a contest only in the started phase, so in any other phase the badge stays
 * without a timer.
 */
import { calculateSecondsUntil } from "#core/api/server-clock.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { KeyedCountdown } from "#lobby/cards/keyed-countdown.tsx";
import badges from "#ui-kit/badges/shared-badges.module.css";
import { SpinOffSelectors } from "./spin-off-selectors.ts";

/** Marks the games of a running spin-off. */
export function SpinOffBadge({ allowToShowTimer }: { allowToShowTimer: boolean }) {
  const spinOff = useAppSelector(SpinOffSelectors.currentActive);
  return (
    <div className={badges["spin-off"]}>
      {allowToShowTimer && spinOff && (
        <KeyedCountdown
          countdownKey="SPIN_OFF_UNTIL_ENDED"
          secondsRemaining={calculateSecondsUntil(spinOff.endsAt, true)}
          styleCSS="spin-off-badge"
          shortFormat
        />
      )}
    </div>
  );
}
