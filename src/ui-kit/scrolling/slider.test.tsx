// @vitest-environment jsdom
import { act } from "react";
import type { Swiper } from "swiper";
import { expect, it, vi } from "vitest";
import { show } from "../page-fixture.tsx";
import { Slider } from "./slider.tsx";

it("locks and unlocks the slides, and hands the slider out", () => {
  // Filled through `onSwiper` when the slider mounts; later renders change the same instance.
  let slider: Swiper | undefined;
  const draw = (isDisabled?: boolean) => (
    <Slider isDisabled={isDisabled} onSwiper={(instance) => (slider = instance)}>
      {["a", "b"]}
    </Slider>
  );
  const { render } = show(draw(true));
  expect(slider?.enabled).toBe(false);
  render(draw());
  // Leaving `isDisabled` out is not the same as false: the lock set before stays until false is
  // passed.
  expect(slider?.enabled).toBe(false);
  render(draw(false));
  expect(slider?.enabled).toBe(true);
});

it("lets the arrows move once they have found their places", () => {
  vi.useFakeTimers();
  const { page, leave } = show(<Slider withNavigation>{["a", "b"]}</Slider>);
  const wait = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
  // One millisecond short of the delay, to show that the arrows don't get their effects early.
  wait(499);
  expect(page.querySelectorAll(".with-effects")).toHaveLength(0);
  wait(1);
  // Both arrows, next and previous, get the class in the same step.
  expect(page.querySelectorAll(".with-effects")).toHaveLength(2);
  leave();
});
