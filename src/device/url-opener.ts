/** Opens addresses outside the app. */
import { t } from "#core/i18n/i18n.ts";
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

interface UrlOpener {
  openExternalURL(url: string): void;
  /**
   * For an address that has yet to be asked for: browsers open a window for a tap, not for an answer. Gives what leads
   * there, or closes the window where nothing came.
   */
  openAhead(): (url?: string) => void;
  /** Rejects when no app of that id is installed, or nobody can tell. */
  isNativeAppAvailable(appId: string): Promise<void>;
}

const native: UrlOpener = {
  openExternalURL: (url) => devicePlugins().device.openInSystemBrowser(url),
  openAhead: () => (url) => {
    if (url) native.openExternalURL(url);
  },
  async isNativeAppAvailable(appId) {
    if (!(await devicePlugins().device.isAppInstalled(appId))) throw new Error(`${appId} is not installed`);
  },
};

const browser: UrlOpener = {
  openExternalURL(url) {
    // Any other address could run a script in the app's own page.
    if (isWebAddress(url)) window.open(url, "_blank", "noopener");
  },
  openAhead() {
    const opened = window.open("", "_blank");
    if (opened) opened.document.title = t("loading.description");
    return (url = "") => {
      if (!opened || !isWebAddress(url)) return opened?.close();
      opened.opener = null;
      opened.location.replace(url);
    };
  },
  isNativeAppAvailable: () => Promise.reject(new Error()),
};

/** Whoever takes an address from a link or a message asks this before opening it. */
export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

export const UrlOpener = selectByPlatform(native, browser, browser);
