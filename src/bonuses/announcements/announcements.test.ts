/*
 * Plays the news through a real store, with the network calls for news replaced and the clock
 * faked, and checks which popups are open or what stands on the carousel. A test fills `lists`,
 * which the replaced request reads when it is asked, then calls `fetch` and moves the clock or
 * closes announcements. The thunks put what they get into the store, and `open` reads the result
 * back. Lists must therefore be set before the fetch that should see them. The store and the lists
 * are new for each test, and the clock and spies are put back after it.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { createAppStore } from "#app/store/store.ts";
import { ApiClient } from "#core/api/api-client.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { wireBonuses } from "../bonuses-wiring.ts";
import type { AnnouncementType, ApiAnnouncement } from "../promotion-records.ts";
import { AnnouncementSelectors } from "./announcement-selectors.ts";
import { selectAnnouncement } from "./announcements-state.ts";
import { Announcements } from "./announcements-thunks.ts";

let store: ReturnType<typeof createAppStore>;
let lists: Record<AnnouncementType, ApiAnnouncement[]>;
let setRead: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  // Fakes `Date` as well as the timers, so the end times from `inSeconds` and the countdowns move
  // together.
  vi.useFakeTimers();
  store = createAppStore([]);
  wireBonuses(store.dispatch);
  store.dispatch(BootupSlice.actions.complete());
  lists = { popup: [], skyscraper: [] };
  vi.spyOn(ApiClient, "fetchAnnouncements").mockImplementation(async (_, type) => ({
    announcements: lists[type],
  }));
  vi.spyOn(ApiClient, "fetchAnnouncementClicks").mockResolvedValue({ announcementClickedIds: [] });
  setRead = vi.spyOn(ApiClient, "setAnnouncementRead").mockResolvedValue();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/**
 * Without `endingAt` an announcement never ends, and of two announcements the one with the lower
 * `priority` number is offered first.
 */
const news = (id: number, changes?: Partial<ApiAnnouncement>): ApiAnnouncement => ({
  id,
  priority: 1,
  ...changes,
});
/**
 * Counts from the faked present at the moment of the call: `inSeconds(40)` called 50 seconds into
 * a test means its second 90.
 */
const inSeconds = (seconds: number) => new Date(Date.now() + 1000 * seconds).toISOString();
const fetch = () => store.dispatch(Announcements.fetchAndFilterClicked());

/** What is open, newest first, with the id of the announcement. */
const open = () => {
  const ui = selectUi(store.getState());
  return [...ui.get("popups"), ...ui.get("overlays")].map(({ type, data }) =>
    "announcementId" in data ? `${type} ${data.announcementId}` : type,
  );
};

// Number 1 has the later priority, 2 is among the clicked ones, and 3 comes before its equal 4,
// which leaves 3.
it("offers the first one that the player hasn't dealt with, once it is known which those are", async () => {
  let answer = (_: { announcementClickedIds: number[] }) => {};
  vi.spyOn(ApiClient, "fetchAnnouncementClicks").mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  lists.popup = [news(1, { priority: 2 }), news(2), news(3), news(4)];
  const fetching = fetch();
  // Lets the lists arrive while the clicks are still awaited; without this step the empty result
  // would prove nothing.
  await vi.advanceTimersByTimeAsync(0);
  expect(open()).toEqual([]);
  answer({ announcementClickedIds: [2] });
  await fetching;
  expect(open()).toEqual(["announcement 3"]);
});

it("offers the next one when one is closed, and tells the server", async () => {
  lists.popup = [news(1), news(2, { story: { id: 5, overlays: [{ id: 6 }] } }), news(3)];
  await fetch();
  expect(open()).toEqual(["announcement 1"]);
  // Nothing to await here: `setAsRead` runs `update` before it returns, so the next popup is open
  // already.
  store.dispatch(Announcements.setAsRead(1, "popup"));
  expect(open()).toEqual(["announcement-story 2"]);
  store.dispatch(Announcements.setAsRead(2, "popup"));
  expect(open()).toEqual(["announcement 3"]);
  expect(setRead.mock.calls).toEqual([[1], [2]]);
});

it("keeps news that has come while an older list was on its way", async () => {
  const answers: (() => void)[] = [];
  vi.spyOn(ApiClient, "fetchAnnouncements").mockImplementation((_, type) => {
    // The list is fixed at the time of asking, so both answers to `older` are empty although
    // `lists.popup` is filled before they arrive.
    const announcements = [...lists[type]];
    return new Promise((resolve) => answers.push(() => resolve({ announcements })));
  });
  const older = fetch();
  lists.popup = [news(1)];
  const newer = fetch();
  // Reversed, the newer answers come first. If the older empty list were then taken, the reducer
  // would set the seconds of announcement 1 to 0 and its popup would go.
  for (const answer of answers.reverse()) {
    answer();
    await vi.advanceTimersByTimeAsync(0);
  }
  await Promise.all([older, newer]);
  expect(open()).toEqual(["announcement 1"]);
});

