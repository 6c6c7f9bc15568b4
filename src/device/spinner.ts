/** The device's own busy indicator, above everything that the page draws. */
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

interface Spinner {
  show(): void;
  hide(): void;
}

/**
 * Shows aren't counted: two in a row ask the device once, and a single hide takes the indicator
 * away.
 */
let isShown = false;

const native: Spinner = {
  show() {
    if (isShown) return;
    isShown = true;
    devicePlugins().spinner.show({
      backgroundColor: "#000",
      label: "",
      opacity: 0,
      position: "low",
      color: "#fff",
    });
  },
  hide() {
    // A hide without a show before it doesn't reach the plugin.
    if (!isShown) return;
    isShown = false;
    devicePlugins().spinner.hide();
  },
};

const browser: Spinner = { show() {}, hide() {} };

const development: Spinner = {
  show: () => console.log("[Spinner] show"),
  hide: () => console.log("[Spinner] hide"),
};

export const Spinner = selectByPlatform(native, browser, development);
