/** Places outside the app where players find help and company. */
import { UrlOpener } from "#device/url-opener.ts";

const openFacebookFanPage = (url: string) => UrlOpener.openExternalURL(url);

export const HelpLinks = { openFacebookFanPage };
