import { t } from "#core/i18n/i18n.ts";
import { Markup } from "#core/i18n/markup.tsx";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { EmailChannelSelectors } from "#device/notifications/email-channel-selectors.ts";
import { EmailSubscriptions } from "#device/notifications/email-subscriptions-thunks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { IconSolid } from "#ui-kit/badges/icon-solid.tsx";
import { ToggleClick } from "#ui-kit/controls/toggle-click.tsx";
import { ConsentThunks } from "../consent-thunks.ts";
import { hasAcceptedLatestMarketing } from "../consents-state.ts";
import { ConsentMarketing } from "./consent-marketing.tsx";
import { OptionGroup } from "./option-group.tsx";
import { SettingsBox } from "./settings-box.tsx";

/** What the player hears of while the app is closed. */
export function Notifications() {
  const dispatch = useAppDispatch();
  const subscribedEmailMarketing = useAppSelector(EmailChannelSelectors.subscribedMarketing);
  const subscribedEmailCommunity = useAppSelector(EmailChannelSelectors.subscribedCommunity);
  const hasAccepted = useAppSelector(hasAcceptedLatestMarketing);
  return (
    <SettingsBox title={t("overlays.preferences.notifications")}>
      <OptionGroup title={t("overlays.preferences.news")} icon="offers">
        <ToggleClick
          id="promotions-email"
          styleCSS="option-email"
          checked={subscribedEmailMarketing}
          onChange={() => dispatch(EmailSubscriptions.toggleSubscription("marketing"))}
        />
      </OptionGroup>
      <OptionGroup title={t("overlays.preferences.social")} icon="team">
        <ToggleClick
          id="news-email"
          styleCSS="option-email"
          checked={subscribedEmailCommunity}
          onChange={() => dispatch(EmailSubscriptions.toggleSubscription("community"))}
        />
      </OptionGroup>
      <p>
        <Markup
          text="overlays.preferences.notificationsNote.browser"
          spans={{ iconEmail: () => <IconSolid styleCSS="email" /> }}
        />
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
