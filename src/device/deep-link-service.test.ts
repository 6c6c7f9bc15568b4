/*
 * Feeds the service links from a fake phone plugin and checks what its listener hears.
 */
import { expect, it, vi } from "vitest";
import { installFakeBridge } from "./fake-bridge.ts";

// The service chooses how to read links while it loads, so the mode must be set before its import.
vi.stubEnv("MODE", "native");
const takeLink = vi.fn<() => Promise<unknown>>();
installFakeBridge({ deepLinks: { takeLink } });
const { DeepLinkService } = await import("./deep-link-service.ts");
const heard = vi.fn();
DeepLinkService.on("DEEP_LINK", heard);

// The number 2 arrives as "2"; an object becomes undefined, which `toEqual` treats like a missing
// field.
it.each([
  [
    { target: "highroller_bundle", value: 2 },
    { target: "highroller_bundle", value: "2" },
  ],
  [{ target: "video", value: { id: 1 } }, { target: "video" }],
  [null, undefined],
  ["quillora://open", undefined],
])("takes from a phone's link %j the texts", async (link, data) => {
  takeLink.mockResolvedValue(link);
  await DeepLinkService.initializeDeepLinks();
  expect(heard.mock.lastCall).toEqual([data]);
});
