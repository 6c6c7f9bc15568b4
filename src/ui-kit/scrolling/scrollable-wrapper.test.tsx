// @vitest-environment jsdom
import { expect, it, vi } from "vitest";
import { show } from "../page-fixture.tsx";
import { ScrollableWrapper } from "./scrollable-wrapper.tsx";

it("starts where it was left, and tells where it is left", () => {
  const save = vi.fn();
  const { page, render, leave } = show(
    <ScrollableWrapper initialScrollLeft={300} saveScrollPositionOnUnmount={vi.fn()} />,
  );
  const strip = page.firstElementChild;
  expect(strip?.scrollLeft).toBe(300);

  // Stands for the player's scrolling. The render after it brings another start, which must not
  // move the strip.
  Object.assign(strip ?? {}, { scrollLeft: 450 });
  render(<ScrollableWrapper initialScrollLeft={0} saveScrollPositionOnUnmount={save} />);
  expect(strip?.scrollLeft).toBe(450);
  leave();
  // `save` came only with the second render, so the latest callback is the one called, and just
  // once.
  expect(save.mock.calls).toEqual([[450]]);
});
