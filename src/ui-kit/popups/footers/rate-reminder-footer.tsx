/*
 * Draws a request to rate the app, with one round control that dispatches the rating thunk. The
 * origin is handed on as it came, even when undefined. Whether the device can rate isn't checked
 * here but in the rule for `RATE_REMINDER`.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch } from "#core/store/hooks.ts";
import type { RateMeOrigin } from "#game/outro/rate-me-reminder-state.ts";
import { RateMeThunks } from "#game/outro/rate-me-thunks.ts";
import { TouchClick } from "../../controls/touch-click.tsx";
import classes from "./rate-reminder-footer.module.css";

/** Asks a happy player to rate the app. The origin names the popup. */
export function RateReminderFooter({ rateMeOrigin }: { rateMeOrigin?: RateMeOrigin }) {
  const dispatch = useAppDispatch();
  return (
    <div className={classes.container}>
      <p>{t("popups.footer.rateReminder.description")}</p>
      <TouchClick styleCSS="round-rate" onAction={() => dispatch(RateMeThunks.rate(rateMeOrigin))} />
    </div>
  );
}
