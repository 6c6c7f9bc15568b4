/** A shell that lacks a plugin must not keep the app from starting: something silent takes the plugin's place. */
import type { DevicePlugins } from "./bridge.ts";
import { selectByPlatform } from "./platform/platform-switch.ts";

const nothing = () => {};

const substitutes: Required<Pick<DevicePlugins, "audio" | "localNotifications" | "badge">> = {
  audio: {
    play: nothing,
    stop: nothing,
    setVolume: nothing,
    pause: nothing,
    resume: nothing,
    mute: nothing,
    unmute: nothing,
    onfree: nothing,
  },
  localNotifications: {
    // The callback runs at once, so a caller that waits for the end of its request goes on as if
    // it had been done.
    schedule: (_, onDone) => onDone?.(),
    cancel: (_, onDone) => onDone?.(),
    cancelAll: (onDone) => onDone?.(),
    // Without the plugin the permission counts as refused. An answer has to come all the same, or
    // whoever asked would wait forever.
    requestPermission: (onAnswer) => onAnswer(false),
    hasPermission: (onAnswer) => onAnswer(false),
    getScheduled: (onAnswer) => onAnswer([]),
    on: nothing,
  },
  badge: {
    set: (_, onDone) => onDone?.(0),
    get: (onDone) => onDone?.(0),
  },
};

function fillGaps(report: (error: Error) => void) {
  const plugins = window.deviceBridge?.plugins;
  // Without a bridge there is no object to fill, and nothing is reported.
  if (!plugins) return;
  for (const name of Object.keys(substitutes) as (keyof typeof substitutes)[]) {
    // A plugin that the shell does have stays untouched. The substitute is written into the
    // bridge's own object, so a second run finds it here and doesn't report the gap again.
    if (plugins[name]) continue;
    report(new Error(`[Safeguard] ${name} not defined`));
    Object.assign(plugins, { [name]: substitutes[name] });
  }
}

/** Tells of each missing plugin once. */
export const replaceMissingPlugins = selectByPlatform(fillGaps, nothing, nothing);
