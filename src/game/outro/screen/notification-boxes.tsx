/*
 * Two boxes that ask for notifications, both built from one template. They differ in texts and
 * looks and in the selector behind isDone. Their buttons dispatch the same
 * subscribeAllNotifications, and the answer comes back through the store: once isDone is true, the
 * success text and a badge replace the message and the button.
 */
import type { ReactNode } from "react";
import { t } from "#core/i18n/i18n.ts";
import type { PlainTextKey } from "#core/i18n/text-keys.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { NotificationPermissionThunks } from "#device/notifications/notification-permission-thunks.ts";
import {
  LocalSubscriptionSelectors,
  notificationsActivated,
} from "#device/notifications/notifications-state.ts";
import { SuccessBadge } from "#ui-kit/badges/success-badge.tsx";
import { TouchClick } from "#ui-kit/controls/touch-click.tsx";
import { MessageBox } from "#ui-kit/frames/message-box.tsx";
import { SettingsNote } from "#ui-kit/status/settings-note.tsx";
import classes from "./notification-template-message-box.module.css";

export const NotificationBox = () => (
  <NotificationTemplate
    styleCSS="box-with-coins"
    title="overlays.gameOutro.notificationBox.title"
    message="overlays.gameOutro.notificationBox.description"
    buttonStyle="round-push"
    isDone={useAppSelector(notificationsActivated)}
  />
);

/**
 * Done only with the daily subscription. A player who has just timedBonus still sees the offer,
 * although the button is the same as in the other box.
 */
export const NotificationDailyBox = () => (
  <NotificationTemplate
    styleCSS="box-with-coins-in-corners"
    title="common.dailyBonus"
    message="overlay.gameOutro.dailyBonus.description"
    buttonStyle="round-notify"
    isDone={useAppSelector(LocalSubscriptionSelectors.subscribedDaily)}
  />
);

interface NotificationTemplateProps {
  styleCSS: "box-with-coins" | "box-with-coins-in-corners";
  /**
   * Keys rather than texts, as the template translates them itself.
   */
  title: PlainTextKey;
  message: PlainTextKey;
  buttonStyle: "round-push" | "round-notify";
  /** The player has agreed to what the box offers. */
  isDone: boolean;
}

/**
 * One flag switches both the text and the button, so the success text never stands above a button
 * that still asks. Title and settings note stay in both cases.
 */
function NotificationTemplate({
  styleCSS,
  title,
  message,
  buttonStyle,
  isDone,
}: NotificationTemplateProps): ReactNode {
  const dispatch = useAppDispatch();
  return (
    <MessageBox styles={classes} styleCSS={styleCSS} title={t(title)}>
      <h3>{t(isDone ? "overlays.gameOutro.notificationBox.success" : message)}</h3>
      {isDone ? (
        <SuccessBadge />
      ) : (
        <TouchClick
          styleCSS={buttonStyle}
          onAction={() => dispatch(NotificationPermissionThunks.subscribeAllNotifications())}
        />
      )}
      <SettingsNote styleCSS="short" />
    </MessageBox>
  );
}
