/** Places outside the app where players find help and company. */
import { I18n } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UrlOpener } from "#device/url-opener.ts";

declare global {
  interface ImportMetaEnv {
    readonly VITE_FACEBOOK_ADDRESS?: string;
  }
}

const FACEBOOK_ADDRESS = import.meta.env.VITE_FACEBOOK_ADDRESS ?? "https://www.facebook.com";

const openFacebookFanPage = (url: string) => UrlOpener.openExternalURL(url);

/** A page's id or name, as a link from outside gives it. */
const openFacebookPage = (page: string) =>
  UrlOpener.openExternalURL(`${FACEBOOK_ADDRESS}/${encodeURIComponent(page)}`);

/** The help centre has pages in the player's language. */
const openFAQ = (): AppThunk => (_, getState) => {
  const url = I18n.getSupportUrl() ?? selectSettings(getState()).application.helpUrl;
  if (url) UrlOpener.openExternalURL(url);
};

export const HelpLinks = { openFacebookFanPage, openFacebookPage, openFAQ };
