/*
 * Sends pauses, resumes and changes of the network through a store and looks at what follows: the
 * action types in `passed`, the calls of the `fetchData` spy and the state. Time is faked, so a
 * resume moves on only when a test advances the timers. `passed` and the spy are shared by the
 * tests: `play` empties the one after its set-up, and `beforeEach` resets the other.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { LoginFlow } from "#accounts/connect/login-flow.ts";
import { LoginData } from "#app/start/login-data-thunks.ts";
import { createAppStore } from "#app/store/store.ts";
import { inboundTaskAdd } from "#chrome/inbound/inbound-actions.ts";
import { selectQueuedInboundTasks } from "#chrome/inbound/inbound-state.ts";
import { addInboundTask } from "#chrome/inbound/inbound-thunks.ts";
import { ApiError } from "#core/api/request.ts";
import { UserBlockedError } from "#core/errors/session-errors.ts";
import { BootupSlice } from "#core/start/bootup-state.ts";
import type { AppMiddleware } from "#core/store/root-state.ts";
import {
  preventDefaultAppResume,
  systemAnswersLost,
  systemAppResumeError,
  systemIsOffline,
} from "#core/system/system-actions.ts";
import { PageSelectors } from "#overlays/page-selectors.ts";
import { overlayTypesAsList } from "#overlays/ui-selectors.ts";
import { selectUi } from "#overlays/ui-state.ts";
import { UiActions } from "#overlays/ui-thunks.ts";
import { currentUserReceive } from "#profile/current-user-actions.ts";
import { SystemThunks } from "./system-thunks.ts";

const passed: string[] = [];
/**
 * Notes the type and hands the action on unchanged, so the store behaves as it would without the
 * recorder.
 */
const recorder: AppMiddleware = () => (next) => (action) => {
  passed.push((action as { type: string }).type);
  return next(action);
};

const fetchData = vi.spyOn(LoginData, "fetchDataOnAppResume");

/** A running app with a player in it. */
function play() {
  const store = createAppStore([recorder]);
  const user = { id: 7, supportId: "Q7", levelId: 1, credits: 0, tickets: 0 };
  // Both are needed for a refresh: without a user id `appResume` fetches nothing, and before the
  // bootup is complete it only retries the start.
  store.dispatch(currentUserReceive({ user, userDevice: {} }));
  store.dispatch(BootupSlice.actions.complete());
  // The actions of the set-up shall not count as results of the test.
  passed.length = 0;
  return store;
}

beforeEach(() => {
  vi.useFakeTimers();
  // The reset also drops answers that a test has queued with `mockReturnValueOnce` and not used
  // up. By default the fetch then succeeds at once.
  fetchData.mockReset().mockReturnValue(async () => {});
});
afterEach(() => void vi.useRealTimers());

/**
 * Doesn't wait for the resume to end. That takes a second of faked time, which only the caller can
 * advance, so awaiting it here would hang.
 */
async function pauseAndResume({ dispatch }: ReturnType<typeof play>, milliseconds: number) {
  dispatch(SystemThunks.appPause());
  await vi.advanceTimersByTimeAsync(milliseconds);
  dispatch(SystemThunks.appResume());
}

// The limit itself still counts as short: 5000 ms fetches nothing, 5001 ms does. A queued
// `link_bonus` refreshes even after 100 ms, while a queued `web` task doesn't.
it.each([
  { pause: 4000, task: undefined, isRefreshed: false },
  { pause: 5000, task: undefined, isRefreshed: false },
  { pause: 5001, task: undefined, isRefreshed: true },
  { pause: 100, task: "link_bonus", isRefreshed: true },
  { pause: 100, task: "web", isRefreshed: false },
])("refreshes after $pause ms with the task $task: $isRefreshed", async ({ pause, task, isRefreshed }) => {
  const store = play();
  if (task) store.dispatch(inboundTaskAdd({ task: { target: task, value: "x", params: null } }));
  await pauseAndResume(store, pause);
  // No time has to pass, but `appResume` awaits the deep links before it fetches, and this lets
  // the pending promises run.
  await vi.advanceTimersByTimeAsync(0);
  expect(fetchData).toHaveBeenCalledTimes(isRefreshed ? 1 : 0);
});

