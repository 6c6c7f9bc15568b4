/*
 * Shows the seconds that the countdown hook returns. It starts from the number that the store
 * holds for the e-mail connection, or from 0 where there is none.
 */
import { selectEmailConnect } from "#accounts/connect/profiles-state.ts";
import { useAppSelector } from "#core/store/hooks.ts";
import { useCountdown } from "../../status/use-countdown.ts";
import classes from "./email-resend-countdown.module.css";

/** The seconds until the player may ask for another e-mail. */
export function EmailResendCountdown() {
  const { secondsRemaining = 0 } = useAppSelector(selectEmailConnect);
  const seconds = useCountdown({ countdownKey: "EMAIL_TIME_LIMIT_REACHED", initialValue: secondsRemaining });
  return <span className={classes["seconds-circle"]}>{seconds}</span>;
}
