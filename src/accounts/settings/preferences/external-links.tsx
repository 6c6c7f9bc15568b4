/*
 * Builds the box of links and actions around the app: fan page, rating, website, help, voucher
 * codes, legal texts and the deletion of local games. Device capabilities and addresses from the
 * settings decide whether four of the rows appear; help, vouchers and legal are there for
 * everyone. Each row is a LinkButton, and its touch dispatches a thunk, except for the website,
 * which is opened directly.
 */
import { t } from "#core/i18n/i18n.ts";
import { selectFacebookUrl, selectSettings } from "#core/settings/settings-state.ts";
import { useAppDispatch, useAppSelector } from "#core/store/hooks.ts";
import { DeviceCapabilities } from "#device/device-capabilities-selectors.ts";
import { DeleteGamesThunks } from "#device/local-games/delete-games-thunks.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { RateMeThunks } from "#game/outro/rate-me-thunks.ts";
import { VoucherCodes } from "#shop/vouchers/voucher-codes-thunks.ts";
import { ConsentThunks } from "../../consents/consent-thunks.ts";
import { selectConsentTextUrls } from "../../consents/consents-state.ts";
import { HelpLinks } from "../help-links.ts";
import { LinkButton } from "./link-button.tsx";
import { SettingsBox } from "./settings-box.tsx";

/** The app and what there is around it. A place that the server doesn't name has no row. */
export function ExternalLinks() {
  const dispatch = useAppDispatch();
  // Rating and deleting local games depend on the device, not on an address. Both are plain
  // conditions on the row, so nothing is shown greyed out.
  const isRateable = useAppSelector(DeviceCapabilities.isRateable);
  const hasLocalGames = useAppSelector(DeviceCapabilities.localGames);
  // Used only to decide whether the row is there. The thunk that opens the page is called without
  // it.
  const facebookUrl = useAppSelector(selectFacebookUrl);
  // Unlike the fan page address, this one is also handed to the opener. The check before the row
  // makes sure that it isn't empty by then.
  const { websiteUrl } = useAppSelector(selectSettings).application;
  // The consent may have no text addresses, hence the optional chaining. The legal row is shown
  // either way and passes on what it finds here, undefined included.
  const termsUrl = useAppSelector(selectConsentTextUrls("terms_and_conditions"))?.accept;
  return (
    <SettingsBox title={t("overlays.preferences.theApp")}>
      {facebookUrl && (
        <LinkButton
          title={t("overlays.preferences.facebookFanpage.title")}
          description={t("overlays.preferences.facebookFanpage.description")}
          styleCSS="round-fb-page"
          onAction={() => dispatch(HelpLinks.openFacebookFanPage())}
        />
      )}
      {isRateable && (
        <LinkButton
          title={t("overlays.preferences.rate.title")}
          description={t("overlays.preferences.rate.description")}
          styleCSS="round-rate"
          onAction={() => dispatch(RateMeThunks.rate("PREFERENCES"))}
        />
      )}
      {websiteUrl && (
        <LinkButton
          title={t("overlays.preferences.websiteContact.title")}
          description={t("overlays.preferences.websiteContact.description")}
          styleCSS="round-web"
          onAction={() => UrlOpener.openExternalURL(websiteUrl)}
        />
      )}
      <LinkButton
        title={t("overlays.preferences.help.title")}
        description={t("overlays.preferences.help.description")}
        styleCSS="round-help"
        onAction={() => dispatch(HelpLinks.openFAQ())}
      />
      <LinkButton
        title={t("games.index.footer.bonus")}
        description={t("overlays.preferences.bonus.description")}
        styleCSS="round-bonus"
        onAction={() => dispatch(VoucherCodes.redeemManually())}
      />
      <LinkButton
        title={t("overlays.preferences.legal.title")}
        description={t("overlays.preferences.legal.description")}
        styleCSS="round-legal"
        onAction={() => dispatch(ConsentThunks.showText(termsUrl))}
      />
      {hasLocalGames && (
        <LinkButton
          title={t("overlays.preferences.deleteSlots.title")}
          description={t("overlays.preferences.deleteSlots.description")}
          styleCSS="round-delete-games"
          onAction={() => dispatch(DeleteGamesThunks.showDeleteGamesOverlay())}
        />
      )}
    </SettingsBox>
  );
}