it("refreshes also when the device's clock was put back meanwhile", async () => {
  const { dispatch } = play();
  dispatch(SystemThunks.appPause());
  // The resume now seems to come an hour before the pause, a difference of -3,600,000 ms. Only its
  // absolute value exceeds the limit.
  vi.setSystemTime(Date.now() - 3_600_000);
  // The timers have to advance alongside, since the dispatched promise settles only after the
  // least time of a resume.
  await Promise.all([dispatch(SystemThunks.appResume()), vi.advanceTimersByTimeAsync(1000)]);
  expect(fetchData).toHaveBeenCalledOnce();
});

it("ends a resume not before a second has passed, and at once when it took longer", async () => {
  await pauseAndResume(play(), 100);
  // A pause of 100 ms fetches nothing, so the outcome is there early and only the least time of
  // 1000 ms holds it back: not yet at 999, but at 1000.
  await vi.advanceTimersByTimeAsync(999);
  expect(passed).not.toContain("SYSTEM_APP_RESUME_SUCCESS");
  await vi.advanceTimersByTimeAsync(1);
  expect(passed).toContain("SYSTEM_APP_RESUME_SUCCESS");

  // Here the fetch takes longer than the least time, which is over by then and adds nothing: the
  // resume ends at 2500 ms, not at 3500.
  fetchData.mockReturnValue(() => new Promise((resolve) => setTimeout(resolve, 2500)));
  await pauseAndResume(play(), 6000);
  await vi.advanceTimersByTimeAsync(2501);
  expect(passed).toContain("SYSTEM_APP_RESUME_SUCCESS");
});

it("makes up for a resume that has failed without a network", async () => {
  const store = play();
  // A plain `Error` is no API error, so the resume fails with this one call and without a second
  // try.
  fetchData.mockReturnValueOnce(() => Promise.reject(new Error("offline")));
  store.dispatch(systemIsOffline());
  await pauseAndResume(store, 6000);
  await vi.advanceTimersByTimeAsync(1000);
  expect(passed).toContain(systemAppResumeError.type);
  store.dispatch(SystemThunks.wentOnline());
  // Going online again must not repeat the catch-up: one failed fetch and one made-up fetch give
  // the two calls expected below.
  store.dispatch(SystemThunks.wentOnline());
  await vi.advanceTimersByTimeAsync(1000);
  expect(fetchData).toHaveBeenCalledTimes(2);
});

it("fetches what got lost with the network as soon as that is back", async () => {
  const store = play();
  store.dispatch(systemIsOffline());
  // No pause comes before this. The lost answers alone make `wentOnline` force a resume, which
  // fetches whatever the length of the pause.
  store.dispatch(systemAnswersLost());
  store.dispatch(SystemThunks.wentOnline());
  await vi.advanceTimersByTimeAsync(0);
  expect(fetchData).toHaveBeenCalledOnce();
});

it("asks again when the network was gone for a moment only, which nothing else makes up for", async () => {
  const store = play();
  // An `ApiError` does get a second try, a second later.
  fetchData.mockReturnValueOnce(() => Promise.reject(new ApiError("abandoned", 0)));
  await pauseAndResume(store, 6000);
  store.dispatch(systemIsOffline());
  // The network is back before the resume has failed, so there is nothing to catch up on yet. The
  // second call comes from the retry within the same resume, which then ends well.
  store.dispatch(SystemThunks.wentOnline());
  await vi.advanceTimersByTimeAsync(1001);
  expect(fetchData).toHaveBeenCalledTimes(2);
  expect(passed).toContain("SYSTEM_APP_RESUME_SUCCESS");
});

