// @vitest-environment jsdom
import { act } from "react";
import { beforeEach, expect, it, vi } from "vitest";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { show, tap } from "#ui-kit/page-fixture.tsx";
import { CountdownCircle } from "./countdown-circle.tsx";
import { FeaturedBadges } from "./featured-badges.tsx";

const boosts = { xpFactor: 2, maxbetFactor: 1 };
const wait = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const showsTimer = () => document.querySelector('[class*="timer-show"]') !== null;

beforeEach(() => {
  // Clears away what earlier tests drew, because showsTimer searches the whole document.
  document.body.replaceChildren();
  vi.useFakeTimers();
});

it("turns each game's badges at their own time, then at even intervals, also while the seconds run", () => {
  // A delay of 2 makes the first wait 2 × 4000 ms, so the factor still shows after 7900 ms and the
  // timer after 8100.
  const feature = { ...boosts, id: 1, gameId: 7, timeoutDelay: 2 };
  CountdownRegistry.register("GAME_FEATURE_7", 3600);
  show(<FeaturedBadges gameFeature={feature} styleCSS="lobby" />);
  wait(7900);
  expect(showsTimer()).toBe(false);
  wait(200);
  expect(showsTimer()).toBe(true);
  // Eight of the 3600 seconds are gone: 360 × 3592 / 43,200 is 29.9, rounded down to 29. A
  // countdown that stood still would give exactly 30.
  expect(document.body.innerHTML).toContain("rotate(29deg)");
  wait(4000);
  expect(showsTimer()).toBe(false);

  wait(3000);
  // The tap comes before the running wait of 4000 ms is over. If the old timeout weren't cleared,
  // it would turn the badges back within the next 3900 ms.
  tap('[role="button"]');
  expect(showsTimer()).toBe(true);
  wait(3900);
  expect(showsTimer()).toBe(true);
  wait(200);
  expect(showsTimer()).toBe(false);
});

it("turns the first game's badges at once, and those without an end never", () => {
  const { render } = show(<FeaturedBadges gameFeature={{ ...boosts, timeoutDelay: 0 }} styleCSS="lobby" />);
  // Even a wait of 0 goes through setTimeout, so the fake clock has to run once.
  wait(0);
  expect(showsTimer()).toBe(true);
  // The new key mounts a fresh component; without it the turned side and the running wait would
  // carry over.
  render(<FeaturedBadges key="winner" gameFeature={boosts} styleCSS="lobby" />);
  wait(60_000);
  expect(showsTimer()).toBe(false);
});

it.each([
  [undefined, "full", undefined],
  [43_200, "full", undefined],
  [43_199, "mask-hide", 359],
  [21_600, "mask-hide", 180],
  [21_599, "mask", 179],
  [0, "mask", 0],
])("lights the share of twelve hours that %s seconds are", (secondsRemaining, look, angle) => {
  const { page } = show(<CountdownCircle styleCSS="xp" secondsRemaining={secondsRemaining} />);
  const light = page.querySelector(`[class*="_${look}_"]`);
  expect(light).not.toBeNull();
  // The full circle has no inner div, so undefined is what its rows expect.
  expect(light?.querySelector("div")?.style.transform).toBe(
    angle === undefined ? undefined : `rotate(${angle}deg)`,
  );
});
