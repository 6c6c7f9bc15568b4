/** What the player switches on and off, on a phone. */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { wait } from "#core/time/wait.ts";
import { installFakeBridge } from "../fake-bridge.ts";

/**
 * One set of mocks serves all tests. Their answers are set before each test and wiped after it, so
 * a test can override one without touching the next.
 */
const notifications = {
  schedule: vi.fn(),
  cancel: vi.fn(),
  cancelAll: vi.fn(),
  requestPermission: vi.fn(),
  hasPermission: vi.fn(),
  getScheduled: vi.fn(),
  on: vi.fn(),
};

/** The modules choose their platform when they are loaded. */
async function startPhone(plugins: Parameters<typeof installFakeBridge>[0]) {
  // The bridge has to stand before the first import below. As the modules are reset before each
  // test, these imports also give every phone modules with fresh state of their own.
  installFakeBridge(plugins);
  const { createAppStore } = await import("#app/store/store.ts");
  const { persistenceMiddleware } = await import("#app/lists/stored-values.ts");
  const { LocalNotifications } = await import("./local-notifications.ts");
  const { wireNotifications } = await import("./notifications-wiring.ts");
  const { currentUserReceive } = await import("#profile/current-user-actions.ts");
  const { userDeviceSecretReceive } = await import("#core/system/system-actions.ts");
  const { ApiClient } = await import("#core/api/api-client.ts");
  const state = await import("./notifications-state.ts");
  const { overlayTypesAsList, popupTypesAsList } = await import("#overlays/ui-selectors.ts");
  const { PushSubscriptions } = await import("./push-subscriptions-thunks.ts");
  const { LocalNotificationSubscriptions } = await import("./local-subscriptions-thunks.ts");
  const { NotificationPermissionThunks } = await import("./notification-permission-thunks.ts");
  const { BootupSlice } = await import("#core/start/bootup-state.ts");
  const { SystemThunks } = await import("#app/system/system-thunks.ts");
  const { LoginData } = await import("#app/start/login-data-thunks.ts");

  const store = createAppStore([persistenceMiddleware]);
  // A tap can arrive while the phone is still starting, as in the last test, and must still find
  // its way to the store.
  LocalNotifications.catchTaps();
  wireNotifications(store.dispatch);
  // This secret is the first argument that the expectations on `send` look for.
  store.dispatch(userDeviceSecretReceive({ userDeviceSecret: "secret" }));
  store.dispatch(BootupSlice.actions.complete());

  /** What the server knows. It tells that with every login, also when the player comes back after a while. */
  let notificationChannels: string[] = [];
  // Replaces all that the server knows; without arguments that is no channel. Nothing is awaited
  // inside, so the store has the answer as soon as the call returns, and tests needn't await it.
  const login = async (...channels: string[]) => {
    notificationChannels = channels;
    const user = { id: 1, supportId: "A" } as never;
    store.dispatch(currentUserReceive({ user, userDevice: { notificationChannels } }));
  };
  // The answer is picked before the wait of 500 ms. What the server learns in the meantime is
  // missing from it, so the app gets to hear an outdated state, as over a slow line.
  vi.spyOn(LoginData, "fetchDataOnAppResume").mockReturnValue(async () => {
    const answer = notificationChannels;
    await wait(500);
    await login(...answer);
  });
  return {
    ...store,
    send: vi.spyOn(ApiClient, "setPushNotifications").mockImplementation(async (_, channels) => {
      // The server remembers what it was sent and repeats it at the next login. A rejected call
      // never gets here, so the server then keeps its old channels.
      notificationChannels = [...channels];
      return { userDevice: { notificationChannels } };
    }),
    login,
    /** Meanwhile the phone lets no timer run. */
    async leaveForLong() {
      // Setting the system time moves the clock by a minute without firing a timer. Advancing by 0
      // ms before that lets the work finish that the pause has started.
      store.dispatch(SystemThunks.appPause());
      await vi.advanceTimersByTimeAsync(0);
      vi.setSystemTime(Date.now() + 60_000);
      store.dispatch(SystemThunks.appResume());
    },
    // Local channels come before push channels, whatever the order in which they were switched on.
    subscriptions: () => [
      ...state.selectLocalSubscriptions(store.getState()),
      ...state.selectPushSubscriptions(store.getState()),
    ],
    overlays: () => overlayTypesAsList(store.getState()).toArray(),
    popups: () => popupTypesAsList(store.getState()).toArray(),
    togglePush: (channel: "marketing" | "community") =>
      store.dispatch(PushSubscriptions.toggleSubscription(channel)),
    toggleLocal: (channel: "dailyBonus" | "timedBonus") =>
      store.dispatch(LocalNotificationSubscriptions.toggleSubscription(channel)),
    subscribeAll: () => store.dispatch(NotificationPermissionThunks.subscribeAllNotifications()),
  };
}

// The mode must be set before a test imports anything, as the choice of platform is made once per
// loaded module.
beforeEach(() => {
  vi.resetModules();
  vi.stubEnv("MODE", "native");
  vi.useFakeTimers();
  // By default the permission isn't there yet, but the player grants it when asked. Both answers
  // come synchronously.
  notifications.hasPermission.mockImplementation((answer) => answer(false));
  notifications.requestPermission.mockImplementation((answer) => answer(true));
});
// Resetting the mocks also removes their implementations, so a refusal or a failure set up in one
// test doesn't reach the next.
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  vi.resetAllMocks();
});

