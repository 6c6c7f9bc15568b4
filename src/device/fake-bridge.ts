/** Puts a device bridge with the given plugins on the page, for tests of what the native build does. */
import { vi } from "vitest";
import type { DevicePlugins } from "./bridge.ts";

export function installFakeBridge(plugins: Partial<DevicePlugins>) {
  vi.stubGlobal("window", {
    deviceBridge: { ready: Promise.resolve(), on: vi.fn(), plugins },
  });
}
