/*
 * Lets the player choose which messages arrive by email and by push, and gives access to the
 * marketing consent. Subscriptions and device capabilities are read from the store; each switch
 * shows a stored value and dispatches a toggle for its own channel and topic. Reminders of the
 * bonuses come first, and only on devices with local notifications. The note below the switches
 * explains the icons, and the consent at the end is changed through popups, separately from the
 * switches.
 */
import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { EmailChannelSelectors } from "#device/notifications/email-channel-selectors.ts";
import { EmailSubscriptions } from "#device/notifications/email-subscriptions-thunks.ts";
import { LocalNotificationSubscriptions } from "#device/notifications/local-subscriptions-thunks.ts";
import {
  LocalSubscriptionSelectors,
  PushSubscriptionSelectors,
} from "#device/notifications/notifications-state.ts";
import { PushSubscriptions } from "#device/notifications/push-subscriptions-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { ToggleClick } from "#ui-kit/toggles/toggle-click.tsx";
import { ConsentThunks } from "../../consents/consent-thunks.ts";
import { hasAcceptedLatestMarketing } from "../../consents/consents-state.ts";
import { ConsentMarketing } from "./consent-marketing.tsx";
import { OptionGroup } from "./option-group.tsx";
import { SettingsBox } from "./settings-box.tsx";

/** What the player hears of while the app is closed. */
export function Notifications() {
  const dispatch = useAppDispatch();
  // The toggles are told the topic but not the new value, so the thunks work that out themselves.
  // The names differ between code and screen: marketing stands under news, community under social.
  const subscribedEmailMarketing = useAppSelector(EmailChannelSelectors.subscribedMarketing);
  const subscribedEmailCommunity = useAppSelector(EmailChannelSelectors.subscribedCommunity);
  // Both push values are read even where push can't be received, because hooks may not depend on a
  // condition. They are simply unused then.
  const subscribedPushMarketing = useAppSelector(PushSubscriptionSelectors.subscribedMarketing);
  const subscribedPushCommunity = useAppSelector(PushSubscriptionSelectors.subscribedCommunity);
  // The two capabilities are independent. With local but no remote notifications, the reminders
  // have push switches while news and social have email only. The note still has to explain the
  // push icon then, which is why it asks for either of the two; with neither, the browser text
  // explains email alone.
  const canRemind = useAppSelector(DeviceCapabilities.localNotifications);
  const canReceive = useAppSelector(DeviceCapabilities.remoteNotifications);
  // Chooses the popup behind the consent button: revoking if the latest consent is accepted,
  // asking for it if not. The touch itself changes no consent.
  const hasAccepted = useAppSelector(hasAcceptedLatestMarketing);
  return (
    <SettingsBox title={t("overlays.preferences.notifications")}>
      {canRemind && <Reminders />}
      <OptionGroup title={t("overlays.preferences.news")} icon="offers">
        <ToggleClick
          id="promotions-email"
          styleCSS="option-email"
          checked={subscribedEmailMarketing}
          onChange={() => dispatch(EmailSubscriptions.toggleSubscription("marketing"))}
        />
        {canReceive && (
          <ToggleClick
            id="promotions-push"
            styleCSS="option-push"
            checked={subscribedPushMarketing}
            onChange={() => dispatch(PushSubscriptions.toggleSubscription("marketing"))}
          />
        )}
      </OptionGroup>
      <OptionGroup title={t("overlays.preferences.social")} icon="team">
        <ToggleClick
          id="news-email"
          styleCSS="option-email"
          checked={subscribedEmailCommunity}
          onChange={() => dispatch(EmailSubscriptions.toggleSubscription("community"))}
        />
        {canReceive && (
          <ToggleClick
            id="news-push"
            styleCSS="option-push"
            checked={subscribedPushCommunity}
            onChange={() => dispatch(PushSubscriptions.toggleSubscription("community"))}
          />
        )}
      </OptionGroup>
      <p>
        {canRemind || canReceive ? (
          <Markup
            text="overlays.preferences.notificationsNote"
            spans={{
              // The keys are the names under which the translated text refers to the icons, so
              // they have to change together with the translations.
              iconEmail: () => <IconSolid styleCSS="email" />,
              iconPush: () => <IconSolid styleCSS="push" />,
            }}
          />
        ) : (
          <Markup
            text="overlays.preferences.notificationsNote.browser"
            spans={{ iconEmail: () => <IconSolid styleCSS="email" /> }}
          />
        )}
      </p>
      <hr />
      <ConsentMarketing
        title={t("overlays.preferences.marketing.title")}
        hasAcceptedLatestMarketingConsent={hasAccepted}
        onAction={() =>
          dispatch(
            hasAccepted
              ? UiActions.showPopup("consent-marketing-revoke")
              : ConsentThunks.showMarketingPopup("preferences"),
          )
        }
      />
    </SettingsBox>
  );
}

/** The device plans them by itself. */
function Reminders() {
  // A component of its own, so that its selectors run only where the device has local
  // notifications; the parent doesn't mount it elsewhere.
  const dispatch = useAppDispatch();
  // These switches use the push look but belong to the local subscriptions, so toggling them
  // leaves the push subscriptions for news and social alone.
  const subscribedDaily = useAppSelector(LocalSubscriptionSelectors.subscribedDaily);
  const subscribedTimed = useAppSelector(LocalSubscriptionSelectors.subscribedTimed);
  return (
    <>
      <OptionGroup title={t("common.dailyBonus")} icon="calendar">
        <ToggleClick
          id="daily-bonus-push"
          styleCSS="option-push"
          checked={subscribedDaily}
          onChange={() => dispatch(LocalNotificationSubscriptions.toggleSubscription("dailyBonus"))}
        />
      </OptionGroup>
      <OptionGroup title={t("common.timedBonus")} icon="time">
        <ToggleClick
          id="timed-bonus-push"
          styleCSS="option-push"
          checked={subscribedTimed}
          onChange={() => dispatch(LocalNotificationSubscriptions.toggleSubscription("timedBonus"))}
        />
      </OptionGroup>
    </>
  );
}
