/*
 * Vibrates through the device's plugin, does nothing in browsers, and in development only logs for
 * how long it would have vibrated.
 */
import { devicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

type Vibrate = (milliseconds: number) => void;

const native: Vibrate = (milliseconds) => devicePlugins().vibration.vibrate(milliseconds);
const browser: Vibrate = () => {};
const development: Vibrate = (milliseconds) => console.log(`[Vibration] vibrate for ${milliseconds}ms`);

export const vibrate = selectByPlatform(native, browser, development);
