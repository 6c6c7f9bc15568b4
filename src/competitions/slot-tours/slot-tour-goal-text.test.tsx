// @vitest-environment jsdom
import { expect, it } from "vitest";
import { I18n } from "#core/i18n/i18n.ts";
import { show } from "#ui-kit/page-fixture.tsx";
import { getSlotTourGoalText } from "./slot-tour-goal-text.tsx";

// The phrase and the number's format both depend on the language.
await I18n.initialize("en-US");

it("tells what is left of a goal", () => {
  // 2000 required less 500 collected leaves 1500, which the text must show with its separator.
  const amounts = { amountCollected: 500, amountRequired: 2000 };
  const goal = { gameId: 1, number: 1, type: "spin_more", completed: false, ...amounts } as const;
  expect(show(getSlotTourGoalText(goal)).page.textContent).toContain("1,500");
});
