import { Markup } from "#core/i18n/markup.tsx";
import type { TextKey } from "#core/i18n/text-keys.ts";
import type { CountdownName } from "#core/time/countdown-registry.ts";
import type { LookOf } from "#styles/looks.ts";
import { CountdownView } from "#ui-kit/status/countdown-view.tsx";
import { useCountdown } from "#ui-kit/status/use-countdown.ts";
import classes from "./keyed-countdown.module.css";

interface KeyedCountdownProps {
  countdownKey: CountdownName;
  /** Now, before the countdown's next tick. */
  secondsRemaining: number;
  styleCSS?: LookOf<typeof classes>;
  /** Leaves out the hours when there are none. */
  shortFormat?: boolean;
  /** A text in which the time takes the place of the span `token`. */
  translation?: { key: TextKey; token: string };
}

/** The time left of a named countdown as "04:07:59", alone or within a text. */
export function KeyedCountdown({
  countdownKey,
  secondsRemaining,
  styleCSS = "default",
  shortFormat = false,
  translation,
}: KeyedCountdownProps) {
  const secondsLeft = useCountdown({ countdownKey, initialValue: secondsRemaining });
  const time = <CountdownView secondsRemaining={secondsLeft} shortFormat={shortFormat} />;
  return (
    <span className={classes[styleCSS]}>
      {translation ? <Markup text={translation.key} spans={{ [translation.token]: () => time }} /> : time}
    </span>
  );
}
