/*
 * Tells a blocked player the reason, the end and the support id, as far as the store holds them,
 * and offers a way to write to support. The block data drives the whole page: its end date also
 * decides whether `RemindMe` appears, and a change of that date updates the reminders.
 */
import { useEffect } from "react";
import { contactSupport } from "#accounts/settings/support-thunks.ts";
import { formatDate, formatTime } from "#core/i18n/formats.ts";
import { t } from "#core/i18n/i18n.ts";
import { selectUserBlockedErrorData } from "#core/start/bootup-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { readServerDate } from "#core/time/server-dates.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { LocalNotificationSubscriptions } from "#device/notifications/local-subscriptions-thunks.ts";
import { LocalSubscriptionSelectors } from "#device/notifications/notifications-state.ts";
import { Reminders } from "#device/notifications/reminders-thunks.ts";
import { Button } from "#ui-kit/controls/button.tsx";
import { MessagePage } from "#ui-kit/frames/message-page.tsx";
import classes from "./user-blocked.module.css";

export default function UserBlocked() {
  const dispatch = useAppDispatch();
  // Without block data all three are undefined. The page then still draws: it leaves out the
  // reason and the id and calls the block permanent.
  const { reason, blockedUntil, supportId } = useAppSelector(selectUserBlockedErrorData) ?? {};
  // There is nothing to collect for now. The block may have got another end meanwhile.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the reminders follow it
  useEffect(() => void dispatch(Reminders.update()), [dispatch, blockedUntil]);
  // Stays falsy without a date, and that one value picks both the text for a permanent block and
  // the absence of the reminder, since there is no end to be reminded of.
  const end = blockedUntil && readServerDate(blockedUntil);
  // The reason goes along with the inquiry and may be undefined.
  const button = (
    <Button styleCSS="medium" onAction={() => dispatch(contactSupport("BLOCKED", { blockReason: reason }))}>
      {t("block.inquiry")}
    </Button>
  );
  return (
    <MessagePage title={t("block.title")} button={button}>
      <dl className={classes.description}>
        {reason && (
          <>
            <dt>{t("block.reason")}</dt>
            <dd>{reason}</dd>
          </>
        )}
        <dt>{t("block.end")}</dt>
        <dd>{end ? `${formatDate(end)} ${formatTime(end)}` : t("block.permanent")}</dd>
        {end && <RemindMe />}
        {supportId && (
          <>
            <dt>{t("block.userId")}</dt>
            <dd>{supportId}</dd>
          </>
        )}
      </dl>
      <div className={classes["support-info"]}>{t("block.information")}</div>
    </MessagePage>
  );
}

/** The phone can tell when the block is over. */
function RemindMe() {
  const dispatch = useAppDispatch();
  const canRemind = useAppSelector(DeviceCapabilities.localNotifications);
  // Once this is true a text replaces the button, so the toggle below can only switch the reminder
  // on from here.
  const isSet = useAppSelector(LocalSubscriptionSelectors.subscribedUserUnblock);
  // Comes after the selectors because React needs the same hooks to run in the same order on every
  // draw.
  if (!canRemind) return null;
  return (
    <dd className={classes.reminder}>
      {isSet ? (
        t("dailyBonus.reminderActivated")
      ) : (
        <Button
          styleCSS="small"
          onAction={() => dispatch(LocalNotificationSubscriptions.toggleSubscription("userUnblock"))}
        >
          {t("block.reminder")}
        </Button>
      )}
    </dd>
  );
}
