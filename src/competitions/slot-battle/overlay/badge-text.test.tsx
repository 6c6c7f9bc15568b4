// @vitest-environment jsdom
import { act } from "react";
import { expect, it, test, vi } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { getSlotBattleBadgeText } from "./badge-text.tsx";

// The texts must be loaded before any test compares them.
await I18n.initialize("en-US");

// The limit lies just above one day: 86,401 seconds are rounded up to 2 days, while exactly 86,400
// are still shown as a clock.
test.each([
  ["more than a day", 86_401, "2 days"],
  ["a day", 86_400, "24:00:00"],
])("a battle of %s tells its time", (_, seconds, text) => {
  expect(show(getSlotBattleBadgeText("active", seconds)).page.textContent).toContain(text);
});

it("follows the countdown while the text is on the page", () => {
  vi.useFakeTimers();
  const { page } = show(getSlotBattleBadgeText("active", 86_401));
  CountdownRegistry.register("SLOT_BATTLE", 86_401);
  expect(page.textContent).toContain("2 days");
  // 86,401 - 3 = 86,398 seconds, two short of a day. `act` lets React render the ticks before the
  // text is read.
  act(() => vi.advanceTimersByTime(3_000));
  expect(page.textContent).toContain("23:59:58");
});
