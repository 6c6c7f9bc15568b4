/** Places outside the app where players find help and company. */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { UrlOpener } from "#device/url-opener.ts";

const openFacebookFanPage = (url: string) => UrlOpener.openExternalURL(url);

const openFAQ = (): AppThunk => (_, getState) => {
  const { helpUrl } = selectSettings(getState()).application;
  if (helpUrl) UrlOpener.openExternalURL(helpUrl);
};

export const HelpLinks = { openFacebookFanPage, openFAQ };