it("plans under one id for each channel, and takes back what is switched off", async () => {
  const phone = await startPhone({ localNotifications: notifications });
  await phone.toggleLocal("dailyBonus");
  await phone.toggleLocal("timedBonus");
  expect(notifications.schedule.mock.calls.map(([[{ id }]]) => id)).toEqual([1, 1]);
  // Only what switching off cancels shall count, not any cancelling that went along with switching
  // on.
  notifications.cancel.mockClear();
  await phone.toggleLocal("dailyBonus");
  expect(notifications.cancel).toHaveBeenCalledWith([1]);
  expect(phone.subscriptions()).toEqual(["timedBonus"]);
  // There were three toggles but two questions: switching off doesn't ask for the permission.
  expect(notifications.requestPermission).toHaveBeenCalledTimes(2);
});

it("tells the server once of a burst, and goes back to what was before it when that fails", async () => {
  const phone = await startPhone({ localNotifications: notifications });
  // The server starts with community. Adding marketing and removing community within one burst
  // leaves marketing, which is sent in a single call once the player has been quiet for a while.
  phone.login("community");
  await phone.togglePush("marketing");
  await phone.togglePush("community");
  await vi.advanceTimersByTimeAsync(4000);
  expect(phone.send.mock.calls).toEqual([["secret", ["marketing"]]]);

  // Off and on again ends where the server already is, so no second call may follow.
  await phone.togglePush("marketing");
  await phone.togglePush("marketing");
  await vi.advanceTimersByTimeAsync(4000);
  expect(phone.send).toHaveBeenCalledTimes(1);

  // The burst would have ended with community alone. As the call fails, both changes are undone
  // together and marketing, the last state the server accepted, is back.
  phone.send.mockRejectedValue(new Error("no line"));
  await phone.togglePush("community");
  await phone.togglePush("marketing");
  await vi.advanceTimersByTimeAsync(4000);
  expect(phone.subscriptions()).toEqual(["marketing"]);
  expect(phone.popups()).toEqual(["unexpected-error"]);
});

it("keeps what the player has switched before leaving, and with an answer that took long", async () => {
  const phone = await startPhone({ localNotifications: notifications });
  phone.login("community");
  // The player leaves right after switching, before the usual delay has run. The login on return
  // must not switch community on again.
  await phone.togglePush("community");
  await phone.leaveForLong();
  await vi.advanceTimersByTimeAsync(4000);
  expect(phone.subscriptions()).toEqual([]);

  // The phone's question lies over the app, which is left for it.
  notifications.requestPermission.mockImplementation((answer) => {
    // The answer comes only after a pause and a resume. The login of that resume still tells of no
    // channels, as the server last heard an empty list, and marketing has to survive it.
    phone.leaveForLong().then(() => answer(true));
  });
  phone.togglePush("marketing");
  await vi.advanceTimersByTimeAsync(4000);
  expect(phone.subscriptions()).toEqual(["marketing"]);
  expect(phone.send.mock.calls).toEqual([
    ["secret", []],
    ["secret", ["marketing"]],
  ]);
});

// A phone without the plugin must end like one whose player refuses: no subscription left, the
// server told so, and one popup that gives the reason.
it.each([
  ["a refusal", { localNotifications: notifications }],
  ["a phone without the plugin", {}],
])("ends everything after %s, and says why", async (_, plugins) => {
  const phone = await startPhone(plugins);
  phone.login("community");
  // Takes the place of the consent set up before each test. In the row without the plugin this
  // mock isn't on the bridge.
  notifications.requestPermission.mockImplementation((answer) => answer(false));
  await phone.subscribeAll();
  // The server may hear of it later than subscribeAll settles, so the test waits for the call
  // itself.
  await vi.waitUntil(() => phone.send.mock.calls.length);
  expect(phone.send.mock.calls).toEqual([["secret", []]]);
  expect(phone.subscriptions()).toEqual([]);
  expect(phone.popups()).toEqual(["notification-permission-denied"]);
});

it("says nothing when the permission is gone, and tells a server the next time that hasn't heard", async () => {
  const phone = await startPhone({ localNotifications: notifications });
  phone.login("community");
  // Only the first call fails. The permission is missing from the start, as hasPermission answers
  // false, so each return to the app has a reason to tell the server.
  phone.send.mockRejectedValueOnce(new Error("no line"));
  for (const times of [1, 2]) {
    await phone.leaveForLong();
    // The second round expects a second call, because the first didn't reach the server. Neither
    // the lost permission nor the failed call may open a popup.
    await vi.waitUntil(() => phone.send.mock.calls.length === times);
    await vi.advanceTimersByTimeAsync(4000);
    expect(phone.popups()).toEqual([]);
  }
});

it("can be asked again when the phone has never answered", async () => {
  const phone = await startPhone({ localNotifications: notifications });
  // The first question gets no answer, so its toggle never settles and must not be awaited. The
  // second toggle asks anew and gets the usual consent; it has to switch on, not off.
  notifications.requestPermission.mockImplementationOnce(() => {});
  phone.toggleLocal("timedBonus");
  await phone.toggleLocal("timedBonus");
  expect(phone.subscriptions()).toEqual(["timedBonus"]);
});

it("opens what the reminder speaks of, also when that has started the app", async () => {
  let tap = (_: object) => {};
  // Registering the listener delivers a tap at once, like a phone whose app was started by that
  // tap. The listener is kept for the later ones.
  notifications.on.mockImplementation((_, listener) => {
    tap = listener;
    tap({ data: { channel: "timedBonus" } });
  });
  const phone = await startPhone({ localNotifications: notifications });
  expect(phone.overlays()).toEqual(["timed-bonus"]);
  tap({ data: { channel: "vipBonus" } });
  // Data that isn't an object must be ignored without an error and without another overlay.
  tap({ data: "from another app" });
  expect(phone.overlays()).toEqual(["vip-lounge", "timed-bonus"]);
});
