// @vitest-environment jsdom
import { act } from "react";
import { expect, it, test, vi } from "vitest";
import { CountdownRegistry } from "#core/time/countdown-registry.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import {
  getPurchaseExceedsLimitNoEmailProfileText,
  getSlotBattleBadgeText,
  getSlotTourGoalText,
  getTeamLeaguesLaunchPhaseNotStartedHeadline,
} from "./element-builders.tsx";
import { I18n } from "./i18n.ts";

// Has to finish before the table below, which builds its texts while the tests are still being
// collected. The language also decides how "1,500" and "$ 5.00" are written.
await I18n.initialize("en-US");

const goal = { gameId: 1, number: 1, type: "spin_more", completed: false } as const;
const price = { amount: 9.99, currency: "USD" };

// The rows sit at the edges: 86,401 seconds round up to 2 days, exactly 86,400 still run as a
// clock, and 172,799 count as 1 day.
test.each([
  ["a battle of more than a day", getSlotBattleBadgeText("active", 86_401), "2 days"],
  ["a battle of a day", getSlotBattleBadgeText("active", 86_400), "24:00:00"],
  ["a league in almost two days", getTeamLeaguesLaunchPhaseNotStartedHeadline(172_799), ": 1"],
  ["a league in an hour", getTeamLeaguesLaunchPhaseNotStartedHeadline(3_600), "01:00:00"],
  ["a goal", getSlotTourGoalText({ ...goal, amountCollected: 500, amountRequired: 2000 }), "1,500"],
  ["a limit", getPurchaseExceedsLimitNoEmailProfileText(5, "USD", price, 3), "$ 5.00"],
])("%s tells its number", (_, content, number) => {
  expect(show(content).page.textContent).toContain(number);
});

it("follows the countdown while the text is on the page", () => {
  // The fake clock comes before the countdown is registered, so that three seconds pass at once
  // and 60 becomes 57.
  vi.useFakeTimers();
  const { page } = show(getSlotBattleBadgeText("active", 60));
  CountdownRegistry.register("SLOT_BATTLE", 60);
  act(() => vi.advanceTimersByTime(3_000));
  expect(page.textContent).toContain("00:00:57");
});
