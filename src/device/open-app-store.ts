/*
 * Opens the app's store page or the help for it outside the app. An address given at build time
 * wins over the one from the settings, also when the former is an empty string; with neither,
 * nothing opens. Only the native build opens the store page, the others restart the app.
 */
import { selectSettings } from "#core/settings/settings-state.ts";
import type { AppThunk } from "#core/store/root-state.ts";
import { appRestart } from "#device/app-restart-thunks.ts";
import { selectByPlatform } from "#device/platform/platform-switch.ts";
import { UrlOpener } from "#device/url-opener.ts";

const openStorePage = (): AppThunk => (_, getState) => {
  const { websiteUrl } = selectSettings(getState()).application;
  const address = import.meta.env.VITE_APP_STORE_ADDRESS || websiteUrl;
  if (address) UrlOpener.openExternalURL(address);
};

/** Leads to the newest app. In a browser it comes with the page. */
export const openAppStore = selectByPlatform(openStorePage, appRestart, appRestart);

export const openAppStoreHelp = (): AppThunk => (_, getState) => {
  const { helpUrl } = selectSettings(getState()).application;
  const address = import.meta.env.VITE_APP_STORE_HELP_ADDRESS || helpUrl;
  if (address) UrlOpener.openExternalURL(address);
};
