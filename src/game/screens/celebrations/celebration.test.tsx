// @vitest-environment jsdom
import { act } from "react";
import { afterEach, beforeEach, expect, it, vi } from "vitest";
import { WithState } from "#app/store/store-fixture.tsx";
import { gameWrapperEvents } from "#game/bridge/game-wrapper-events.ts";
import { point, show } from "#ui-kit/page-fixture.tsx";
import { Celebration } from "./celebration.tsx";

// With fake timers, the five seconds of the first row pass at once.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const press = (key: string) => document.dispatchEvent(new KeyboardEvent("keydown", { key }));

// Each row holds what happens and how often onHide must have been called right after it. The last
// two touch the celebration itself and the screenshot button, which don't end it.
it.each([
  ["its time is over", () => vi.advanceTimersByTime(5000), 1],
  ["the game is touched", () => gameWrapperEvents.emit("SLOT_CLICKED"), 1],
  ["the console is touched", () => point("pointerdown", "#spin-button"), 1],
  ["the space bar spins", () => press(" "), 1],
  ["its amount is touched", () => point("pointerdown", "#celebration b"), 0],
  ["a picture is taken of it", () => point("pointerdown", "#screenshot-button"), 0],
])("after %s it has been told to hide %3$i times", (_, happen, times) => {
  const onHide = vi.fn();
  const { leave } = show(
    <WithState change={(state) => state}>
      <i id="spin-button" />
      <i id="screenshot-button" />
      <Celebration durationMs={5000} onHide={onHide}>
        <b />
      </Celebration>
    </WithState>,
  );
  act(() => void happen());
  expect(onHide).toHaveBeenCalledTimes(times);
  // While it fades, it has nothing more to say.
  act(() => void gameWrapperEvents.emit("SLOT_CLICKED"));
  // In the rows with 1, the listeners are gone, so this second event adds nothing. In the rows
  // with 0, the celebration was still running, and this event is the one that ends it.
  expect(onHide).toHaveBeenCalledTimes(1);
  leave();
});
