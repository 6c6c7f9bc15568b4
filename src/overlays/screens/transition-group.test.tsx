// @vitest-environment jsdom
import { act } from "react";
import { expect, it, vi } from "vitest";
import { show } from "#ui-kit/page-fixture.tsx";
import { Transition } from "./transition.tsx";
import { TransitionGroup } from "./transition-group.tsx";

vi.useFakeTimers();

const look = "notification-slide-right";
const news = (...names: string[]) => (
  <TransitionGroup>
    {names.map((name) => (
      <Transition key={name} data={{ type: "notification", enterType: look, leaveType: look }}>
        {name}
      </Transition>
    ))}
  </TransitionGroup>
);

it("keeps what leaves in its place until it has left, and lets it come back", () => {
  const { page, render } = show(news("one ", "two ", "three "));
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
  pass(700);
  render(news("one ", "three ", "four "));
  // Leaving takes 700 ms, so at 690 "two " still stands between its old neighbours, and 20 more
  // carry the clock past the end.
  pass(690);
  expect(page.textContent).toBe("one two three four ");
  pass(20);
  expect(page.textContent).toBe("one three four ");

  render(news("three ", "four "));
  pass(300);
  // It comes back 300 ms into its leave. The change of `isIn` clears the pending timer, so the 700
  // that follow end an entrance and must not remove it.
  render(news("one ", "three ", "four "));
  pass(700);
  expect(page.textContent).toBe("one three four ");
});
