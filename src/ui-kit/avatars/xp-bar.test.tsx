// @vitest-environment jsdom
import { act } from "react";
import { expect, it } from "vitest";
import { show } from "../page-fixture.tsx";
import { XpBar } from "./xp-bar.tsx";

it("sparkles while it grows, and not when a new level begins", () => {
  const bar = (progress: number) => <XpBar styleCSS="top-bar" progress={progress} />;
  const { page, render } = show(bar(20));
  const isSparkling = () => page.querySelector("[class*=sparkles]") !== null;
  // jsdom runs no CSS transitions, so their end is sent by hand. It has to bubble, as React
  // listens at the root.
  const arrive = () =>
    act(() =>
      page.querySelector("[class*=fill]")?.dispatchEvent(new Event("transitionend", { bubbles: true })),
    );

  expect(isSparkling()).toBe(false);
  render(bar(60));
  expect(isSparkling()).toBe(true);
  arrive();
  expect(isSparkling()).toBe(false);
  // A fall from 60 to 3 is no growth.
  render(bar(3));
  expect(isSparkling()).toBe(false);
  // Makes 3 the reached value; without it 5 would be compared with 60 and not sparkle.
  arrive();
  render(bar(5));
  expect(isSparkling()).toBe(true);
});
