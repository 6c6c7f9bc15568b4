/** Messages as a phone's plugin and the browser's service tell them, and where they lead. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { installFakeBridge } from "../fake-bridge.ts";
import type { PushPlugin } from "../outside-service-plugins.ts";

// The key is read when the push module loads, so it is stubbed first and the modules are reset to
// be loaded anew.
beforeEach(() => {
  vi.resetModules();
  vi.stubEnv("VITE_PUSH_APP_KEY", "key");
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});

/** The app on a phone whose player has got a message. */
async function openPhone() {
  vi.stubEnv("MODE", "native");
  const push = {
    register: vi.fn<PushPlugin["register"]>(),
    setExternalId: vi.fn(),
    setUser: vi.fn(),
    setSubscription: vi.fn(),
    openInbox: vi.fn(),
  };
  // Mode and bridge are set up before the imports below, which pick the phone's implementation.
  installFakeBridge({ push });
  const { createAppStore } = await import("#app/store/store.ts");
  const { selectQueuedInboundTasks } = await import("#chrome/inbound/inbound-state.ts");
  const { wirePush } = await import("./push-wiring.ts");
  const { PushService } = await import("./push-service.ts");
  const { dispatch, getState } = createAppStore([]);
  // The listeners are added before the start, so nothing that the plugin tells from then on is
  // lost.
  wirePush(dispatch);
  await PushService.initializePushService();
  // The plugin gets only the callback's name. `open` below calls the function of that very name on
  // the window, as the plugin would.
  expect(push.register.mock.lastCall?.[0]).toMatchObject({
    appKey: "key",
    messageResponseCallback: "xtremePushResponseCallback",
  });
  return {
    push,
    PushService,
    open: (opened: unknown) => window.xtremePushResponseCallback?.(opened),
    tasks: () => selectQueuedInboundTasks(getState()),
  };
}

/**
 * The shape in which the phone's plugin wraps a message. The campaign id is a number here, though
 * the records hold text.
 */
const message = (data: unknown) => ({ message: { campaignId: 5, type: "push", data } });
const source = { source: "push", origin: "push" };

// Each row gives a message's data and the one task it must queue, or undefined for none. "Q1,Q2"
// becomes a list of two accounts, the number 12 becomes the text "12", and a voucher that comes
// with a screenshot is left aside.
it.each([
  ["a target", { target: "overlay", value: "shop" }, { target: "overlay", value: "shop", params: source }],
  [
    "certain accounts",
    { target: "popup", value: "xp", support_ids: "Q1,Q2" },
    { target: "popup", value: "xp", params: { ...source, supportIds: ["Q1", "Q2"] } },
  ],
  [
    "a screenshot, before a voucher",
    { voucher_code: "GIFT", screenshot_id: 12 },
    { target: "pinwall", value: "12", params: source },
  ],
  ["the inbox", { target: "inbox" }, { target: "inbox", value: undefined, params: source }],
  ["a target without a value", { target: "web" }, undefined],
  ["nothing", undefined, undefined],
])("leads once to what a message speaks of: %s", async (_, data, task) => {
  const phone = await openPhone();
  // The same message is opened twice, yet a single task may be queued.
  phone.open(message(data));
  phone.open(message(data));
  expect(phone.tasks()).toEqual(task ? [task] : []);
});

it("tells the service who plays on which phone, also before the player has an account elsewhere", async () => {
  const { push, PushService } = await openPhone();
  // Without an external id setUser must not be called at all, while the device id goes out as text
  // and the subscription is switched on.
  PushService.setInstallationData(70, undefined);
  expect(push.setExternalId).toHaveBeenCalledWith("70");
  expect(push.setUser).not.toHaveBeenCalled();
  expect(push.setSubscription).toHaveBeenCalledWith(true);
});

it("closes the browser's inbox before it leads on from there, and counts what is left to read", async () => {
  vi.stubEnv("MODE", "production");
  vi.stubEnv("VITE_PUSH_SCRIPT_ADDRESS", "/push.js");
  // This mock isn't hoisted, so it has to come before the import of the push service further down.
  // The loader then does nothing, as the fake service is already on the window.
  vi.doMock("#core/utils/load-script.ts", () => ({ loadScript: async () => {} }));
  const heard: unknown[] = [];
  let click = (_: unknown) => {};
  let badge = 3;
  const pushService = {
    register: async () => {},
    set: () => {},
    openInbox: () => {},
    closeInbox: () => void heard.push("closed"),
    onInboxClick: (listener: typeof click) => {
      click = listener;
    },
    // Reads `badge` anew at each question, so the test can change the count between two updates.
    getBadge: (answer: (badge: unknown) => void) => answer({ badge }),
  };
  vi.stubGlobal("window", { pushService });
  const { PushService } = await import("./push-service.ts");
  PushService.on("INBOX_BADGE_UPDATE", (count) => heard.push(count));
  PushService.on("XTREME_PUSH_RESPONSE_RECEIVED", ({ type, value }) => heard.push(`${type} ${value}`));
  await PushService.initializePushService();
  // One message fewer is unread by the time of the click, so the refresh that the click causes
  // must find 2.
  badge = 2;
  click({ campaign_id: 5, data: { target: "overlay", value: "shop" } });
  // The 3 comes from the start. The click then closes the inbox, refreshes the count to 2 and only
  // after that tells of the message, whose type is "inbox" although the item names none.
  expect(heard).toEqual([3, "closed", 2, "inbox shop"]);
});
