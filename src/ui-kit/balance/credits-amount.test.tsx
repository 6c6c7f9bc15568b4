// @vitest-environment jsdom
import { act } from "react";
import { Provider } from "react-redux";
import { afterEach, beforeEach, expect, it, test, vi } from "vitest";
import { createFreeStore } from "#app/store/store-fixture.tsx";
import { someDailyBonus, withBonuses } from "#bonuses/bonus-fixture.ts";
import { show } from "../page-fixture.tsx";
import { withPlayer } from "../player-fixture.ts";
import { CreditsAmount, type CreditsLook } from "./credits-amount.tsx";

/**
 * What every element reports as its `offsetWidth`, since jsdom does no layout. Set it before
 * rendering, or follow it with a resize event, because the component keeps the width it has
 * measured.
 */
let width = 0;
const readWidth = vi.spyOn(HTMLElement.prototype, "offsetWidth", "get").mockImplementation(() => width);

// Forgets the calls of the test before, but keeps the getter that returns `width`.
beforeEach(() => readWidth.mockClear());
afterEach(() => document.body.replaceChildren());

/**
 * Renders the amount over a real store. `read` looks the box up afresh at each call, so it tells
 * the state after the latest change, and `change` wraps store changes in `act` so that effects
 * have run by then.
 */
function showCredits(credits: number, styleCSS: CreditsLook, hasTabletLayout = true) {
  const { store, changeState } = createFreeStore((state) =>
    withPlayer({ credits })(state).update("system", ({ display, ...system }) => ({
      ...system,
      display: display && { ...display, hasTabletLayout },
    })),
  );
  const { page } = show(
    <Provider store={store}>
      <CreditsAmount styleCSS={styleCSS} />
    </Provider>,
  );
  const read = () => {
    const box = page.querySelector("div");
    return {
      fontSize: Number.parseFloat(box?.style.fontSize ?? ""),
      hasCoin: box?.querySelector("[class*=coin]") !== null,
      isBlinking: box?.querySelector("[class*=running]") !== null,
      text: box?.textContent,
    };
  };
  return { read, change: (by: Parameters<typeof changeState>[0]) => act(() => changeState(by)) };
}

// For 1.234.567 the top bar counts 9 characters: 134 / 9 * 6.7 gives 99.76 %. From 135 pixels on
// the size is capped at 100 %, but the coin needs more than 12 * 9 + 28 = 136, so it comes at 137.
// The other looks count digits only: nine in 122 pixels give 90.82 %. Fourteen would give 58.4 %
// and are held at 60 %, while sixteen may go down to 51.09 %.
test.each<[CreditsLook, "tablet" | "phone", credits: number, width: number, fontSize: number, coin: boolean]>(
  [
    // Here the separators count, and a coin shows only beside an amount in full size.
    ["top-bar", "tablet", 1_234_567, 134, 99.76, false],
    ["top-bar", "tablet", 1_234_567, 136, 100, false],
    ["top-bar", "tablet", 1_234_567, 137, 100, true],
    ["top-bar", "phone", 1_234_567, 67, 99.76, false],
    ["top-bar", "phone", 1_234_567, 68, 100, true],
    ["title-bar", "tablet", 12_345_678, 122, 100, true],
    ["title-bar", "tablet", 123_456_789, 122, 90.82, true],
    ["slot-ui", "phone", 123_456_789, 61, 90.82, true],
    ["title-bar", "tablet", 12_345_678_901_234, 122, 60, true],
    ["title-bar", "tablet", 1_234_567_890_123_456, 122, 51.09, true],
  ],
)("in %s on a %s %d credits in %d pixels are set at %d %%", (look, device, credits, room, fontSize, coin) => {
  width = room;
  const { read } = showCredits(credits, look, device === "tablet");
  expect(read()).toMatchObject({ fontSize: expect.closeTo(fontSize, 1), hasCoin: coin });
});

it("measures again with the window, but not with each amount", () => {
  width = 122;
  const { read, change } = showCredits(10, "title-bar");
  // Compared with later rather than with a fixed number, as only further measurements matter.
  const measurements = readWidth.mock.calls.length;
  change(withPlayer({ credits: 123_456_789 }));
  expect(read()).toMatchObject({ text: "123.456.789", fontSize: expect.closeTo(90.8, 1) });
  expect(readWidth).toHaveBeenCalledTimes(measurements);
  width = 61;
  act(() => void window.dispatchEvent(new Event("resize")));
  // 61 / 9 * 6.7 would be 45.4 %, which the minimum lifts to 60 %.
  expect(read().fontSize).toBe(60);
});

it("blinks while they don't suffice for the bet", () => {
  const { read, change } = showCredits(10, "slot-ui");
  const setGameState = (name: "NotEnoughCredits" | "BeforeSpin") =>
    change((state) => state.update("gameWrapper", (game) => ({ ...game, gameState: { name } })));
  expect(read().isBlinking).toBe(false);
  setGameState("NotEnoughCredits");
  expect(read()).toMatchObject({ isBlinking: true, hasCoin: true });
  setGameState("BeforeSpin");
  expect(read().isBlinking).toBe(false);
});

it("keeps back what a bonus brings until its coins arrive, and counts up with them to the whole balance", () => {
  vi.useFakeTimers();
  const { read, change } = showCredits(100, "title-bar");
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTime(milliseconds));
  const turn = (claimState: "CLAIMING" | "CLAIMED") => change(withBonuses({ ...someDailyBonus, claimState }));
  // From here the amount is frozen at 100, however long the claim takes.
  turn("CLAIMING");
  // The server may tell the new balance before it answers the claim.
  change(withPlayer({ credits: 900 }));
  pass(5000);
  expect(read().text).toBe("100");
  turn("CLAIMED");
  // The count has begun, but the first coin needs 600 ms, so progress is still 0.
  pass(500);
  expect(read().text).toBe("100");
  // Now 1500 ms in, progress is (1500 - 600) / 1800, or about half: some 500 of the way from 100
  // to 900.
  pass(1000);
  expect(Number(read().text)).toBeGreaterThan(100);
  expect(Number(read().text)).toBeLessThan(900);
  // Something else is bought meanwhile.
  change(withPlayer({ credits: 800 }));
  // Past 2400 ms the count is over and the balance itself shows, here the one lowered during the
  // count.
  pass(1000);
  expect(read().text).toBe("800");

  turn("CLAIMING");
  turn("CLAIMED");
  // The balance is now below the 800 that was held back. With nothing to gain, the count ends at
  // its first frame instead of running down.
  change(withPlayer({ credits: 700 }));
  pass(100);
  expect(read().text).toBe("700");
  vi.useRealTimers();
});
