/*
 * Checks when the spinner and the splash screen come and go as actions pass through the
 * middleware. The device calls are replaced by empty spies and time is faked, so delays are
 * measured to the millisecond. Every test makes its own store, while the spies are shared and have
 * their calls cleared before each test.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { BootupSlice } from "#core/start/bootup-state.ts";
import { Spinner } from "#device/spinner.ts";
import { SplashScreen } from "#device/splash-screen.ts";
import { wrapperErrorLoading } from "#game/bridge/wrapper-actions.ts";
import { enterSomeGame } from "#game/session/enter-fixture.ts";
import { ageGatePageShow } from "#overlays/ui-actions.ts";
import { spinnerMiddleware } from "./spinner-middleware.ts";
import { createAppStore } from "./store/store.ts";

const { start, complete, error, guestLogin, profileLoginError } = BootupSlice.actions;
const show = vi.spyOn(Spinner, "show").mockImplementation(() => {});
const hide = vi.spyOn(Spinner, "hide").mockImplementation(() => {});
vi.spyOn(SplashScreen, "showSplash").mockImplementation(() => {});
const hideSplash = vi.spyOn(SplashScreen, "hideSplash").mockImplementation(() => {});

beforeEach(() => {
  // Must come before any dispatch, or the timers set by it would run on real time.
  vi.useFakeTimers();
  vi.clearAllMocks();
});
afterEach(() => void vi.useRealTimers());

// A finished start or an error keeps the cover for 2500 ms more; a page or a failed login that
// needs the player lifts it at once.
it.each([
  { end: complete(), after: 2500 },
  { end: error({ errorType: "MAINTENANCE" }), after: 2500 },
  { end: ageGatePageShow(), after: 0 },
  { end: profileLoginError(), after: 0 },
])("uncovers the app $after ms after $end.type", ({ end, after }) => {
  const { dispatch } = createAppStore([spinnerMiddleware]);
  dispatch(start());
  dispatch(guestLogin());
  expect(show).toHaveBeenCalled();
  dispatch(end);
  // For 2500 it is still covered at 2499 ms and open one later. For 0 no time passes at all, so
  // the dispatch itself must have uncovered the app.
  if (after) {
    vi.advanceTimersByTime(after - 1);
    expect(hideSplash).not.toHaveBeenCalled();
    vi.advanceTimersByTime(1);
  }
  expect(hideSplash).toHaveBeenCalledOnce();
  expect(hide).toHaveBeenCalledOnce();
});

it("shows no spinner for a game that is there, or has failed, in no time", () => {
  const { dispatch } = createAppStore([spinnerMiddleware]);
  dispatch(enterSomeGame);
  // The failure comes 1 ms before the spinner is due at 800. The further 10 seconds prove that it
  // was called off and not just late, and the second entry shows that the delay starts afresh.
  vi.advanceTimersByTime(799);
  dispatch(wrapperErrorLoading());
  vi.advanceTimersByTime(10_000);
  expect(show).not.toHaveBeenCalled();
  dispatch(enterSomeGame);
  vi.advanceTimersByTime(800);
  expect(show).toHaveBeenCalledOnce();
});
