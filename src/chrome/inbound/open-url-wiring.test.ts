/*
 * Runs wireOpenUrl against a new store and a bare window, then reads the queued tasks and the
 * tracking parameters back from the state.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { catchOpenUrl } from "#core/start/pending-url.ts";
import { wireOpenUrl } from "./open-url-wiring.ts";

let store: ReturnType<typeof createAppStore>;
const queuedTasks = () =>
  [...store.getState().get("inbound").get("tasks").keys()].map((task) => [
    task.get("target"),
    task.get("value"),
  ]);

beforeEach(() => {
  // Replaces the window of the test before, and with it the handler that was set on it.
  vi.stubGlobal("window", {});
  store = createAppStore([]);
});

// A target without a value queues nothing, not even for the inbox, and two of the three utm fields
// save nothing.
it.each([
  [
    "quillora://open?target=web&value=a%26b&lc=GIFT",
    [
      ["web", "a&b"],
      ["link_bonus", "GIFT"],
    ],
    {},
  ],
  ["quillora://open?target=inbox", [], {}],
  ["quillora://open?utm_source=a&utm_medium=b", [], {}],
  [
    "quillora://open?utm_source=a&utm_medium=b&utm_campaign=c&x=d",
    [],
    { utm_source: "a", utm_medium: "b", utm_campaign: "c" },
  ],
])("reads %s", (url, tasks, trackingParameters) => {
  wireOpenUrl(store.dispatch);
  window.handleOpenUrl?.(url);
  expect(queuedTasks()).toEqual(tasks);
  expect(store.getState().get("openUrl").get("trackingParameters")).toEqual(trackingParameters);
});

it("handles the newest of the links that came before the app was ready, once", () => {
  catchOpenUrl();
  window.handleOpenUrl?.("quillora://open?lc=OLD");
  window.handleOpenUrl?.("quillora://open?lc=NEW");
  wireOpenUrl(store.dispatch);
  expect(queuedTasks()).toEqual([["link_bonus", "NEW"]]);

  // The first wiring has taken the pending link, so another one finds nothing to handle.
  store = createAppStore([]);
  wireOpenUrl(store.dispatch);
  expect(queuedTasks()).toEqual([]);
});
