/*
 * Shows the privacy links that apply to this player and device: the policy, the Google consents
 * and the advertising id. Three independent conditions are worked out first, and each of them
 * brings in one button. The policy leaves the app through `UrlOpener`, while the other two
 * dispatch into the store.
 */
import { t } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { Measuring } from "#device/tracking/measuring-thunks.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { LinkButton } from "./link-button.tsx";
import { SettingsBox } from "./settings-box.tsx";

export function PrivacyBox() {
  const dispatch = useAppDispatch();
  const { privacyPolicyUrl } = useAppSelector(selectSettings).application;
  // Read through the store, so a change there renders the box again. `consentTracking` below is a
  // plain call without state, and its result is only looked at when something else causes a
  // render.
  const hasRestrictedTracking = useAppSelector(DeviceCapabilities.restrictedTracking);
  const hasConsents = DeviceCapabilities.consentTracking();
  // Without this a title would stand over an empty box. It comes after the hooks, which have to
  // run in the same order on each render.
  if (!privacyPolicyUrl && !hasRestrictedTracking && !hasConsents) return null;
  return (
    <SettingsBox title={t("overlays.preferences.privacy")}>
      {privacyPolicyUrl && (
        <LinkButton
          title={t("overlays.preferences.privacy.policy.title")}
          description={t("overlays.preferences.privacy.policy.description")}
          styleCSS="round-info"
          onAction={() => UrlOpener.openExternalURL(privacyPolicyUrl)}
        />
      )}
      {hasConsents && (
        <LinkButton
          title={t("overlays.preferences.privacy.google.title")}
          styleCSS="round-google"
          onAction={() => dispatch(Measuring.changeGoogleConsents())}
        />
      )}
      {hasRestrictedTracking && (
        <LinkButton
          title={t("overlays.preferences.privacy.idfa.title")}
          description={t("overlays.preferences.privacy.idfa.description")}
          styleCSS="round-idfa"
          onAction={() => dispatch(UiActions.showPopup("advertising-id-activation"))}
        />
      )}
    </SettingsBox>
  );
}
