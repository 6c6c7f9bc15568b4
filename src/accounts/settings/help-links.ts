/** Places outside the app where players find help and company. */
import { I18n } from "#core/i18n/i18n.ts";
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UrlOpener } from "#device/url-opener.ts";
import { FacebookSdk } from "../connect/sign-in/facebook-sdk.ts";

/** A page's id or name, as a link from outside gives it. */
const openFacebookPage = async (pageId: string, url?: string) =>
  UrlOpener.openExternalURL(await FacebookSdk.getFacebookPageLink(pageId, url));

const openFacebookFanPage = (): AppThunk => (_, getState) => {
  const { facebookPageId, facebookUrl } = selectSettings(getState()).application;
  if (facebookPageId) openFacebookPage(facebookPageId, facebookUrl);
  else if (facebookUrl) UrlOpener.openExternalURL(facebookUrl);
};

/** The help centre has pages in the player's language. */
const openFAQ = (): AppThunk => (_, getState) => {
  const url = I18n.getSupportUrl() || selectSettings(getState()).application.helpUrl;
  if (url) UrlOpener.openExternalURL(url);
};

export const HelpLinks = { openFacebookFanPage, openFacebookPage, openFAQ };
