import type { ComponentProps } from "react";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import { SECONDS_PER_DAY } from "#core/time/time-constants.ts";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import { KeyedCountdown } from "./keyed-countdown.tsx";

interface DaysOrCountdownProps {
  countdownKey: CountdownName;
  /** Now, before the countdown's next tick. */
  secondsRemaining: number;
  /** For as long as there is more than a day. */
  tellDays: (secondsRemaining: number) => string;
  /** On the last day, with the running time in it. */
  translation: ComponentProps<typeof KeyedCountdown>["translation"];
}

/** "3 days to go", and on the last day the running time. It goes over from one to the other before the player's eyes. */
export function DaysOrCountdown({
  countdownKey,
  secondsRemaining,
  tellDays,
  translation,
}: DaysOrCountdownProps) {
  const secondsLeft = useCountdown({ countdownKey, initialValue: secondsRemaining });
  return secondsLeft > SECONDS_PER_DAY ? (
    tellDays(secondsLeft)
  ) : (
    <KeyedCountdown countdownKey={countdownKey} secondsRemaining={secondsLeft} translation={translation} />
  );
}
