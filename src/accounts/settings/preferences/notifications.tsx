import { t } from "#core/i18n/i18n.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { ConsentThunks } from "../consent-thunks.ts";
import { hasAcceptedLatestMarketing } from "../consents-state.ts";
import { ConsentMarketing } from "./consent-marketing.tsx";
import { SettingsBox } from "./settings-box.tsx";

/** What the player hears of while the app is closed. */
export function Notifications() {
  const dispatch = useAppDispatch();
  const hasAccepted = useAppSelector(hasAcceptedLatestMarketing);
  return (
    <SettingsBox title={t("overlays.preferences.notifications")}>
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