// The second answer still says that nothing was clicked. `fetchClicked` adds the ids that were
// clicked since it asked, here 1; otherwise `update` would offer 1 again.
it("doesn't offer again what was closed while the server's list was on its way", async () => {
  lists.popup = [news(1)];
  await fetch();
  const fetching = fetch();
  store.dispatch(Announcements.setAsRead(1, "popup"));
  await fetching;
  expect(open()).toEqual([]);
});

it("takes away what ends before the player has read it", async () => {
  const story = { id: 5, overlays: [{ id: 6 }] };
  lists.popup = [
    news(1, { endingAt: inSeconds(60) }),
    news(2, { endingAt: inSeconds(90), priority: 2, story }),
    news(3, { priority: 3 }),
  ];
  await fetch();
  expect(open()).toEqual(["announcement 1"]);
  // At second 60 the first is over and `update` counts down anew for the second, whose end is the
  // 30 seconds further on that follow below.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(open()).toEqual(["announcement-story 2"]);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(open()).toEqual(["announcement 3"]);
});

it("takes what is over off the carousel, each at its time, and lets stay what never ends", async () => {
  const shown = () =>
    AnnouncementSelectors.selectSkyscraperAnnouncements(store.getState()).map(
      (each) => "id" in each && each.id,
    );
  lists.skyscraper = [news(1), news(2, { endingAt: inSeconds(60) })];
  await fetch();
  await vi.advanceTimersByTimeAsync(50_000);
  // Among the later ones is one that ends later, though it has less time in all.
  vi.spyOn(ApiClient, "fetchAnnouncements").mockImplementation(async (_, type) => {
    // A failed request leaves the stored carousel as it was, whereas an empty list would have
    // ended both entries at once.
    if (type === "skyscraper") throw new Error();
    // Ends at second 90 with 40 seconds in all, while number 2 ends at second 60 with 60 in all.
    // Comparing the totals would pick the wrong one for the next countdown.
    return { announcements: [news(3, { endingAt: inSeconds(40) })] };
  });
  await store.dispatch(Announcements.fetchAllTypes());
  expect(shown()).toEqual([1, 2]);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(shown()).toEqual([1]);
  // Forty days are 3,456,000,000 ms, more than the 2,147,483,647 ms that one `setTimeout` can
  // hold.
  await vi.advanceTimersByTimeAsync(40 * 24 * 3_600_000);
  expect(shown()).toEqual([1]);
});

it.each<{ leads: string; task: Partial<ApiAnnouncement>; opens?: string }>([
  { leads: "nowhere", task: {} },
  { leads: "to a screen", task: { target: "overlay", value: "timed-bonus" }, opens: "timed-bonus" },
  { leads: "to a screen that it may not open", task: { target: "overlay", value: "level-up" } },
  { leads: "to a page that is a script", task: { target: "web", value: "javascript:alert(1)" } },
  { leads: "to what only a newer app has", task: { target: "constructor", value: "1" } },
  { leads: "to a game that the player isn't offered", task: { target: "in_app_link", value: "games/77" } },
])("is read when it leads $leads", async ({ task, opens }) => {
  lists.popup = [news(1, task)];
  await fetch();
  await doTask();
  // The announcement itself must be closed in each case, even where its task is refused.
  expect(open()).toEqual(opens ? [opens] : []);
});

const doTask = async () => {
  // `doTask` needs the mapped record from the store, not the server's form that `news` builds.
  const announcement = selectAnnouncement("popup", 1)(store.getState());
  if (announcement) await store.dispatch(Announcements.doTask(announcement, "popup"));
};

it("stays when the way can't be gone now, however often the player taps, and leads there later", async () => {
  lists.popup = [news(1, { target: "overlay", value: "timed-bonus" })];
  await fetch();
  const showOverlay = vi.spyOn(UiActions, "showOverlay").mockImplementation(() => {
    // Not an `InboundTaskError`, so the announcement stays open under the error message instead of
    // being marked as read.
    throw new Error("No network");
  });
  // The second call finds the id in `runningIds` and returns. The id is released when the first
  // one fails, or the later try would do nothing.
  await Promise.all([doTask(), doTask()]);
  expect(open()).toEqual(["unexpected-error", "announcement 1"]);
  store.dispatch(UiActions.hidePopup("unexpected-error"));
  showOverlay.mockRestore();
  await doTask();
  expect(open()).toEqual(["timed-bonus"]);
});
