/** Opens addresses outside the app. */
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

interface UrlOpener {
  openExternalURL(url: string): void;
  /** Rejects when no app of that id is installed, or nobody can tell. */
  isNativeAppAvailable(appId: string): Promise<void>;
}

const native: UrlOpener = {
  openExternalURL: (url) => devicePlugins().device.openInSystemBrowser(url),
  async isNativeAppAvailable(appId) {
    if (!(await devicePlugins().device.isAppInstalled(appId))) throw new Error(`${appId} is not installed`);
  },
};

const browser: UrlOpener = {
  openExternalURL(url) {
    // Any other address could run a script in the app's own page.
    if (isWebAddress(url)) window.open(url, "_blank", "noopener");
  },
  isNativeAppAvailable: () => Promise.reject(new Error()),
};

/** Whoever takes an address from a link or a message asks this before opening it. */
export const isWebAddress = (url: string) => /^https?:\/\//i.test(url);

export const UrlOpener = selectByPlatform(native, browser, browser);
