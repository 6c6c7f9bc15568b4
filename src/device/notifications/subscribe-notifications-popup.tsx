/*
 * Two selectors tell what is still switched off, on the device and by e-mail, and these two
 * answers steer everything else: the title, the description and which thunks the action button
 * dispatches. Both ways out, the action and the close button, hide the popup by the same type that
 * it was opened with.
 */
import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import type { PopupProps } from "#popups/popup-routes.ts";
import { PopupShellNew } from "#ui-kit/popups/popup-shell-new.tsx";
import { subscribedAllDeviceNotifications } from "./device-subscription-selectors.ts";
import { EmailChannelSelectors } from "./email-channel-selectors.ts";
import { EmailSubscriptions } from "./email-subscriptions-thunks.ts";
import { NotificationPermissionThunks } from "./notification-permission-thunks.ts";
import classes from "./subscribe-notifications-popup.module.css";

type SubscribeNotificationsProps = PopupProps<
  "subscribe-notifications-all" | "subscribe-notifications-push-and-local"
>;

/** Offers to switch on at once all that the player doesn't hear of yet: on this device, and by e-mail if that is asked for. */
export default function SubscribeNotificationsPopup({ popupType }: SubscribeNotificationsProps) {
  const dispatch = useAppDispatch();
  const hasDeviceLeft = !useAppSelector(subscribedAllDeviceNotifications);
  // The popup for push and local never counts e-mail as left, even when e-mail channels are off,
  // so it neither mentions them nor subscribes to them.
  const hasEmailLeft =
    !useAppSelector(EmailChannelSelectors.subscribedAllPossible) &&
    popupType === "subscribe-notifications-all";
  const close = () => dispatch(UiActions.hidePopup(popupType));
  // The popup is hidden before either thunk starts and doesn't wait for their outcome. What is
  // already complete is skipped, so a player with only e-mail left isn't led through the device's
  // subscribing.
  const subscribe = () => {
    close();
    if (hasDeviceLeft) dispatch(NotificationPermissionThunks.subscribeAllNotifications());
    if (hasEmailLeft) dispatch(EmailSubscriptions.subscribeAll());
  };
  return (
    <PopupShellNew
      styles={classes}
      styleCSS="popup-green-rays"
      buttonTextKey="popups.subscribeEmailNotifications.remindMe"
      onAction={subscribe}
      onActionCloseBtn={close}
    >
      <div className={classes["benefits-container"]}>
        <h1>
          {t(
            hasDeviceLeft
              ? "popups.subscribeNotifications.title"
              : "popups.subscribeEmailNotifications.title",
          )}
        </h1>
        <p>{t(describe(hasDeviceLeft, hasEmailLeft))}</p>
      </div>
    </PopupShellNew>
  );
}

/**
 * With the device left and e-mail too, the text speaks of both; with the device alone, of
 * notifications only. Once nothing is left on the device the e-mail text is taken without a look
 * at hasEmailLeft.
 */
function describe(hasDeviceLeft: boolean, hasEmailLeft: boolean) {
  if (!hasDeviceLeft) return "popups.subscribeEmailNotifications.description";
  return hasEmailLeft
    ? "popups.subscribeEmailAndPushNotifications.description"
    : "popups.subscribeNotifications.description";
}
