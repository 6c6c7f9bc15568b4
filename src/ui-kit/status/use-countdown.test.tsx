// @vitest-environment jsdom
import { act } from "react";
import { expect, it, vi } from "vitest";
import { type CountdownName, CountdownRegistry } from "#core/time/countdown-registry.ts";
import { show } from "../page-fixture.tsx";
import { useCountdown } from "./use-countdown.ts";

const Seconds = ({ of, atFirst }: { of?: CountdownName; atFirst: number }) =>
  useCountdown({ countdownKey: of, initialValue: atFirst });

// Both countdowns run from the start, though only one is followed at a time.
it("follows the countdown that it is given now, to its end", () => {
  vi.useFakeTimers();
  // Time moves inside act, so that the state updates set off by the timers are rendered before the
  // text is read.
  const wait = (seconds: number) => act(() => vi.advanceTimersByTime(seconds * 1000));
  CountdownRegistry.register("MYSTERY_1", 60);
  CountdownRegistry.register("MYSTERY_2", 10);

  const { page, render } = show(<Seconds of="MYSTERY_1" atFirst={60} />);
  expect(page.textContent).toBe("60");
  wait(2);
  expect(page.textContent).toBe("58");

  // Two seconds have passed for this countdown too, so 10 - 2 = 8 are left.
  render(<Seconds of="MYSTERY_2" atFirst={8} />);
  expect(page.textContent).toBe("8");
  wait(3);
  expect(page.textContent).toBe("5");
  // More than the 5 seconds left, to see that the display stops at 0 and doesn't go below.
  wait(20);
  expect(page.textContent).toBe("0");

  // The next countdown of that name begins anew.
  render(<Seconds atFirst={0} />);
  // A leftover 0 would win over the initial value, as 0 isn't nullish. So 90 shows that nothing of
  // the ended countdown is kept.
  render(<Seconds of="MYSTERY_2" atFirst={90} />);
  expect(page.textContent).toBe("90");
});