it("follows the links that have come meanwhile, without a network as soon as that is back", async () => {
  await import("#chrome/inbound/inbound-target-thunks.ts");
  const store = play();
  // The link leads to the overlay "events", so its presence shows that the task was carried out.
  const isFollowed = () => overlayTypesAsList(store.getState()).includes("events");
  const follow = () => store.dispatch(addInboundTask({ target: "overlay", value: "events" }));
  follow();
  await pauseAndResume(store, 100);
  await vi.advanceTimersByTimeAsync(1000);
  await vi.waitFor(() => expect(isFollowed()).toBe(true));

  // Closed again, or the second check would pass on the overlay of the first round.
  store.dispatch(UiActions.hideOverlay("events"));
  fetchData.mockReturnValueOnce(() => Promise.reject(new Error("offline")));
  store.dispatch(systemIsOffline());
  follow();
  await pauseAndResume(store, 6000);
  await vi.advanceTimersByTimeAsync(1000);
  // `appResume` returns before it processes the tasks when a resume is to be made up for, so the
  // link has to wait in the queue for the forced resume.
  expect(selectQueuedInboundTasks(store.getState())).toHaveLength(1);
  store.dispatch(SystemThunks.wentOnline());
  await vi.advanceTimersByTimeAsync(1000);
  await vi.waitFor(() => expect(isFollowed()).toBe(true));
});

it("takes a window of the device, which the app has opened itself, for no pause", async () => {
  const store = play();
  // Counts for one resume only. The first minute away therefore fetches nothing, and the second,
  // just as long, is an ordinary pause again.
  store.dispatch(preventDefaultAppResume());
  await pauseAndResume(store, 60_000);
  await vi.runAllTimersAsync();
  expect(fetchData).not.toHaveBeenCalled();
  await pauseAndResume(store, 60_000);
  await vi.runAllTimersAsync();
  expect(fetchData).toHaveBeenCalledOnce();
});

it("ends a pause that was there before such a window as any other", async () => {
  const store = play();
  store.dispatch(SystemThunks.appPause());
  // The order is the point here: the pause is already recorded when the window is announced. Were
  // the resume skipped because of it, no action would end it and the loading popup would stay.
  store.dispatch(preventDefaultAppResume());
  const isCovered = () =>
    selectUi(store.getState())
      .get("popups")
      .some(({ type }) => type === "app-resume-loading");
  expect(isCovered()).toBe(true);
  store.dispatch(SystemThunks.appResume());
  await vi.advanceTimersByTimeAsync(1000);
  expect(isCovered()).toBe(false);
});

it("asks again for a blocked player only when the start was refused, not when the game was ended", async () => {
  const tryLogin = vi.spyOn(LoginFlow, "tryLogin");
  // Each try is refused, so the app isn't restarted and the next resume asks once more.
  tryLogin.mockReturnValue(() => Promise.reject(new UserBlockedError({ reason: "still" })));
  const refused = createAppStore([]);
  // With an error in place of a completed bootup, `appResume` takes the path through
  // `resumeStart`.
  refused.dispatch(BootupSlice.actions.error({ errorType: "USER_BLOCKED" }));
  await refused.dispatch(SystemThunks.appResume());
  await refused.dispatch(SystemThunks.appResume());
  expect(tryLogin).toHaveBeenCalledTimes(2);
  expect(refused.getState().get("bootup").userBlockedData).toEqual({ reason: "still" });

  const ended = play();
  // This block arrives during the game and forces the page USER_BLOCKED, at which later resumes
  // stop at once.
  fetchData.mockReturnValue(() => Promise.reject(new UserBlockedError({ reason: "now" })));
  await pauseAndResume(ended, 60_000);
  await vi.runAllTimersAsync();
  expect(PageSelectors.current(ended.getState())).toBe("USER_BLOCKED");
  await pauseAndResume(ended, 60_000);
  expect(fetchData).toHaveBeenCalledOnce();
  // Still the two calls of the first store: the player blocked during the game has added none.
  expect(tryLogin).toHaveBeenCalledTimes(2);
});
