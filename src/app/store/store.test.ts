/*
 * Checks two promises of the app's store: subscribers hear of a burst of actions once, after it,
 * and middlewares wrap the reducers in the order they are given. The tutorial step serves as the
 * state to watch, because a single action sets it to a known number.
 */
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { tutorialSetStep } from "#chrome/tutorials/tutorial-actions.ts";
import { selectTutorialStep } from "#chrome/tutorials/ui-tutorial-state.ts";
import type { AppMiddleware, AppThunk } from "#core/store/root-state.ts";
import { createAppStore } from "./store.ts";

const stepTo = (step: number) => tutorialSetStep({ type: "slotTours", tutorialStep: step });

// The store notifies through setTimeout, so the tests decide with fake timers when a turn is over.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it("tells subscribers once of a burst of actions, after it, and again of the next one", () => {
  const store = createAppStore([]);
  const steps: number[] = [];
  const unsubscribe = store.subscribe(() => steps.push(selectTutorialStep(store.getState(), "slotTours")));
  for (let step = 1; step <= 10; step++) store.dispatch(stepTo(step));
  // The state has already changed ten times here; only the notification is still waiting.
  expect(steps).toEqual([]);
  vi.runAllTimers();
  expect(steps).toEqual([10]);
  store.dispatch(stepTo(11));
  vi.runAllTimers();
  expect(steps).toEqual([10, 11]);
  unsubscribe();
  store.dispatch(stepTo(12));
  vi.runAllTimers();
  // Step 12 reaches the state, but the listener is gone before the timer runs.
  expect(steps).toEqual([10, 11]);
});

it("passes an action down the middlewares in their order and back up again, and keeps thunks from them", async () => {
  const passed: string[] = [];
  const stage =
    (name: string): AppMiddleware =>
    ({ getState }) =>
    (next) =>
    (action) => {
      // Reading the state on both sides of next shows where the reducers run: 0 before them, 1
      // after.
      passed.push(`${name} before ${selectTutorialStep(getState(), "slotTours")}`);
      const result = next(action);
      passed.push(`${name} after ${selectTutorialStep(getState(), "slotTours")}`);
      return result;
    };
  const thunk: AppThunk<Promise<string>> = async (dispatch) => {
    dispatch(stepTo(1));
    return "done";
  };
  // The thunk's own result comes back through dispatch, here as a promise of "done".
  expect(await createAppStore([stage("outer"), stage("inner")]).dispatch(thunk)).toBe("done");
  // Four entries stand for the one plain action; the thunk itself would have added four more if it
  // had passed the stages.
  expect(passed).toEqual(["outer before 0", "inner before 0", "inner after 1", "outer after 1"]);
});
